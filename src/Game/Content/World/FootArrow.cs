using Driftrow.Content.Models;
using Driftrow.Content.Models.Props;

namespace Driftrow.Content.World;

/// <summary>An arrow on the ground that goes round the player's feet to where its owner turns it.</summary>
internal sealed class FootArrow : Component
{
    /// <summary>How far its tip is from the player.</summary>
    private const float Reach = 2;

    /// <summary>So much further where the player would stand before it.</summary>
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
        // Close-ups are of something else.
        sign.SetActive(!BorrowedCamera.IsTaken);
        if (Player.instance is { } player)
            Transform.Position = player.Transform.Position;
        // Its owner turned it to a place that may lie lower; it must not dip into the planks.
        Transform.LocalAngles = new Vector3(0, Transform.LocalAngles.Y, 0);
        sign.Transform.LocalPosition = new Vector3(0, Height, Reach + (HiddenReach * Math.Max(0, Transform.Forward.Z)));
    }
}
