namespace Driftrow.Engine.Graphics;

/// <summary>Data that the graphics device uploads to the GPU. The GPU copy is freed after the data is garbage-collected.</summary>
public interface IGpuResource
{
    /// <summary>The graphics device's handle to the GPU copy; not for use by other code.</summary>
    object? GpuHandle { get; set; }
}
