/*
 * Records what a player meets, in two ways that feed the same counts. Ads, web pages, prestige and
 * finished mini-games report themselves through callbacks that Watch attaches. Screens and lasting
 * states are polled at the end of frames, and only those missing from the previous check are
 * counted. The counts are handed in from outside, so they can outlive the session that this object
 * watches.
 */
using Driftrow.Engine;
using Driftrow.StandIns;
using Driftrow.StandIns.Ads;
using KyrraSDK.API.Player;
using Norvella.TesterGUI;

namespace Driftrow.Playtest.Restless;

/// <summary>
/// Counts the screens, ads and events shown during one app session. Those in a mini-game or on the bonus island are also counted
/// separately.
/// </summary>
internal sealed class EncounterWatcher(EncounterCounts encounters) : IHostService
{
    /// <summary>
    /// A polled state is noticed only if it is there on a frame whose number is divisible by 5.
    /// </summary>
    private const int CheckIntervalFrames = 5;

    /// <summary>
    /// What the last check found, including the names with a location prefix.
    /// </summary>
    private HashSet<string> visible = [];

    /// <summary>The player's location, used as a prefix of encounter names; empty on the raft.</summary>
    private static string Location =>
        GameManager.isMinigameActive ? "in a mini-game"
        : BonusIslandPlayer.instance is { Object.IsActive: true } ? "on the bonus island"
        : "";

    /// <summary>
    /// Belongs after the host is current and the game's managers can take handlers, since it
    /// attaches to both.
    /// </summary>
    public void Watch(Phone phone)
    {
        Host.Current.Use(this);
        phone.Ads.FullscreenView += ad => Count(NameOf(ad));
        phone.WebViews.FullscreenView += page =>
            Count(page.Countdown == null ? "more games" : $"{NameOf(page.Countdown)} of a sister game");
        PrestigeManager.onPrestige.Add(() => Count(RestlessPlayer.Chests.Count > 0 ? "prestige with a chest on the deck" : "prestige"));
        RaftMinigameManager.onMinigameEnded.Add(() => encounters.Add("mini-game finished"));
    }

    /// <summary>
    /// During a mini-game, "ad, rewarded" adds one to that name and one to "in a mini-game: ad,
    /// rewarded".
    /// </summary>
    public void Count(string name)
    {
        encounters.Add(name);
        if (Location != "")
            encounters.Add($"{Location}: {name}");
    }

    void IHostService.OnFrameEnd()
    {
        if (Clock.Frame % CheckIntervalFrames != 0)
            return;
        var before = visible;
        var location = Location;
        visible = [.. FindVisible()];
        // The prefixed names are gathered in a new collection first, because a set can't grow
        // while it is being enumerated. Names added further down get no prefix.
        if (location != "")
            visible.UnionWith([.. visible.Select(name => $"{location}: {name}")]);
        if (RaftMinigameManager.instance?.activeMinigame is { } game)
            visible.Add($"mini-game {game.id}");
        if (BonusIslandPlayer.instance is { Object.IsActive: true })
            visible.Add("bonus island");
        if (PlayerAPI.hasKyrraID)
            visible.Add("rewards account");
        // Something that stays visible counts once, and counts again after a check without it. If
        // a screen stays open while the location changes, only its newly prefixed name is added.
        foreach (var name in visible.Except(before))
            encounters.Add(name);
    }

    private static string NameOf(FullscreenAd ad) => ad.IsRewarded ? "ad, rewarded" : "ad, interstitial";

    /// <summary>
    /// Only the top screen is reported, so one that is covered and then uncovered counts a second
    /// time if checks fall in between.
    /// </summary>
    private static IEnumerable<string> FindVisible()
    {
        if (Host.Current.Get<OpenScreens>().Top is { } screen)
            yield return $"screen {screen.GetInParents<Engine.Ui.Canvas>()?.Object.Name}";
        if (SharkAttackManager.instance is { isAttacking: true })
            yield return "shark";
        if (TesterGUIService.Current is { IsVisible: true })
            yield return "tester panel";
    }
}
