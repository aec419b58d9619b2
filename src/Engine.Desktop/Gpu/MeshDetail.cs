namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>The levels of detail in which a mesh is kept on the GPU.</summary>
internal enum MeshDetail
{
    Full,

    /// <summary>Positions only, without details that a soft shadow would not show.</summary>
    Shadow,

    /// <summary>Positions only, as coarse as the texels of the height map.</summary>
    Height,
}
