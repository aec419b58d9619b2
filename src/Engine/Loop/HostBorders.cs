namespace Driftrow.Engine;

/// <summary>What a host meets of the world outside. The defaults make a headless host.</summary>
public sealed class HostBorders
{
    public ITimeSource Time { get; init; } = new SystemTime();

    public IPicture Picture { get; init; } = new NullPicture();

    public IWindow Window { get; init; } = new NullWindow();
}
