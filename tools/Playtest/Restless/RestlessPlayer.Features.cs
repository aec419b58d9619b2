/*
 * Plays features that need several steps in the right order, such as walking to a mini-game,
 * signing up or opening a chest, and causes events that are otherwise rare. Most actions first
 * close open screens, then press controls by caption or walk to a target, and return early once a
 * step fails. Some deliberately start a second feature in between, to make the two overlap. Game
 * time passes inside nearly every helper, so objects and conditions found earlier may no longer
 * hold and are checked again.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Input;
using Driftrow.Engine.Physics;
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

// Actions of several steps that reach features which random presses would rarely reach, and events that are otherwise rare. Each action gives
// up when interrupted.
public sealed partial class RestlessPlayer
{
    /// <summary>
    /// Compared with object names, not captions, and case-sensitively.
    /// </summary>
    private static readonly string[] closeButtonNames = ["Close", "Back", "cross"];

    /// <summary>
    /// Searches the scenes on each access, so the list is current but should be read once per use.
    /// </summary>
    internal static List<BaseTreasureCollect> Chests => Scenes.FindAll<BaseTreasureCollect>().FindAll(static chest => !chest.collected);

    private bool IsOnRaft => !perception.IsOnBonusIsland && !GameManager.isMinigameActive;

    /// <summary>Walks into a trigger, such as a hut's door, a visitor or a price, and stays there for a moment.</summary>
    private void WalkToRandomTrigger()
    {
        if (!IsOnRaft)
            return;
        // Group by name, so that rare kinds of trigger are picked as often as common ones.
        var kinds = Scenes.FindAll<Collider>().Where(static zone => zone.IsTrigger).GroupBy(static zone => zone.Object.Name).ToList();
        if (kinds.Count == 0)
            return;
        // Picks a name first and then one of its triggers. With ten triggers of one name and one
        // of another, either name has a chance of one half.
        var zone = Pick([.. Pick(kinds)]).Transform;
        if (random.Next(4) == 0)
            ClickHut();
        // Clicking a hut lets the game run, during which the chosen trigger may have been
        // destroyed.
        if (zone.IsAlive())
            WalkTo(zone, radius: 0.7f);
        if (random.Next(6) == 0)
            OpenMap();
        app.Run(RandomBetween(0.3, 2.5));
    }

    private void StartMinigame()
    {
        if (!IsOnRaft || Scenes.FindAll<TriggerMinigameMenu>() is not [_, ..] zones)
            return;
        var zone = Pick(zones).Transform;
        // An open screen could get in the way of the walk, so screens are closed before it starts.
        CloseScreens();
        if (random.Next(3) == 0)
            ClickHut();
        if (!WalkTo(zone, 0.4f))
            return;
        if (random.Next(6) == 0)
            OpenMap();
        // Being in the zone is not enough: the activation screen has to appear within 1.5 seconds,
        // or the action gives up.
        if (!app.RunUntil(static () => UIMinigameActivationScreen.instance!.isVisible, 1.5))
            return;
        app.Run(0.4);
        if (random.Next(4) == 0)
            TriggerRandomEvent();
        if (random.Next(6) == 0)
            OpenMap();
        // Matches the screen's own button objects instead of captions. If an event or the map now
        // covers them, the list may be empty and nothing is pressed.
        Press(
            PressableControls()
                .FindAll(static choice => UIMinigameActivationScreen.instance!.activationButtons.Contains(choice.Control.Object))
        );
        // The game may require a video ad first; try to open something else before the ad starts.
        if (random.Next(4) == 0)
            PressRandomControl();
    }

    private void PlayMinigame()
    {
        LogAction("play the mini-game");
        // Makes one to seven gestures, and stops early when the mini-game ends or a forbidden
        // control covers the centre of the window.
        for (
            var gestures = random.Next(1, 8);
            gestures > 0 && GameManager.isMinigameActive && IsSafeToClick(app.Window.Size / 2);
            gestures--
        )
        {
            // A drag starts a dive or a cast; later drags steer.
            if (!DeckGameMoves.FollowInstruction(app))
                controls.Drag(new Vector2((float)RandomBetween(-0.1, 0.1), 0), 1);
        }
    }

    /// <summary>Opens a hut's menu by clicking the hut. The menu stays open while the player walks on.</summary>
    private void ClickHut()
    {
        if (Camera.Main is not { } camera)
            return;
        // Keeps only huts well within the view and in front of the camera, since a click needs a
        // point on the screen. Production buildings are left out.
        var huts = Scenes
            .FindAll<Building>()
            .FindAll(hut =>
                hut is not ProductionBuilding
                && camera.WorldToViewport(hut.Transform.Position) is { X: > 0.05f and < 0.95f, Y: > 0.05f and < 0.9f, Z: > 0 }
            );
        if (huts.Count == 0)
            return;
        var hut = Pick(huts);
        // Aims one unit above the hut's origin.
        var position = camera.WorldToScreen(hut.Transform.Position + Vector3.UnitY);
        LogAction($"click on {hut.Object.Name}");
        if (IsSafeToClick(new Vector2(position.X, position.Y)))
            app.Click(new Vector2(position.X, position.Y));
        app.Run(0.4);
    }

    private void OpenMap()
    {
        // The overview follows in two of three cases, and only if the map button could be pressed.
        if (Press("map") && random.Next(3) > 0)
            Press("Overview");
    }

    /// <summary>Opens the prestige screen directly, because the map offers it only on a large raft, which few runs reach.</summary>
    private void Prestige()
    {
        CloseScreens();
        // Pressing the map button does not prove that the map opened, so the open screen is
        // checked before the offer is shown on top of it.
        if (!IsOnRaft || !Press("map") || perception.OpenScreen is not UIMapScreen)
            return;
        LogAction("open the prestige offer");
        UIPrestige.instance!.Show();
        app.Run(0.7);
        Press(PressableControls().FindAll(static choice => choice.Control == UIPrestige.instance!.confirmButton));
    }

    private void VisitRewards()
    {
        CloseScreens();
        if (!Press("Rewards"))
            return;
        if (random.Next(3) == 0)
            TriggerEvent("points", KyrraDevButtons.AddQrix);
        ExploreScreen();
    }

    /// <summary>Breaks the piggy bank. Its animation is long enough for other events to overlap with it.</summary>
    private void BreakPiggyBank()
    {
        if (FTUEManager.isOnboarding)
            return;
        TriggerEvent("a full piggy bank", KyrraDevButtons.ResetPiggyBank);
        CloseScreens();
        // The presses depend on each other: the tab is reachable only after the rewards, and the
        // button only after the tab. The first failure skips the rest.
        if (!Press("Rewards") || !Press("Quests Tab") || !Press("Break it!"))
            return;
        Wait();
        ExploreScreen();
    }

    private void SignUp()
    {
        // Needs a player who is logged in but has no ID yet, so once a sign-up has succeeded, this
        // action does nothing.
        if (!PlayerAPI.isLoggedIn || PlayerAPI.hasKyrraID || GameManager.isMinigameActive)
            return;
        CloseScreens();
        if (random.Next(2) == 0)
            TriggerEvent("a full piggy bank", KyrraDevButtons.ResetPiggyBank);
        // Closing a video ad may have started a mini-game.
        if (GameManager.isMinigameActive)
            return;
        LogAction("open the login screen");
        KyrraUILogin.instance!.Show(false);
        app.Run(0.7);
        if (!Press("Sign Up") || !Press("Use email") || !FillField("Email", "ann@example.com"))
            return;
        // Waits up to ten seconds for the passcode step, because a slow or failing backend may
        // delay it or keep it from coming.
        if (!app.RunUntil(static () => KyrraUILogin.instance!.codeSetup.IsActive, 10))
            return;
        var mailbox = WebCall.Get(KyrraSettings.Required.mailboxUrl);
        var fetch = mailbox.Send();
        if (!app.RunUntil(() => fetch.IsCompleted, 10))
            return;
        // The passcode is read from the fetched mailbox page as exactly five digits between two
        // tags, so a change to that page's markup must be followed here.
        if (!FillField("Passcode", Regex.Match(mailbox.Text, @">(\d{5})<").Groups[1].Value))
            return;
        app.Run(RandomBetween(0.3, 3));
        // The guided walk is due a few seconds after the sign-up.
        if (random.Next(2) == 0)
            BreakPiggyBank();
    }

    private bool FillField(string field, string text)
    {
        // Pressing the field gives it the focus, which the typed text needs; Enter then submits
        // it.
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
        // Closing screens takes game time, so the chest may have vanished since it was picked.
        if (chest.Object.IsAlive() && WalkTo(chest, 0.7f))
            app.Run(1);
        ExploreScreen();
    }

    private void UseTesterPanel()
    {
        if (!run.IsTesterBuild || TesterGUIService.Current is not { } panel)
            return;
        LogAction("open the tester panel");
        panel.Show();
        app.Step(2);
        // The foldout to explore next, or null for the whole document. Staying inside an open
        // foldout lets the presses reach nested controls.
        UiElement? page = null;
        for (var presses = random.Next(4, 14); presses > 0 && panel.IsVisible; presses--)
        {
            var controls = (page.OrNull() ?? TesterGUIDocumentHandler.Instance.Doc!)
                .GetAllInChildren<UiElement>()
                .FindAll(static c => ScreenText.IsControl(c) && !ForbiddenControls.Contains(c));
            if (controls.Count == 0)
                return;
            var control = Pick(controls);
            // A control outside the visible part of the list cannot be pressed, so it is scrolled
            // into view and a step passes before the pressable controls are read.
            control.GetInParents<ScrollView>()?.ScrollIntoView(control);
            app.Step();
            Press(PressableControls().FindAll(choice => choice.Control == control));
            // The press may have destroyed the control or closed its foldout; in either case the
            // next round starts from the whole document again.
            page = control.OrNull()?.Object.GetAllInParents<Foldout>().LastOrDefault() is { IsOpen: true } open ? open : null;
            app.Run(RandomBetween(0.1, 0.6));
        }
    }

    /// <summary>Presses random controls of the open screen, except those that close it.</summary>
    private void ExploreScreen()
    {
        // The open screen is read anew in each round, so if a press opens another screen, the
        // exploration continues there.
        for (var presses = random.Next(3, 12); presses > 0 && perception.OpenScreen is { } screen; presses--)
        {
            if (random.Next(5) == 0)
                ScrollWheel();
            app.Step();
            if (
                Press(
                    PressableControls()
                        .FindAll(choice =>
                            choice.Control.Transform.IsBelow(screen.Transform) && !closeButtonNames.Contains(choice.Control.Object.Name)
                        )
                ) == null
            )
                ClickAnywhere();
            app.Run(RandomBetween(0.1, 1.2));
        }
    }

    private void CloseScreens()
    {
        // Tries at most three times, so a screen that ignores Escape may still be open afterwards.
        // Callers that depend on the result check for themselves.
        for (var tries = 0; tries < 3 && (perception.OpenScreen != null || TesterGUIService.Current is { IsVisible: true }); tries++)
        {
            PressEscape();
            app.Run(0.4);
        }
    }

    /// <summary>
    /// Returns false if no route comes within the radius of the target, or if the walk itself
    /// fails.
    /// </summary>
    private bool WalkTo(Transform target, float radius)
    {
        LogAction($"walk to {target.Object.Name} at {target.Position:0.0}");
        var routes = perception.Routes;
        return routes.FindShortest(target.Position, radius) is { Cell: >= 0 } end && controls.Walk(routes.PathTo(end.Cell));
    }

    /// <summary>Triggers an event that normally occurs every few minutes, so that it overlaps with other features more often.</summary>
    private void TriggerRandomEvent()
    {
        if (FTUEManager.isOnboarding)
            return;
        var (name, trigger) = Pick<(string, Action)>([
            ("a chest", TreasureDevButtons.TestTreasureSpawn),
            ("a shark", static () => SharkAttackManager.instance!.waitTime = 0),
            ("an offer", OfferTrip),
            ("an interstitial", static () => SDKManager.Ads.ShowInterstitial("I_COLLECT")),
            ("points", KyrraDevButtons.AddQrix),
            ("a full piggy bank", KyrraDevButtons.ResetPiggyBank),
        ]);
        TriggerEvent(name, trigger);
    }

    private static void OfferTrip()
    {
        // Skipped while a trip is being played or none can be shown, in which case the event
        // passes without effect.
        if (UIVIPOffer.instance!.islandManager is { canShow: true } island && !VIPIslandManager.isPlaying)
            island.OfferVIPLevel();
    }

    /// <summary>Sends up to three tidal waves, each of which may begin during the one before.</summary>
    private void SendTidalWaves()
    {
        // The conditions are checked before each wave, so the series ends early if the player
        // leaves the raft or waves are disabled.
        for (var waves = random.Next(1, 4); waves > 0 && IsOnRaft && WorldManager.instance is { canDoTidalWave: true } world; waves--)
        {
            TriggerEvent("a tidal wave", world.DoTidalWave);
            app.Run(RandomBetween(0, 3));
        }
    }

    private void CatchLootAnimal()
    {
        if (FTUEManager.isOnboarding || !IsOnRaft || LootAnimalManager.instance is not { canSpawnLoop: true } animals)
            return;
        CloseScreens();
        TriggerEvent("a loot animal", animals.test);
        // The event may not have produced an animal, or it may already be gone after the half
        // second that TriggerEvent runs.
        if (animals.lootAnimal.OrNull()?.Get<LootAnimal>() is not { } animal)
            return;
        // An animal that moves in the UI is projected with its own camera; the main camera would
        // give the wrong screen position for the click.
        var camera = animal.movementType == LootAnimal.MovementType.UI ? animals.lootAnimalUICam : Camera.Main;
        if (camera?.WorldToScreen(animal.Transform.Position) is { } position)
            app.Click(new Vector2(position.X, position.Y));
        app.Run(0.7);
    }

    private void TriggerEvent(string name, Action trigger)
    {
        LogAction($"cause {name}");
        // The trigger runs at once, outside a step of the game; the half second after it lets the
        // effect begin.
        trigger();
        app.Run(0.5);
    }
}
