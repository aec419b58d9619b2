using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Draws a mesh with its object's transform.</summary>
public sealed class MeshRenderer : Renderer
{
    private MeshData? mesh;
    private bool wasFaded;
    private Material[] materials = [new()];

    public MeshData? Mesh
    {
        get => mesh;
        set
        {
            if (mesh == value)
                return;
            mesh = value;
            MarkGeometryChanged();
        }
    }

    /// <summary>The material of the first submesh.</summary>
    public Material Material
    {
        get => materials[0];
        set => materials[0] = value;
    }

    /// <summary>One material per submesh. If there are too few, the last one is used for the rest.</summary>
    public Material[] Materials
    {
        get => [.. materials];
        set => materials = value.Length == 0 ? [new()] : [.. value];
    }

    public override Box LocalBounds => mesh?.Bounds ?? default;

    public override void Draw(DrawList list, in Matrix4x4 pose, float blend)
    {
        if (mesh == null)
            return;
        for (var part = 0; part < mesh.SubmeshStarts.Length; part++)
        {
            list.Add(mesh, materials[Math.Min(part, materials.Length - 1)], pose, Color.White, part);
        }
    }

    internal override bool Capture()
    {
        // A faded mesh casts no shadow, so its cached shadow must be redrawn.
        var isFaded = materials[0].Color.A < 0.99f;
        if (isFaded != wasFaded)
            MarkGeometryChanged();
        wasFaded = isFaded;
        return base.Capture();
    }
}
