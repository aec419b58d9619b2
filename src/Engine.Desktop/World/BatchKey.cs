using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.World;

/// <summary>What must be equal for two meshes to be drawn together.</summary>
/// <param name="Material">Set only where a shader reads the material's named values.</param>
internal readonly record struct BatchKey(MeshData Mesh, int Submesh, Texture? Texture, bool IsUnlit, Material? Material = null);
