using static MealManager.Meals;

// The handler of the COOK step: the joystick tilts the pan, and lifting it tosses the food.
public sealed partial class CookingBuilding
{
    /// <summary>How far the pan must rise within one frame to toss the food.</summary>
    private const float TossThreshold = 0.02f;

    private const float LostFoodHeight = -5;

    private void Cook(Steps step)
    {
        if (setNextStep)
            return;

        var previous = currentFood;
        var food = FindFood(step);
        if (food != previous)
            TakePan(food, step.isInstant);

        Pan.SetActive(true);
        stepProgressDT = food.cookDT;
        Screen.instructions.Text = "MOVE PAN TO COOK AND FLIP!";
        TiltPan();
        if (panUpDt > TossThreshold)
            food.Jump();
        if (food.Transform.Position.Y < LostFoodHeight)
        {
            food.rb.Velocity = Vector3.Zero;
            food.Transform.Position = panFoodPos.Position;
        }
        if (!food.isCooked)
            return;

        NextStep();
        this.After(
            2,
            () =>
            {
                Pan.Transform.SetParent(panReturnPos.Parent);
                SnapTo(Pan.Transform, panReturnPos);
            }
        );
    }

    private void TakePan(Food food, bool startsInPan)
    {
        Hand.Object.SetActive(true);
        if (Pan.Transform.Parent != Hand)
        {
            SnapTo(Hand, cookingHandPos);
            SnapTo(Pan.Transform, panHandPos);
            Pan.Transform.SetParent(Hand);
        }

        // Reset the last height, so that lifting the pan off its rest does not count as a toss.
        lastPanY = panFoodPos.Position.Y;
        if (!startsInPan)
            return;

        food.Transform.Position = panFoodPos.Position;
        food.rb.IsKinematic = false;
    }

    private void TiltPan()
    {
        var tilt = Angles.ToRotation(joystick.joystickDelta.Y * 20, 180, joystick.joystickDelta.X * 15);
        handRb.Transform.Rotation = Quaternion.Lerp(handRb.Transform.Rotation, tilt, Math.Min(1, Clock.Delta * 3));
        panUpDt = panFoodPos.Position.Y - lastPanY;
        lastPanY = panFoodPos.Position.Y;
    }
}
