namespace Driftrow.Content.World;

/// <summary>Tests whether something covers the player in the main camera's view.</summary>
internal static class PlayerOcclusion
{
    /// <summary>Objects further from the player can't cover it, so the projection is skipped for them.</summary>
    private const float MaxDistance = 7;

    private static readonly Vector3 chestOffset = new(0, 1.05f, 0);
    private static readonly Vector2 playerHalfSize = new(0.45f, 0.7f);

    /// <summary>
    /// Returns how far a camera-facing rectangle must rise to clear the player's head, or 0 if it does not cover the player.
    /// </summary>
    /// <param name="center">The rectangle's centre in world space.</param>
    /// <param name="halfSize">Half the rectangle's size, in world units like the result.</param>
    public static float Overlap(Vector3 center, Vector2 halfSize)
    {
        if (Player.instance is not { } player || Vector3.DistanceSquared(player.Transform.Position, center) > MaxDistance * MaxDistance)
            return 0;
        if (Camera.Main?.Transform is not { } camera)
            return 0;

        var cover = camera.InverseTransformPoint(center);
        var body = camera.InverseTransformPoint(player.Transform.Position + chestOffset);
        if (cover.Z <= 0 || body.Z <= 0)
            return 0;

        // The player, projected to the rectangle's depth.
        var scale = cover.Z / body.Z;
        var offset = new Vector2(cover.X - (body.X * scale), cover.Y - (body.Y * scale));
        var reach = halfSize + (playerHalfSize * scale);
        return MathF.Abs(offset.X) < reach.X && MathF.Abs(offset.Y) < reach.Y ? reach.Y - offset.Y : 0;
    }

    /// <inheritdoc cref="Overlap(Vector3, Vector2)"/>
    public static float Overlap(Canvas sign) => Overlap(sign.Transform.Position, sign.Size * sign.Transform.LocalScale.X / 2);
}
