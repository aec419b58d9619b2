using static MealManager.Meals;

namespace Driftrow.Content.MiniGames.Cooking;

/// <summary>Moves each food onto the plate when its last step is done, so that the plate shows the whole meal.</summary>
internal sealed class DishServing : Component
{
    private const float HopSeconds = 0.6f;
    private const float SecondsBetweenSlices = 0.07f;

    private CookingBuilding station = null!;

    /// <summary>The parent of the served foods; it rotates with the plate.</summary>
    public Transform Dish { get; set; } = null!;

    protected override void OnCreated()
    {
        station = Get<CookingBuilding>()!;
        station.onStepDone.Add(Serve);
    }

    protected override void OnEnabled()
    {
        station.Plate.Transform.LocalRotation = Quaternion.Identity;
        Dish.LocalRotation = Quaternion.Identity;
    }

    protected override void OnLateFrame() => Dish.LocalRotation = station.Plate.Transform.LocalRotation;

    private void Serve(Steps step)
    {
        if (
            step.miniGameType is not (miniGameTypes.COOK or miniGameTypes.BOIL or miniGameTypes.SLIDE_PLATE)
            || CookingBuilding.currentFood is not { } food
        )
            return;

        food.Transform.SetParent(Dish);
        if (food.parts.Count == 0)
            AnimateOntoPlate(food.rb, 0.3f, new Vector3(0, 0.13f, 0.32f), new Vector3(food.IsUpsideDown ? 180 : 0, 0, 0));
        foreach (var (index, part) in food.parts.Index())
        {
            var (position, angles) =
                step.miniGameType == miniGameTypes.BOIL ? RowPose(index, food.parts.Count) : FanPose(index, food.parts.Count);
            AnimateOntoPlate(part.piece, 0.2f + (index * SecondsBetweenSlices), position, angles);
        }

        if (step.miniGameType == miniGameTypes.SLIDE_PLATE)
            this.After(2, static () => SoundManager.PlayClip("win"));
    }

    /// <summary>The pose of one slice in an overlapping row across the middle of the plate.</summary>
    private static (Vector3 Position, Vector3 Angles) RowPose(int index, int count) =>
        (new Vector3((((count - 1) / 2f) - index) * 0.125f, 0.12f, -0.02f), new Vector3(58, -90, 0));

    /// <summary>The pose of one wedge in a fan along the front of the plate, with the tips pointing inwards.</summary>
    private static (Vector3 Position, Vector3 Angles) FanPose(int index, int count)
    {
        var bearing = (index - ((count - 1) / 2f)) * 27;
        return (
            Vector3.Transform(new Vector3(0, 0.17f + (index % 2 * 0.035f), -0.5f), Angles.Yaw(bearing)),
            new Vector3(62, bearing + 8, 0)
        );
    }

    private void AnimateOntoPlate(RigidBody body, float delay, Vector3 position, Vector3 angles) =>
        body.After(
            delay,
            () =>
            {
                body.IsKinematic = true;
                SimpleAnimation.AnimatePositionRotationHeightCurve(
                    HopSeconds,
                    body.Transform,
                    Dish.TransformPoint(position),
                    Dish.Rotation * Angles.ToRotation(angles),
                    0.55f
                );
            }
        );
}
