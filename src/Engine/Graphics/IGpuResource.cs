namespace Driftrow.Engine.Graphics;

/// <summary>Plain data that a display keeps a copy of. The copy is freed some time after the data is dropped.</summary>
public interface IGpuResource
{
    /// <summary>The display's own copy; nobody else reads it.</summary>
    object? OnDisplay { get; set; }
}
