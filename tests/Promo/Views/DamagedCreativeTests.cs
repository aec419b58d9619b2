/*
 * Swaps one creative file for a damaged answer and follows it through the cache over two starts.
 * Every campaign unit is narrowed to kelpkettle, so no other game can stand in for the broken ad.
 * The first app may offer the ad or hold it back, but must not report it as shown, and the other
 * cached files must survive. The restarted app is set up without the damaged answer, so it can
 * fetch the file whole and show the ad.
 */
using System.IO;
using System.Net;
using System.Net.Http;
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Web;
using Norvella.CrossPromo;
using Norvella.Utility;

namespace Driftrow.Tests.Promo.Views;

public sealed class DamagedCreativeTests
{
    [Theory]
    [InlineData(AdUnit.Rewarded, "games/kelpkettle/film.webp", "HTML")]
    [InlineData(AdUnit.Rewarded, "games/kelpkettle/film.webp", "half")]
    [InlineData(AdUnit.Rewarded, "games/kelpkettle/page.html", "204")]
    [InlineData(AdUnit.Rewarded, "games/kelpkettle/page.html", "half")]
    [InlineData(AdUnit.Rewarded, "games/kelpkettle/page.html", "HTML")]
    [InlineData(AdUnit.Banner, "templates/banner-container.html", "HTML")]
    [InlineData(AdUnit.EmbeddedSquare, "games/kelpkettle/film.webp", "204")]
    [InlineData(AdUnit.Banner, "games/kelpkettle/banner.png", "half")]
    [InlineData(AdUnit.MoreGames, "pages/more-games.html", "HTML")]
    public void Only_the_damaged_file_leaves_the_cache_and_the_next_start_shows_the_ad(AdUnit unit, string file, string answer)
    {
        // Serves twice: its first half becomes the "half" answer, and the full bytes are what the
        // cache must hold at the end.
        var whole = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "assets/Backend/Creatives", file));
        using var app = new PromoApp(app =>
        {
            OfferOneGame(app);
            // None of the answers has an error status: the login page and the half arrive as 200,
            // the empty one as 204. The damage shows in the content alone.
            app.App.Host.Get<WebService>()
                .Serve(
                    $"https://creatives.norvella.example/{file}",
                    (_, _) =>
                        Task.FromResult(
                            answer switch
                            {
                                "HTML" => new HttpResponseMessage
                                {
                                    Content = new StringContent("<html><body>Log in</body></html>", null, "text/html"),
                                },
                                "half" => new HttpResponseMessage { Content = new ByteArrayContent(whole[..(whole.Length / 2)]) },
                                _ => new HttpResponseMessage(HttpStatusCode.NoContent),
                            }
                        )
                );
        });
        app.App.Run(5);
        var cache = FileUtility.GetGlobalPathToFile("Temp", TargetDirectory.PersistentDataPath);
        var name = Path.GetFileNameWithoutExtension(file);
        // Listed before the show, because showing may delete files. The match is by prefix: for
        // film.webp, any cached name starting with "film" is left out of the check.
        var others = Directory.GetFiles(cache).Where(path => !Path.GetFileName(path).StartsWith(name, StringComparison.Ordinal)).ToList();
        if (app.Service.IsAdAvailable(unit))
            Assert.DoesNotContain("shown", Show(app, unit));
        Assert.All(others, static path => Assert.True(File.Exists(path)));

        using var next = app.Restart(OfferOneGame);
        Assert.Equal(["shown"], Show(next, unit));
        Assert.Contains(Directory.GetFiles(cache), path => File.ReadAllBytes(path).AsSpan().SequenceEqual(whole));
    }

    private static void OfferOneGame(PromoApp app)
    {
        foreach (var unit in app.Backend.Campaign.Value.Units)
        {
            app.ChangeUnit(unit.AdUnit, static queue => queue with { Items = ["kelpkettle"] });
        }
    }

    private static List<string> Show(PromoApp app, AdUnit unit)
    {
        IAd? ad = null;
        // The assignment inside the condition keeps the ad from the very check that succeeded, so
        // ad is set once the wait ends.
        app.WaitUntil(() => app.Service?.IsAdAvailable(unit, "default") == true && (ad = app.Service.GetAd(unit, "default")) != null);
        var events = DirectShows.Record(ad!);
        if (ad is EmbeddedSquare square)
            square.Show(new Texture(64, 64), new SceneObject("Host"), static _ => { });
        else
            ad!.Show();
        app.App.Run(0.7);
        return events;
    }
}
