using Driftrow.Content.Models;
using Driftrow.Content.Models.Props;

namespace Driftrow.Content.World;

/// <summary>An arrow on the ground beside the player. It follows the player, while the caller rotates it towards a target.</summary>
internal sealed class FootArrow : Component
{
    /// <summary>The distance from the player to the arrow's tip.</summary>
    private const float TipDistance = 2;

    /// <summary>Extra distance when the player would hide the arrow.</summary>
    private const float ExtraDistanceBehindPlayer = 1.4f;

    private const float Height = 0.12f;
    private const float Size = 0.6f;

    private SceneObject model = null!;

    public static SceneObject Build(Transform? parent = null)
    {
        var arrow = new SceneObject("Arrow", parent);
        var model = Shape.CreateObject("Sign", Shape.Of(Pointers.FlatArrow), arrow.Transform);
        arrow.Add<FootArrow>(a => a.model = model);
        model.Transform.LocalScale = new Vector3(Size);
        var renderer = model.Get<MeshRenderer>()!;
        renderer.Material = new Material { IsUnlit = true };
        renderer.CastsShadow = false;
        return arrow;
    }

    protected override void OnLateFrame()
    {
        // Hide the arrow during close-ups.
        model.SetActive(!BorrowedCamera.IsTaken);
        if (Player.instance is { } player)
            Transform.Position = player.Transform.Position;
        // Keep only the yaw, so that a lower target does not tilt the arrow into the deck.
        Transform.LocalAngles = new Vector3(0, Transform.LocalAngles.Y, 0);
        model.Transform.LocalPosition = new Vector3(
            0,
            Height,
            TipDistance + (ExtraDistanceBehindPlayer * Math.Max(0, Transform.Forward.Z))
        );
    }
}
