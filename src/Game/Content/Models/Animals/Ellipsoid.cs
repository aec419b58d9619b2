namespace Driftrow.Content.Models.Animals;

/// <summary>The shape of a body or head, with methods for positioning features on its surface.</summary>
public readonly record struct Ellipsoid(Vector3 Center, Vector3 Radii)
{
    /// <summary>
    /// Moves the builder's origin to a point on the surface, with forward pointing outwards. Yaw 0 is the front and yaw 90 the right side;
    /// pitch 90 is the top.
    /// </summary>
    /// <param name="lift">The distance above the surface; negative is below it.</param>
    public MeshBuilder.Placement AtSurface(MeshBuilder mesh, float yaw, float pitch, float lift = 0) =>
        mesh.At(PointAt(yaw, pitch, lift), new Vector3(-pitch, yaw, 0));

    public Vector3 PointAt(float yaw, float pitch, float lift = 0)
    {
        var (up, flat) = MathF.SinCos(pitch * Angles.ToRadians);
        var (right, front) = MathF.SinCos(yaw * Angles.ToRadians);
        var direction = new Vector3(right * flat, up, front * flat);
        return Center + (direction * Radii) + (direction * lift);
    }

    /// <summary>Draws a patch of another colour on the front, fine enough that the surface never shows through a large one.</summary>
    /// <param name="extent">Degrees from the patch's centre to its edge, horizontally and vertically.</param>
    /// <param name="pitch">The pitch of the patch's centre, in degrees.</param>
    public void Patch(MeshBuilder mesh, Color color, Vector2 extent, float pitch) =>
        mesh.BallPatch(Center, Radii, color, new Vector2(0, pitch), extent, rings: 4, sides: 20);
}
