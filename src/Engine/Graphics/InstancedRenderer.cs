using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Shows one mesh many times, as for crops, coins and stacks, with a single component.</summary>
public sealed class InstancedRenderer : Renderer
{
    private readonly List<(Matrix4x4 Pose, Color Tint)> copies = [];
    private MeshData? mesh;
    private Box? bounds;

    public MeshData? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            Renew();
        }
    }

    public Material Material { get; set; } = new();

    public int Count => copies.Count;

    public override Box LocalBounds => bounds ??= FindBounds();

    public void Clear()
    {
        if (copies.Count == 0) return;
        copies.Clear();
        Renew();
    }

    /// <param name="pose">The copy's pose, as seen from the object.</param>
    /// <param name="tint">Multiplies the material's colour; white when left out.</param>
    public void Add(Matrix4x4 pose, Color? tint = null)
    {
        copies.Add((pose, tint ?? Color.White));
        Renew();
    }

    /// <summary>Moves one of the copies.</summary>
    public void Set(int index, Matrix4x4 pose, Color? tint = null)
    {
        copies[index] = (pose, tint ?? copies[index].Tint);
        Renew();
    }

    public override void Draw(DrawList list, in Matrix4x4 pose, float blend)
    {
        if (mesh == null) return;
        foreach (var (own, tint) in copies) list.Add(mesh, Material, own * pose, tint);
    }

    private void Renew()
    {
        bounds = null;
        NoteNewShape();
    }

    private Box FindBounds()
    {
        if (mesh == null || copies.Count == 0) return default;
        var all = mesh.Bounds.Transformed(copies[0].Pose);
        foreach (var (pose, _) in copies) all = all.Including(mesh.Bounds.Transformed(pose));
        return all;
    }
}
