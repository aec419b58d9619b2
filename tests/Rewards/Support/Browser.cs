using System.Net.Http;
using System.Text.RegularExpressions;

namespace Driftrow.Tests;

/// <summary>What the player does in the browser, over real connections.</summary>
internal static class Browser
{
    private static readonly HttpClient http = new(new HttpClientHandler { AllowAutoRedirect = false, UseProxy = false })
    {
        Timeout = TimeSpan.FromSeconds(20),
    };

    /// <summary>Fills in a provider's page and returns the link that it redirects to.</summary>
    public static string SignIn(Uri page, string name)
    {
        using var answer = http.Send(
            new HttpRequestMessage(HttpMethod.Post, page) { Content = new FormUrlEncodedContent([new("name", name)]) }
        );
        return answer.Headers.Location!.OriginalString;
    }

    /// <summary>Opens a return link and does what the script of its page does.</summary>
    public static void Return(string link)
    {
        Assert.Contains("You can go back to the game", Read(new Uri(link)));
        http.Send(new HttpRequestMessage(HttpMethod.Post, link) { Content = new StringContent(link) }).EnsureSuccessStatusCode().Dispose();
    }

    public static string NewestPasscode(Uri mailbox) => Regex.Match(Read(mailbox), """class="code">(\d{5})<""").Groups[1].Value;

    public static string Read(Uri address)
    {
        using var answer = http.Send(new HttpRequestMessage(HttpMethod.Get, address));
        return new System.IO.StreamReader(answer.Content.ReadAsStream()).ReadToEnd();
    }
}
