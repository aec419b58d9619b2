/*
 * Looks for states the game must not be in, such as a foreign screen during a mini-game, a wrong
 * camera or a pointer without a target. FindProblem asks the checks in a fixed order and returns
 * the first violation, so a later one stays hidden until the earlier one is gone. ScreenWatcher
 * reports a text only when two checks in a row return the same one. A description must therefore
 * stay constant while its problem lasts: with a running number in it, it would not be reported.
 */
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using KyrraSDK;

namespace Driftrow.Playtest.Restless;

/// <summary>Invariants of screens, camera and hints. Each check returns a description of the violation, or null.</summary>
internal static class ScreenChecks
{
    /// <summary>The open screens, excluding ads and other system views.</summary>
    private static List<UIBaseScreen> GameScreens => Host.Current.Get<OpenScreens>().All.FindAll(static screen => !screen.IsSystemView);

    /// <summary>
    /// Includes inactive objects, so that the camera is found even while it is switched off. Null
    /// without a CameraFollow.
    /// </summary>
    private static Camera? RaftCamera => CameraFollow.instance?.GetInChildren<Camera>(includeInactive: true);

    /// <summary>
    /// Tiles without a building are passed over, and a shop that is inactive or disabled does not
    /// count.
    /// </summary>
    private static bool HasSkinShop =>
        BaseWorldSegment.objects.Exists(static tile => tile.building.OrNull()?.Get<ShopBuilding>() is { IsActiveAndEnabled: true });

    public static string? FindProblem() => MinigameProblem() ?? OverviewProblem() ?? GuidedWalkProblem() ?? HintProblem() ?? LootProblem();

    private static string? MinigameProblem()
    {
        if (RaftMinigameManager.instance?.activeMinigame is not { } game)
            return null;
        if (BonusIslandPlayer.instance is { Object.IsActive: true })
            return $"{game.id} runs on the bonus island";
        // The debug screen is a page of the tester panel.
        if (GameScreens.Find(screen => !BelongsTo(game, screen) && screen is not UIDebugScreen) is { } other)
        {
            return $"{NameOf(other)} is open during {game.id}";
        }

        return UIHudScreen.instance is { isVisible: true } ? $"the HUD is shown during {game.id}" : CameraProblem(game);
    }

    /// <summary>
    /// Names the screens that may be open during each game. An ID without an arm of its own is
    /// treated as the shark game, so a new game needs an arm here, or its own screen is reported.
    /// </summary>
    private static bool BelongsTo(RaftMinigame game, UIBaseScreen screen) =>
        game.id switch
        {
            RaftMinigame.ID.FISHING or RaftMinigame.ID.FISHING_2 => screen is UIFishingGame,
            RaftMinigame.ID.DIVING or RaftMinigame.ID.DIVING_2 => screen is UIDivingGame,
            RaftMinigame.ID.NET_THROW or RaftMinigame.ID.NET_THROW_2 => screen is UINetThrowGame or UICollectScreen,
            RaftMinigame.ID.COOKING or RaftMinigame.ID.COOKING_2 => screen is UICookMiniGame,
            RaftMinigame.ID.TREE_SHAKE or RaftMinigame.ID.TREE_SHAKE_2 => screen is UIShakeTree,
            _ => screen is UISharkGame,
        };

    private static string? CameraProblem(RaftMinigame game)
    {
        // Stays null for games whose scene has no SeaGame, and when the scene has been destroyed.
        var sea = game.gameScene.OrNull()?.GetInChildren<SeaGame>();
        // A sea game's own camera is expected only while it is enabled. Before and after that, the
        // raft's camera must be the main one.
        var expected = sea is { camera.Enabled: true } ? sea.camera : RaftCamera;
        if (Camera.Main != expected)
            return $"{game.id} is seen through the camera {Camera.Main?.Object.Name}";
        // Without an owner, the camera follows the player. That is accepted only in games with a
        // sea; in the others it reaches the last arm and is reported as "the player".
        return BorrowedCamera.Owner switch
        {
            RaftMinigameController or CookingBuilding or TreeShake => null,
            // Fishing and diving do not borrow the camera under water or while their screen closes.
            null when sea != null => null,
            var owner => $"the camera shows the view of {owner?.Object.Name ?? "the player"} during {game.id}",
        };
    }

    private static string? OverviewProblem()
    {
        var screens = GameScreens;
        if (screens.Exists(static screen => screen is UIMapScreen or UIMinimap))
        {
            return screens.Exists(static screen => screen is UIMinigameActivationScreen) ? "the game choice is open with the map" : null;
        }

        // This is also reached during a mini-game that passed its own check, where a camera other
        // than the raft's can be right.
        return GameManager.isMinigameActive || Camera.Main == RaftCamera ? null : $"the raft is seen through {Camera.Main?.Object.Name}";
    }

    /// <summary>The rewards' guided walk must point at something on the screen right below its overlay.</summary>
    private static string? GuidedWalkProblem()
    {
        if (onBoardingCanvas.instance is not { panel.IsActive: true } overlay)
            return null;
        // Takes the first step that has begun but is not completed.
        var step = Scenes.FindAll<OnboardingStep>().Find(static step => step is { isActive: true, isCompleted: false });
        if (step == null)
            return "the guided walk is open without a step";
        if (!step.target.IsActive)
            return $"the guided walk points at the hidden {step.target.Name}";
        // Sorts by canvas order without the overlay itself, so the last screen is the topmost one
        // beneath it. With orders 10 and 20, the target must belong to the screen at 20. If no
        // other screen is open, nothing can cover the target.
        var below = GameScreens.Where(screen => screen.panel != overlay.panel).OrderBy(static screen => CanvasOf(screen).SortOrder);
        return below.LastOrDefault() is { } cover && !step.target.Transform.IsBelow(cover.Transform)
            ? $"the guided walk points at {step.target.Name}, which is behind {NameOf(cover)}"
            : null;
    }

    private static string? HintProblem()
    {
        if (FTUEManager.instance is not { } tutorial)
            return null;
        // The skin hint also uses the arrow and the instruction text, so both are accepted while
        // it is active, even after the tutorial. The hand pointer has no such exception.
        var leadsToSkins = ShopBuilding.isOnboarding;
        if (leadsToSkins && !HasSkinShop)
            return "the skin hint points at a shop that is not there";
        if (tutorial.pointerObjectWorld is { IsActive: true } && tutorial.Target == null && !leadsToSkins)
            return "the arrow has no target";
        if (tutorial.pointerObjectUI is { Object.IsActive: true } && !FTUEManager.isOnboarding)
            return "the hand pointer is still shown after the tutorial";
        return tutorial.InstructionObject is { IsActive: true } && !FTUEManager.isOnboarding && !leadsToSkins
            ? $"\"{tutorial.instructionText?.PlainText}\" is still shown after its hint ended"
            : null;
    }

    /// <summary>
    /// OrNull turns a destroyed animal into null, so one that has left does not match. Being hidden
    /// is accepted only while the offer is open.
    /// </summary>
    private static string? LootProblem() =>
        LootAnimalManager.instance?.lootAnimal.OrNull() is { ActiveSelf: false }
        && !GameScreens.Exists(static screen => screen is LootOfferScreen)
            ? "the loot animal is hidden after its offer, but has not left"
            : null;

    /// <summary>
    /// Relies on every screen having a canvas among its parents, as callers use the result without
    /// a null check.
    /// </summary>
    private static Canvas CanvasOf(UIBaseScreen screen) => screen.GetInParents<Canvas>()!;

    private static string NameOf(UIBaseScreen screen) => CanvasOf(screen).Object.Name;
}
