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
        var eye = game.camera.Transform;
        var wanted = Angles.ToRotation(game.diveCameraPos.LocalAngles with { X = Pitch });
        eye.LocalRotation = Quaternion.Slerp(eye.LocalRotation, wanted, Math.Min(1, Rate * Clock.Delta));
    }
}
