using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Collects the meshes of one frame. The graphics device batches identical meshes, so many cost little more than one.</summary>
public abstract class DrawList
{
    /// <summary>The camera's position, for billboards.</summary>
    public Vector3 Eye { get; protected set; }

    /// <summary>Whether the list is for shadows only.</summary>
    public bool IsShadow { get; protected set; }

    /// <param name="mesh">The mesh.</param>
    /// <param name="material">The material to draw it with.</param>
    /// <param name="world">The mesh's world matrix.</param>
    /// <param name="tint">Multiplies the material's colour.</param>
    /// <param name="part">The submesh index, for a mesh with several materials.</param>
    public abstract void Add(MeshData mesh, Material material, in Matrix4x4 world, Color tint, int part = 0);

    /// <summary>Adds a world-space mesh that is used for this frame only.</summary>
    public virtual void AddTemporary(MeshData mesh, Material material) => Add(mesh, material, Matrix4x4.Identity);

    public void Add(MeshData mesh, Material material, in Matrix4x4 world) => Add(mesh, material, world, Color.White);
}
