using System.Numerics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Scripted;

/// <summary>Plays the shark fight, net throw, tree shake and cooking with the pointer, following their on-screen instructions.</summary>
public static class DeckGameMoves
{
    /// <summary>Makes the gesture for the instruction on screen. Returns false if no known instruction is shown.</summary>
    public static bool FollowInstruction(HeadlessApp app)
    {
        var text = ScreenText.Read();
        var center = app.Window.Size / 2;
        var width = app.Window.Size.X;
        bool Shows(string instruction) => text.Contains(instruction, StringComparison.Ordinal);

        if (Shows("TAP TO ATTACK!") || Shows("TAP TO THROW!") || Shows("TAP TO CHOP!"))
            app.Click(center);
        else if (Shows("SWIPE TO SHAKE!") || Shows("SWIPE RIGHT TO SLIDE!"))
            app.Drag(center, center + new Vector2(width * 0.15f, 0));
        else if (Shows("SLIDE TO CATCH"))
            Sweep(app, center, width * 0.2f);
        else if (Shows("MOVE PAN TO COOK AND FLIP!"))
            FlipWhenDone(app, center);
        else if (CookingBuilding.activeGame is { setNextStep: false, currentStep.miniGameType: MealManager.Meals.miniGameTypes.BOIL })
            app.Drag(center, center, 1);
        else
            return false;

        app.Run(0.25);
        return true;
    }

    private static void Sweep(HeadlessApp app, Vector2 center, float amplitude)
    {
        const int Frames = 120;
        app.Press(center);
        for (var frame = 0; frame <= Frames; frame++)
        {
            app.MoveTo(center + new Vector2(amplitude * MathF.Sin(frame * MathF.Tau / Frames), 0));
            app.Step();
        }

        app.Release(center);
    }

    /// <summary>Flips the food once the dial above it is full, which means that the lower side is cooked.</summary>
    private static void FlipWhenDone(HeadlessApp app, Vector2 center)
    {
        if (CookingBuilding.currentFood is { cookingUI.ActiveSelf: true, fillImage.FillAmount: >= 1 })
            app.Drag(center, center + new Vector2(0, app.Window.Size.Y / 8), 0.1);
    }
}
