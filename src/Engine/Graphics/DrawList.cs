using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Takes the meshes of one picture. The display puts equal ones together, so that many cost little more than one.</summary>
public abstract class DrawList
{
    /// <summary>Where the camera stands, for things that turn towards it.</summary>
    public Vector3 Eye { get; protected set; }

    /// <summary>Whether the list is for shadows only.</summary>
    public bool IsShadow { get; protected set; }

    /// <param name="mesh">The mesh.</param>
    /// <param name="material">What it is painted with.</param>
    /// <param name="world">Its pose.</param>
    /// <param name="tint">Multiplies the material's colour.</param>
    /// <param name="part">Which part of a mesh with several materials.</param>
    public abstract void Add(MeshData mesh, Material material, in Matrix4x4 world, Color tint, int part = 0);

    /// <summary>Adds a mesh in world space that was built for this picture alone.</summary>
    public virtual void AddOnce(MeshData mesh, Material material) => Add(mesh, material, Matrix4x4.Identity);

    public void Add(MeshData mesh, Material material, in Matrix4x4 world) => Add(mesh, material, world, Color.White);
}
