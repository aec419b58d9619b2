/*
 * Fills the dashboard with extreme content from the server and checks that its pages stay within
 * bounds and that no link from the data is opened. Serve scripts the answers before the login, and
 * the test then walks through the tabs. If there are rows, it also opens the deposit message and
 * an offer's description. The cases are a size tag in thousands of rows, a very long word, and
 * empty lists.
 */
using System.Text.Json;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using Driftrow.Engine.Web;
using KyrraSDK.UI;

namespace Driftrow.Tests;

public sealed class HostileContentTests : DashboardApp
{
    private static readonly string[] tabs = ["Quests", "Earn", "Player", "Rank", "Shop"];

    [Theory]
    [InlineData("<size=9999>å", 1, 5000, "file:///etc/passwd")]
    [InlineData("W", 10_000, 3, "/bin/sh")]
    [InlineData("", 0, 0, "")]
    public void Every_page_stays_usable_and_nothing_is_opened(string piece, int repeats, int rows, string link)
    {
        var text = string.Concat(Enumerable.Repeat(piece, repeats));
        // Serve runs in the prepare step, so the answers are in place before the login asks for
        // them.
        StartAsGuest(_ => Serve(text, rows, link));
        foreach (var tab in tabs)
        {
            OpenTab(tab);
            var labels = KyrraUIDashboard.instance!.GetAllInChildren<Label>();
            // A label may be at most 200 high, even when its text asks for size 9999.
            Assert.All(labels, static label => Assert.InRange(label.Block.Size.Y, 0, 200));
            // With 5000 rows served per list, the limit of 2000 holds only if a page shows fewer
            // rows than it receives. The lower bound proves that the page shows something.
            Assert.InRange(labels.Count, 1, 2000);
        }

        // Without rows there is no offer whose Info could be opened. The loop has ended on Shop,
        // where Deposit is found.
        if (rows > 0)
        {
            Press("Deposit");
            App.PressKey(Key.Escape);
            OpenTab("Earn");
            Press("Info");
            var message = KyrraUIMessage.instance!.messageSetups.Single(static setup => setup.parent.IsActive);
            // In the first case the plain text must contain the tag itself, "<size=9999>å", so it
            // is shown and not obeyed. Of longer texts only the first 100 characters are required.
            Assert.Contains(text[..Math.Min(text.Length, 100)], message.description.PlainText);
            Press("Main Button");
        }

        App.PressKey(Key.Escape);
        Assert.Null(Host.Current.Get<OpenScreens>().Top);
        Assert.Empty(Device.Opened);
    }

    private static void Serve(string text, int rows, string link)
    {
        var api = new ScriptedApi();
        PlayerAPI.accessToken = "access";
        void Answer(string path, object body) => api.Answer($"GET {path}", JsonSerializer.Serialize(body));
        // Gives the rows the ids "å0", "å1" and so on. With 0 rows the list is empty, not null.
        object[] Many(Func<string, object> row) => [.. Enumerable.Range(0, rows).Select(i => row($"å{i}"))];
        Answer(
            "Users/Me",
            new
            {
                id = "u",
                role = "USER",
                name = text,
                email = text,
                balance = 1,
            }
        );
        // 1e30 fits neither long nor decimal, and the voucher has no fields at all.
        Answer(
            "shop",
            new
            {
                products = Many(id => new
                {
                    id,
                    name = text,
                    newPrice = 1e30,
                    vouchers = new[] { new { } },
                    secondaryImageUrl = link,
                }),
            }
        );
        // "soon" cannot be parsed as a date.
        Answer("userRewards", Many(id => new { id, drawDate = "soon" }));
        Answer(
            "avatars",
            Many(id => new
            {
                id,
                name = text,
                imageUrl = link,
            })
        );
        // 1e300 seconds are far beyond the range of a TimeSpan.
        Answer("dailyStreak", Many(_ => new { timeLeft = 1e300 }));
        Answer(
            "leaderboards",
            new[]
            {
                new
                {
                    gameId = "driftrow",
                    name = text,
                    isLive = true,
                    endDate = text,
                },
            }
        );
        // The gameId must match that of the live board above, since the query is part of the
        // scripted path.
        Answer("leaderboards/leaderboard?gameId=driftrow&type=spark", Many(_ => new { name = text }));
        Answer("cross-promo/coral-kitchen", new { url = link, storeUrl = link });
        var deals = ScriptedApi.Reply(
            JsonSerializer.Serialize(
                new
                {
                    deals = Many(_ => new
                    {
                        description = text,
                        instructions = text,
                        disclaimer = text,
                        trackingUrl = link,
                    }),
                }
            )
        );
        // The handler ignores the request, so the deals get this reply whatever their query holds.
        Host.Current.Get<WebService>().Serve(KyrraSettings.baseUrl + "deals", (_, cancel) => deals(cancel));
    }
}
