/*
 * Tries pairs of banner calls with different timing and compares the visible banner with what the
 * last call asked for. The test walks through the pairs, Call performs one call and records what
 * is expected of it, and the callbacks strike their entry off the list of unanswered calls.
 * Problems are collected, not thrown, so that one run names each failing pair.
 */
using Driftrow.StandIns.Ads;
using Norvella.Advertisements;

namespace Driftrow.Tests.Promo;

public sealed class BannerCallTests : IDisposable
{
    private static readonly string[] calls = ["Show", "Hide", "Destroy", "Prepare"];

    /// <summary>When the second call of a pair follows.</summary>
    private static readonly string[] moments = ["at once", "in the callback", "in the callback, after the banner was destroyed"];

    /// <summary>
    /// xUnit creates a new instance for each pattern, so this state is shared by the pairs of one
    /// run but not between runs.
    /// </summary>
    private readonly List<string> unanswered = [];
    private readonly HashSet<string> shownKinds = [];
    private PromoApp app = null!;
    private BannerAd? strip;
    private bool isWanted;

    private IBannerController Banner => app.Ads.GetBannerController()!;

    private bool IsVisible => strip is { IsShown: true } || app.Phone.WebViews.Banner is { Ad.IsShown: true };

    public void Dispose() => app.Dispose();

    /// <summary>Each pair begins without a loaded banner.</summary>
    [Theory]
    [InlineData("m")]
    [InlineData("c")]
    public void After_any_two_calls_the_banner_is_as_the_last_one_says_and_each_callback_came_once(string pattern)
    {
        app = new PromoApp(app =>
        {
            app.SetPattern("banner", pattern);
            // Runs inside PromoApp's constructor, while the field app is still null; the lambda's
            // own parameter is used instead.
            app.Phone.Ads.BannerView = banner => strip = banner;
        });
        app.WaitUntil(() => Banner.IsReady);
        Call("Destroy");
        var problems = new List<string>();
        foreach (var first in calls)
        {
            foreach (var second in calls)
            {
                // Hide and Destroy have no callback, so only "at once" applies to them. That makes
                // 4 × 4 × 3 + ... fewer cases: 24 pairs for Show and Prepare and 8 for the others.
                foreach (var moment in first is "Show" or "Prepare" ? moments : moments[..1])
                {
                    Call(first, moment == "at once" ? null : () => Call(second));
                    if (moment != "in the callback")
                        Call(moment == "at once" ? second : "Destroy");
                    app.App.Run(3);
                    if (IsVisible != isWanted)
                        problems.Add($"{first} {second} {moment}: visible is {IsVisible}");
                    Call("Destroy");
                    app.App.Run(3);
                    // Checked only after Destroy and 3 s more, since an answer may come that late.
                    // AddRange reads the list before it is cleared for the next pair.
                    problems.AddRange(unanswered.Select(call => $"{first} {second} {moment}: no answer to {call}"));
                    unanswered.Clear();
                }
            }
        }

        Assert.Empty(problems);
        Assert.Contains(pattern, shownKinds);
    }

    private void Call(string name, Action? afterwards = null)
    {
        // Set before the call, because a callback may make the next call at once, and the last
        // call has to win. Prepare only loads and leaves the wish as it was.
        isWanted = name == "Show" || (name == "Prepare" && isWanted);
        if (name is "Show" or "Prepare")
            unanswered.Add(name);
        if (name == "Show")
        {
            Banner.Show(result =>
            {
                shownKinds.Add(PromoApp.Letter(result));
                Answer();
            });
        }
        else if (name == "Prepare")
            Banner.Prepare(_ => Answer());
        else if (name == "Hide")
            Banner.Hide();
        else
            Banner.Destroy();

        void Answer()
        {
            Assert.True(unanswered.Remove(name), $"{name} was answered twice.");
            afterwards?.Invoke();
        }
    }
}
