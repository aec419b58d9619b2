namespace Driftrow.Content.World;

/// <summary>
/// The props on a tile without a building, with circles for their colliders. Low props are merged into the ground mesh, so they need no
/// extra draw call.
/// </summary>
public sealed partial class TileDecoration(Action<MeshBuilder> draw, params (float X, float Z, float Radius)[] colliders)
{
    private static readonly string[] tallNames = ["parasol", "sail", "palms", "tent", "tiki", "arch", "gazebo", "statue"];

    public Action<MeshBuilder> Draw { get; } = draw;

    public IReadOnlyList<(float X, float Z, float Radius)> Colliders { get; } = colliders;

    /// <summary>Whether the tile's centre is free of colliders.</summary>
    public bool IsCenterFree => Colliders.All(static collider => new Vector2(collider.X, collider.Z).Length() - collider.Radius > 0.8f);

    /// <summary>Whether the decoration can hide the player. A tall decoration has its own mesh, so that it can fade.</summary>
    public static bool IsTall(string name) => tallNames.Contains(name);

    /// <summary>Returns the decoration with the given name, or null if there is none.</summary>
    public static TileDecoration? Of(string name) => All.GetValueOrDefault(name);

    private static void DrawScaled(MeshBuilder mesh, float size, Action<MeshBuilder> recipe)
    {
        using (mesh.At(Vector3.Zero, scale: new Vector3(size)))
            recipe(mesh);
    }

    private static void DrawAt(MeshBuilder mesh, float x, float z, float yaw, Action<MeshBuilder> recipe)
    {
        using (mesh.At(x, 0, z, yaw))
            recipe(mesh);
    }
}
