namespace Driftrow.Content.Models.Animals;

/// <summary>A rounded part of an animal, and places on its skin.</summary>
public readonly record struct Ellipsoid(Vector3 Center, Vector3 Radii)
{
    /// <summary>
    /// Draws on the skin: there, forward points away from the egg. Yaw 0 is the front, 90 the right side; pitch 90 the top.
    /// </summary>
    /// <param name="lift">How far above the skin, or below it when negative.</param>
    public MeshBuilder.Placement On(MeshBuilder mesh, float yaw, float pitch, float lift = 0) =>
        mesh.At(PointAt(yaw, pitch, lift), new Vector3(-pitch, yaw, 0));

    public Vector3 PointAt(float yaw, float pitch, float lift = 0)
    {
        var (up, flat) = MathF.SinCos(pitch * Angles.ToRadians);
        var (right, front) = MathF.SinCos(yaw * Angles.ToRadians);
        var direction = new Vector3(right * flat, up, front * flat);
        return Center + (direction * Radii) + (direction * lift);
    }

    /// <summary>A field of another colour.</summary>
    /// <param name="reach">Degrees from its middle to its edge, sideways and upwards.</param>
    /// <param name="pitch">How far its middle lies above the front.</param>
    public void Patch(MeshBuilder mesh, Color color, Vector2 reach, float pitch) =>
        mesh.BallPatch(Center, Radii, color, new Vector2(0, pitch), reach);
}
