using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>A mesh drawn for one step without an object of its own.</summary>
internal readonly record struct OneFrameMesh(MeshData Mesh, Matrix4x4 World, Material Material, int Part, int Layer);
