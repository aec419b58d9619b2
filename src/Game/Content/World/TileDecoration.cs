namespace Driftrow.Content.World;

/// <summary>
/// The props on a tile without a building, with circles for their colliders. Low props are merged into the ground mesh, so they need no
/// extra draw call.
/// </summary>
public sealed partial class TileDecoration(Action<MeshBuilder> draw, params (float X, float Z, float Radius)[] solids)
{
    private static readonly string[] tall = ["parasol", "sail", "palms", "tent", "tiki", "arch", "gazebo", "statue"];

    public Action<MeshBuilder> Draw { get; } = draw;

    public IReadOnlyList<(float X, float Z, float Radius)> Solids { get; } = solids;

    /// <summary>Whether the tile's centre is free of colliders.</summary>
    public bool IsOpen => Solids.All(static solid => new Vector2(solid.X, solid.Z).Length() - solid.Radius > 0.8f);

    /// <summary>Whether the decoration can hide the player. A tall decoration has its own mesh, so that it can fade.</summary>
    public static bool IsTall(string name) => tall.Contains(name);

    /// <summary>Returns the decoration with the given name, or null if there is none.</summary>
    public static TileDecoration? Of(string name) => All.GetValueOrDefault(name);

    private static void Sized(MeshBuilder mesh, float size, Action<MeshBuilder> thing)
    {
        using (mesh.At(Vector3.Zero, scale: new Vector3(size)))
            thing(mesh);
    }

    private static void Put(MeshBuilder mesh, float x, float z, float turn, Action<MeshBuilder> thing)
    {
        using (mesh.At(x, 0, z, turn))
            thing(mesh);
    }
}
