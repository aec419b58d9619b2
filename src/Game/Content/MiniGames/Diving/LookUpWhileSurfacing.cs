namespace Driftrow.Content.MiniGames;

/// <summary>Tilts the diving camera up during the ascent, so that the catch above the diver and the surface are visible.</summary>
internal sealed class LookUpWhileSurfacing : Component
{
    private const float Pitch = 10;
    private const float Rate = 4;

    protected override void OnFrame()
    {
        if (Get<DivingGame>() is not { state: DivingGame.State.SURFACING } game)
            return;
        var cameraTransform = game.camera.Transform;
        var target = Angles.ToRotation(game.diveCameraPos.LocalAngles with { X = Pitch });
        cameraTransform.LocalRotation = Quaternion.Slerp(cameraTransform.LocalRotation, target, Math.Min(1, Rate * Clock.Delta));
    }
}
