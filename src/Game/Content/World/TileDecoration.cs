namespace Driftrow.Content.World;

/// <summary>
/// What makes a tile without a building a place of its own. It is drawn into the mesh of the ground, so it costs nothing to
/// show; where it is solid tell circles.
/// </summary>
public sealed partial class TileDecoration(Action<MeshBuilder> draw, params (float X, float Z, float Radius)[] solids)
{
    private static readonly string[] tall = ["parasol", "sail", "palms", "tent", "tiki", "arch", "gazebo", "statue"];

    public Action<MeshBuilder> Draw { get; } = draw;

    public IReadOnlyList<(float X, float Z, float Radius)> Solids { get; } = solids;

    /// <summary>Whether there is room in the middle.</summary>
    public bool IsOpen => Solids.All(static solid => new Vector2(solid.X, solid.Z).Length() - solid.Radius > 0.8f);

    /// <summary>Whether the player can vanish behind it. Those have a mesh of their own, which fades.</summary>
    public static bool IsTall(string name) => tall.Contains(name);

    /// <summary>The decoration that a table names; none for a name that nobody knows.</summary>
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
