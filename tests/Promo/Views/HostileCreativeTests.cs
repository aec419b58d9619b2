/*
 * Feeds the rewarded ad malformed, oversized or intrusive pages and films in place of kelpkettle's
 * own. A bad page is noticed when the ad is shown: it either fails as a whole or appears without
 * the unwanted parts. A bad film is noticed earlier, so its ad is not offered and another takes
 * the turn. Page builds the page variants, and ServeBytes puts raw bytes at an address for these
 * tests and for MoreGamesTests.
 */
using System.IO;
using System.Net.Http;
using System.Text;
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using Driftrow.Engine.Web;
using Norvella.Advertisements;
using Norvella.CrossPromo;

namespace Driftrow.Tests.Promo.Views;

public sealed class HostileCreativeTests
{
    private const string Game = "https://creatives.norvella.example/games/kelpkettle/";

    /// <summary>
    /// Just 35 bytes long, so the size of the download cannot be the reason for refusing it.
    /// </summary>
    internal static readonly byte[] HugeGif = Convert.FromHexString(
        "474946383961307530758000000000" + "00FFFFFF2C0000000001000100000202440100" + "3B"
    );

    private static readonly string assets = Path.Combine(AppContext.BaseDirectory, "assets");

    [Theory]
    [InlineData("not XML", false)]
    [InlineData("50,000 deep", false)]
    [InlineData("above 1 MB", false)]
    [InlineData("above 1 MB once filled in", false)]
    [InlineData("external entity", false)]
    [InlineData("many large pictures", false)]
    [InlineData("60 deep", true)]
    [InlineData("local files and a script", true)]
    [InlineData("taller than the screen", true)]
    public void A_page_is_refused_or_shown_without_its_harmful_parts(string kind, bool isShown)
    {
        using var app = new PromoApp(app => app.Serve(Game + "page.html", Page(kind)));
        var events = app.ShowDirectly<Rewarded>(out _);
        if (isShown)
        {
            // No RawImage at all means that neither the local files nor the inline picture were
            // built. "Close" must stay reachable too, even on the page with 100 buttons.
            Assert.Empty(Scenes.FindAll<RawImage>());
            Assert.DoesNotContain("alert", app.App.ScreenText);
            app.Press("Close");
        }

        Assert.Equal(isShown ? ["shown", "hidden"] : ["failed"], events);
        // Holds for both outcomes: a refused page must not leave the game paused.
        Assert.Equal(1, Clock.Scale);
    }

    /// <summary>
    /// The pattern "cm" repeats over three shows as c, m, c. With other games on offer the broken
    /// film changes nothing in that order; when kelpkettle is the unit's only item, the c turns
    /// fall to m as well.
    /// </summary>
    [Theory]
    [InlineData("half a film", false, "cmc")]
    [InlineData("huge GIF", false, "cmc")]
    [InlineData("HTML", true, "mmm")]
    public void A_broken_film_is_not_offered_and_another_ad_takes_its_place(string kind, bool isOnlyGame, string expected)
    {
        var film = File.ReadAllBytes(Path.Combine(assets, "Backend/Creatives/games/kelpkettle/film.webp"));
        using var app = new PromoApp(app =>
        {
            if (isOnlyGame)
                app.ChangeUnit("rewarded", unit => unit with { Items = ["kelpkettle"] });
            ServeBytes(
                Game + "film.webp",
                kind == "half a film" ? film[..(film.Length / 2)]
                    : kind == "HTML" ? "<html/>"u8.ToArray()
                    : HugeGif
            );
            app.SetPattern("rewarded", "cm");
        });
        var results = new List<IRewardedAdResult>();
        for (var shows = 1; shows <= 3; shows++)
        {
            app.WaitUntil(() => app.Videos.IsReady);
            app.Videos.Show(results.Add, "test");
            app.App.Run(5.5);
            // Some ads deliver their result within the 5.5 seconds. One that has not is still
            // waiting for its button, so it is pressed here.
            if (results.Count < shows)
                app.Press("Claim reward");
            app.App.Run(2);
        }

        Assert.Equal(expected, string.Concat(results.Select(PromoApp.Letter)));
    }

    /// <summary>
    /// Registers with the current host, so it has to be called while the app under test is being
    /// set up. Each request gets a response of its own, because a response's content may be
    /// disposed after reading.
    /// </summary>
    internal static void ServeBytes(string address, byte[] body) =>
        Host
            .Current.Get<WebService>()
            .Serve(address, (_, _) => Task.FromResult(new HttpResponseMessage { Content = new ByteArrayContent(body) }));

    private static string Page(string kind)
    {
        static string Repeat(string text, int times) => new StringBuilder().Insert(0, text, times).ToString();
        static string Body(string content) => $"<html><body data-film='$asset_path_0$'>{content}</body></html>";
        static string Picture(byte[] file) => $"<img src='data:image/png;base64,{Convert.ToBase64String(file)}'/>";
        var icon = Path.Combine(assets, "icon.png");
        // Sizes sit close to the limits. 1 << 20 spaces are 1,048,576 characters before the tags
        // are added. The 14-character placeholder repeated 70,000 times is 980,000, below 1 MB
        // until paths replace it. "60 deep" opens three elements 20 times. The 50,000 links are
        // balanced, so depth alone is wrong with them.
        return kind switch
        {
            "not XML" => "<html><body><p>$asset_path_0$",
            "50,000 deep" => Body(Repeat("<a>", 50_000) + Repeat("</a>", 50_000)),
            "above 1 MB" => Body(Repeat(" ", 1 << 20)),
            "above 1 MB once filled in" => Body(Repeat("$asset_path_0$", 70_000)),
            "external entity" => $"<!DOCTYPE html [<!ENTITY x SYSTEM 'file:///etc/hostname'>]>{Body("&x;")}",
            "many large pictures" => Body(Repeat(Picture(new Texture(2048, 2048).EncodePng()), 5)),
            "60 deep" => Body(Repeat("<div class='row card'>a<div class='grid'>b<a>c", 20) + Repeat("</a></div></div>", 20)),
            "taller than the screen" => Body(Repeat("<a class='button'>Press</a>", 100)),
            _ => Body(
                $"<img src='file://{icon}'/><video src='{icon}'/><img src='$asset_path_0$/../x'/>{Picture(HugeGif)}<script>alert()</script>"
            ),
        };
    }
}
