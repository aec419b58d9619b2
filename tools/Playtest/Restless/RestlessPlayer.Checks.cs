using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using Driftrow.Playtest.Scripted;

namespace Driftrow.Playtest.Restless;

public sealed partial class RestlessPlayer
{
    /// <summary>Longer than a trip to the bonus island or any mini-game.</summary>
    private const double ReturnTimeoutSeconds = 240;

    /// <summary>Tries to close all screens and return to the raft. Returns the problem that remains, or null.</summary>
    private string? ReturnToPlay()
    {
        LogAction("return to the game");
        var end = PlayedSeconds + ReturnTimeoutSeconds;
        while ((FindPlayBlocker() ?? FindWalkingProblem()) is { } problem)
        {
            if (PlayedSeconds > end)
                return problem;
            TryToLeave();
        }

        var money = Currencies.money.amount;
        return double.IsFinite(money) && money >= 0 ? null : $"the money is {money}";
    }

    private void TryToLeave()
    {
        PressEscape();
        app.Run(1);
        if (FindPlayBlocker() == null)
            return;
        // Some screens close only by a button.
        if (Press(PressableControls().FindAll(static choice => !OpensScreens(choice.Control))) == null)
            ClickAnywhere();
        if (GameManager.isMinigameActive)
            DragAnywhere();

        // Random gestures cannot finish the cooking game.
        for (var gestures = 0; gestures < 10 && GameManager.isMinigameActive; gestures++)
            DeckGameMoves.FollowInstruction(app);
        app.Run(1.5);
    }

    /// <summary>Whether the control belongs to the HUD or a banner, whose buttons open more screens.</summary>
    private static bool OpensScreens(UiElement control) =>
        control.GetInParents<UIHudScreen>() != null || control.Canvas?.Object.Name == "Web Banner";

    /// <summary>Returns the reason why the player cannot play on the raft now, or null.</summary>
    private string? FindPlayBlocker()
    {
        if (perception.OpenScreen is { } screen)
            return $"{screen} can't be left";
        if (Clock.Scale <= 0)
            return "the clock is paused";
        if (GameManager.isMinigameActive)
            return "the mini-game does not end";
        if (perception.IsOnBonusIsland)
            return "the trip to the bonus island does not end";
        if (Player.instance is not { Object.IsActive: true } player || Math.Abs(player.Transform.Position.Y) > 1.5f)
            return "the player is not on the deck";
        if (CameraFollow.instance?.target != player.Transform || !IsInView(player.Transform.Position))
            return "the camera is not on the player";
        return PressableControls().Exists(static choice => choice.Control is Button && choice.Control.GetInParents<UIHudScreen>() != null)
            ? null
            : "the HUD is not shown";
    }

    private string? FindWalkingProblem()
    {
        var start = perception.PlayerPosition;
        for (var tries = 0; tries < WalkingKeys.Length; tries++)
        {
            controls.StepAside();
            if (Vector3.Distance(start, perception.PlayerPosition) > 0.3f)
                return null;
        }

        return $"the player can't walk at {start}";
    }

    private static bool IsInView(Vector3 position) =>
        Camera.Main?.WorldToViewport(position) is { X: > 0.2f and < 0.8f, Y: > 0.2f and < 0.8f, Z: > 5 and < 40 };
}
