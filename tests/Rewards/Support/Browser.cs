using System.Net.Http;
using System.Text.RegularExpressions;

namespace Driftrow.Tests;

/// <summary>What the player does in the browser, over real connections.</summary>
internal static class Browser
{
    /// <summary>Fills in a provider's page and returns the link that it redirects to.</summary>
    public static string SignIn(Uri page, string name)
    {
        using var http = Start(followsRedirects: false);
        using var answer = http.Send(
            new HttpRequestMessage(HttpMethod.Post, AddressOf(page, http)) { Content = new FormUrlEncodedContent([new("name", name)]) }
        );
        return answer.Headers.Location!.OriginalString;
    }

    /// <summary>Returns the address that a link of the game leads to.</summary>
    public static Uri AddressOf(Uri link)
    {
        using var http = Start(followsRedirects: false);
        return AddressOf(link, http);
    }

    /// <summary>Opens a return link and does what the script of its page does.</summary>
    public static void Return(string link)
    {
        Assert.Contains("You can go back to the game", Read(new Uri(link)));
        using var http = Start();
        http.Send(new HttpRequestMessage(HttpMethod.Post, link) { Content = new StringContent(link) }).EnsureSuccessStatusCode().Dispose();
    }

    public static string NewestPasscode(Uri mailbox) => Regex.Match(Read(mailbox), """class="code">(\d{5})<""").Groups[1].Value;

    public static string Read(Uri address)
    {
        using var http = Start();
        using var answer = http.Send(new HttpRequestMessage(HttpMethod.Get, address));
        return new System.IO.StreamReader(answer.Content.ReadAsStream()).ReadToEnd();
    }

    private static Uri AddressOf(Uri link, HttpClient http)
    {
        using var answer = http.Send(new HttpRequestMessage(HttpMethod.Get, link));
        return new Uri(link, answer.Headers.Location!);
    }

    /// <summary>Each use has its own cookies, because the tests' apps share a host name.</summary>
    private static HttpClient Start(bool followsRedirects = true) =>
        new(new HttpClientHandler { AllowAutoRedirect = followsRedirects, UseProxy = false }) { Timeout = TimeSpan.FromSeconds(20) };
}
