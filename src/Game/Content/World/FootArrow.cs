using Driftrow.Content.Models;
using Driftrow.Content.Models.Props;

namespace Driftrow.Content.World;

/// <summary>An arrow on the ground beside the player. It follows the player, while the caller rotates it towards a target.</summary>
internal sealed class FootArrow : Component
{
    /// <summary>The distance from the player to the arrow's tip.</summary>
    private const float Reach = 2;

    /// <summary>Extra distance when the player would hide the arrow.</summary>
    private const float HiddenReach = 1.4f;

    private const float Height = 0.12f;
    private const float Size = 0.6f;

    private SceneObject sign = null!;

    public static SceneObject Make(Transform? parent = null)
    {
        var arrow = new SceneObject("Arrow", parent);
        var sign = Shape.Show("Sign", Shape.Of(Pointers.FlatArrow), arrow.Transform);
        arrow.Add<FootArrow>(a => a.sign = sign);
        sign.Transform.LocalScale = new Vector3(Size);
        var shown = sign.Get<MeshRenderer>()!;
        shown.Material = new Material { IsUnlit = true };
        shown.CastsShadow = false;
        return arrow;
    }

    protected override void OnLateFrame()
    {
        // Hide the arrow during close-ups.
        sign.SetActive(!BorrowedCamera.IsTaken);
        if (Player.instance is { } player)
            Transform.Position = player.Transform.Position;
        // Keep only the yaw, so that a lower target does not tilt the arrow into the deck.
        Transform.LocalAngles = new Vector3(0, Transform.LocalAngles.Y, 0);
        sign.Transform.LocalPosition = new Vector3(0, Height, Reach + (HiddenReach * Math.Max(0, Transform.Forward.Z)));
    }
}
