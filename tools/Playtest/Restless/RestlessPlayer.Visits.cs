/*
 * Plays the longer visits of a random run: mini-games, rewards, sign-up, chests, prestige and the
 * tester panel, as well as events and backend trouble caused on purpose. A visit looks for its
 * next control among those pressable at that moment, presses it, lets the app run so that the
 * effect can appear, and returns early if a step fails, leaving the game in the state it has
 * reached. Running the app can start or end other features, so conditions are read again after
 * waits. Choices are drawn from the seeded generator, so adding, removing or reordering a draw
 * changes what a seed plays afterwards.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Driftrow.Backend;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using Driftrow.Engine.Web;
using Driftrow.Playtest.Scripted;
using KyrraSDK;
using KyrraSDK.API.Player;
using KyrraSDK.DEV;
using KyrraSDK.Settings;
using KyrraSDK.UI;
using Norvella.TesterGUI;

namespace Driftrow.Playtest.Restless;

/// <summary>Multi-step actions that reach features which random presses would rarely reach. Each gives up when interrupted.</summary>
public sealed partial class RestlessPlayer
{
    /// <summary>
    /// Object names, not captions, of controls that would leave a screen and so cut ExploreScreen
    /// short.
    /// </summary>
    private static readonly string[] WaysOut = ["Close", "Back", "cross"];

    /// <summary>
    /// Searches the scenes on every access and leaves out collected chests, so a kept list can go
    /// stale once the app runs.
    /// </summary>
    internal static List<BaseTreasureCollect> Chests => Scenes.FindAll<BaseTreasureCollect>().FindAll(static chest => !chest.collected);

    private bool IsOnRaft => !perception.IsAway && !GameManager.isMinigameActive;

    /// <summary>Presses a control with this caption or name and waits for its effect. Returns false if none can be pressed.</summary>
    private bool Press(string text)
    {
        // The text must equal the whole object name or the whole caption, including its case.
        if (Press(Pressable().FindAll(choice => choice.Control.Object.Name == text || ScreenText.TextOf(choice.Control) == text)) == null)
            return false;
        // Gives the next screen time to appear before a caller looks for a control on it. True
        // means that something was pressed, not that it had the wanted effect.
        app.Run(0.7);
        return true;
    }

    private void CloseScreens()
    {
        // Three tries at most, so that a screen which ignores Escape cannot hold the run here.
        // Callers must expect that something may still be open.
        for (var tries = 0; tries < 3 && (perception.OpenScreen != null || TesterGUIService.Current is { IsVisible: true }); tries++)
        {
            PressEscape();
            app.Run(0.4);
        }
    }

    private bool WalkTo(Transform target, float near)
    {
        Note($"walk to {target.Object.Name} at {target.Position:0.0}");
        var routes = perception.Routes;
        // A negative Spot counts as no route to within the given distance, and the player stays
        // put. Spot is passed back to the same routes object that returned it, hence the local
        // variable.
        return routes.Shortest(target.Position, near) is { Spot: >= 0 } end && controls.Walk(routes.To(end.Spot));
    }

    private void StartMinigame()
    {
        // The pattern requires at least one zone, because Pick on an empty list would index
        // element 0 and throw.
        if (!IsOnRaft || Scenes.FindAll<TriggerMinigameMenu>() is not [_, ..] zones)
            return;
        var zone = Pick(zones).Transform;
        CloseScreens();
        // The hut is clicked after CloseScreens, which would otherwise close its menu again before
        // the walk.
        if (random.Next(3) == 0)
            ClickHut();
        if (!WalkTo(zone, 0.4f))
            return;
        if (random.Next(6) == 0)
            OpenMap();
        // No button opens this screen: arriving in the zone should. If it is not visible within
        // 1.5 seconds, the visit ends.
        if (!app.RunUntil(static () => UIMinigameActivationScreen.instance!.isVisible, 1.5))
            return;
        app.Run(0.4);
        if (random.Next(4) == 0)
            CauseEvent();
        // ScreenChecks reports a map that is open together with the game choice, so this tries to
        // provoke that overlap.
        if (random.Next(6) == 0)
            OpenMap();
        Press(Pressable().FindAll(static choice => UIMinigameActivationScreen.instance!.activationButtons.Contains(choice.Control.Object)));
        // The game may require a video ad first; try to open something else before the ad starts.
        if (random.Next(4) == 0)
            PressSomething();
    }

    /// <summary>Opens a hut's menu by clicking the hut. The menu stays open while the player walks on.</summary>
    private void ClickHut()
    {
        if (Camera.Main is not { } camera)
            return;
        // Keeps huts that can be clicked in the current view. Viewport coordinates run from 0 to
        // 1, so a hut at X 0.97 is too near the edge and left out. Z must be positive, because a
        // point behind the camera can also project into the range.
        var huts = Scenes
            .FindAll<Building>()
            .FindAll(hut =>
                hut is not ProductionBuilding
                && camera.WorldToViewport(hut.Transform.Position) is { X: > 0.05f and < 0.95f, Y: > 0.05f and < 0.9f, Z: > 0 }
            );
        if (huts.Count == 0)
            return;
        var hut = Pick(huts);
        var place = camera.WorldToScreen(hut.Transform.Position + Vector3.UnitY);
        Note($"click on {hut.Object.Name}");
        if (IsSafe(new Vector2(place.X, place.Y)))
            app.Click(new Vector2(place.X, place.Y));
        app.Run(0.4);
    }

    private void OpenMap()
    {
        // Goes on to the overview for the draws 1 and 2 out of 0 to 2. Nothing is drawn if the map
        // could not be pressed.
        if (Press("map") && random.Next(3) > 0)
            Press("Overview");
    }

    /// <summary>Opens the prestige screen directly, because the map offers it only on a large raft, which few runs reach.</summary>
    private void Prestige()
    {
        CloseScreens();
        // A successful press does not prove that the map opened, so the type of the open screen is
        // checked too.
        if (!IsOnRaft || !Press("map") || perception.OpenScreen is not UIMapScreen)
            return;
        Note("open the prestige offer");
        UIPrestige.instance!.Show();
        app.Run(0.7);
        Press(Pressable().FindAll(static choice => choice.Control == UIPrestige.instance!.confirmButton));
    }

    private void PlayMinigame()
    {
        Note("play the mini-game");
        // Makes one to seven gestures, as the upper bound of Next is exclusive. The conditions are
        // tested before each one, since the last gesture may have ended the game or brought
        // something else to the window's centre.
        for (var gestures = random.Next(1, 8); gestures > 0 && GameManager.isMinigameActive && IsSafe(app.Window.Size / 2); gestures--)
        {
            // A drag starts a dive or a cast; later drags steer.
            if (!DeckGameMoves.FollowInstruction(app))
                controls.Drag(new Vector2((float)Between(-0.1, 0.1), 0), 1);
        }
    }

    /// <summary>Presses random controls of the open screen, except those that close it.</summary>
    private void ExploreScreen()
    {
        // The open screen is read again for each press. If a press opens another screen,
        // exploration continues there, and it ends once none is open.
        for (var presses = random.Next(3, 12); presses > 0 && perception.OpenScreen is { } screen; presses--)
        {
            if (random.Next(5) == 0)
                TurnWheel();
            app.Step();
            // Only controls beneath the open screen in the hierarchy qualify. If there are none, a
            // click anywhere takes the place of the press.
            if (
                Press(
                    Pressable()
                        .FindAll(choice =>
                            choice.Control.Transform.IsBelow(screen.Transform) && !WaysOut.Contains(choice.Control.Object.Name)
                        )
                ) == null
            )
                ClickAnywhere();
            app.Run(Between(0.1, 1.2));
        }
    }

    private void VisitRewards()
    {
        CloseScreens();
        if (!Press("Rewards"))
            return;
        if (random.Next(3) == 0)
            Cause("points", KyrraDevButtons.AddQrix);
        ExploreScreen();
    }

    /// <summary>Breaks the piggy bank. Its animation is long enough for other events to overlap with it.</summary>
    private void BreakPiggyBank()
    {
        if (FTUEManager.isOnboarding)
            return;
        // Fills the bank before Rewards opens, so that the button to break it can be offered
        // there.
        Cause("a full piggy bank", KyrraDevButtons.ResetPiggyBank);
        CloseScreens();
        if (!Press("Rewards") || !Press("Quests Tab") || !Press("Break it!"))
            return;
        Wait();
        ExploreScreen();
    }

    /// <summary>
    /// Registers a logged-in player who has no ID yet, by email: submits an address, waits for the
    /// code page, reads the code from the mailbox page and submits it. Each wait for a response is
    /// limited to 10 seconds, after which the sign-up is left where it stands.
    /// </summary>
    private void SignUp()
    {
        if (!PlayerAPI.isLoggedIn || PlayerAPI.hasKyrraID || GameManager.isMinigameActive)
            return;
        CloseScreens();
        if (random.Next(2) == 0)
            Cause("a full piggy bank", KyrraDevButtons.ResetPiggyBank);
        // Closing a video ad may have started a mini-game.
        if (GameManager.isMinigameActive)
            return;
        Note("open the login screen");
        KyrraUILogin.instance!.Show(false);
        app.Run(0.7);
        if (!Press("Sign Up") || !Press("Use email") || !Enter("Email", "ann@example.com"))
            return;
        if (!app.RunUntil(static () => KyrraUILogin.instance!.codeSetup.IsActive, 10))
            return;
        var mailbox = WebCall.Get(KyrraSettings.Required.mailboxUrl);
        var fetch = mailbox.Send();
        // Keeps the app running while the request is pending instead of blocking the thread that
        // drives its frames.
        if (!app.RunUntil(() => fetch.IsCompleted, 10))
            return;
        // Takes the first text of exactly five digits between two tags: ">12345<" gives 12345,
        // while ">1234<" does not match.
        if (!Enter("Passcode", Regex.Match(mailbox.Text, @">(\d{5})<").Groups[1].Value))
            return;
        app.Run(Between(0.3, 3));
        // The guided walk is due a few seconds after the sign-up.
        if (random.Next(2) == 0)
            BreakPiggyBank();
    }

    /// <summary>
    /// Pressing the field first directs the typing to it. True means that the text was submitted,
    /// not that the game accepted it.
    /// </summary>
    private bool Enter(string field, string text)
    {
        if (!Press(field))
            return false;
        app.Type(text);
        app.PressKey(Key.Enter);
        return true;
    }

    private void OpenChest()
    {
        if (!IsOnRaft || Chests is not [_, ..] chests)
            return;
        var chest = Pick(chests).Transform;
        CloseScreens();
        // CloseScreens lets time pass, in which the chest may have been destroyed.
        if (chest.Object.IsAlive() && WalkTo(chest, 0.7f))
            app.Run(1);
        ExploreScreen();
    }

    private void UseTesterPanel()
    {
        if (!run.IsTesterBuild || TesterGUIService.Current is not { } panel)
            return;
        Note("open the tester panel");
        panel.Show();
        app.Step(2);
        UiElement? page = null;
        for (var presses = random.Next(4, 14); presses > 0 && panel.IsVisible; presses--)
        {
            // Chooses from the foldout opened last, or from the whole panel if there is none or it
            // has been destroyed. This local variable hides the field of the same name.
            var controls = (page.OrNull() ?? TesterGUIDocumentHandler.Instance.Doc!)
                .GetAllInChildren<UiElement>()
                .FindAll(static c => ScreenText.IsControl(c) && !ForbiddenControls.Contain(c));
            if (controls.Count == 0)
                return;
            var control = Pick(controls);
            // A control outside the visible part of a scroll view has to be brought into view
            // before Pressable can be expected to list it.
            control.GetInParents<ScrollView>()?.ScrollIntoView(control);
            app.Step();
            Press(Pressable().FindAll(choice => choice.Control == control));
            // Stays within a foldout while it is open, so that its contents get pressed too. If
            // the press closed it, the next choice is from the whole panel again.
            page = control.OrNull()?.Object.GetAllInParents<Foldout>().LastOrDefault() is { IsOpen: true } open ? open : null;
            app.Run(Between(0.1, 0.6));
        }
    }

    /// <summary>Triggers an event that normally occurs every few minutes, so that it overlaps with other features more often.</summary>
    private void CauseEvent()
    {
        if (FTUEManager.isOnboarding)
            return;
        // Each cause has a chance of one in six. The lambdas look up their instances only when the
        // chosen cause runs, not when the list is built.
        var (name, cause) = Pick<(string, Action)>([
            ("a chest", TreasureDevButtons.TestTreasureSpawn),
            ("a shark", static () => SharkAttackManager.instance!.waitTime = 0),
            ("an offer", OfferTrip),
            ("an interstitial", static () => SDKManager.Ads.ShowInterstitial("I_COLLECT")),
            ("points", KyrraDevButtons.AddQrix),
            ("a full piggy bank", KyrraDevButtons.ResetPiggyBank),
        ]);
        Cause(name, cause);
    }

    private void Cause(string name, Action cause)
    {
        // Noted before the call, so that the action is on record even if the cause throws.
        Note($"cause {name}");
        cause();
        app.Run(0.5);
    }

    private static void OfferTrip()
    {
        if (UIVIPOffer.instance!.islandManager is { canShow: true } island && !VIPIslandManager.isPlaying)
            island.OfferVIPLevel();
    }

    private void ToggleBackendTrouble()
    {
        if (run.Trouble == BackendTrouble.None)
            return;
        hasTrouble = !hasTrouble;
        Note(hasTrouble ? $"the backend is {run.Trouble}" : "the backend is back");
        ApplyBackendTrouble();
    }

    private void ApplyBackendTrouble()
    {
        var trouble = hasTrouble ? run.Trouble : BackendTrouble.None;
        if (trouble != BackendTrouble.None)
            watcher.Count($"backend {trouble.ToString().ToLowerInvariant()}");
        // Slow counts as Up here, because only the delay below sets it apart. For example, Slow
        // with a pick of 8 gives a service that is up and answers after 8 seconds, while None
        // restores Up with no delay.
        LocalBackend.Current.SetState(
            trouble switch
            {
                BackendTrouble.Down => ServiceState.Absent,
                BackendTrouble.Failing => ServiceState.Failing,
                _ => ServiceState.Up,
            }
        );
        // The longest delay exceeds every timeout.
        LocalBackend.Current.SetDelay(TimeSpan.FromSeconds(trouble == BackendTrouble.Slow ? Pick([2, 8, 45]) : 0));
    }
}
