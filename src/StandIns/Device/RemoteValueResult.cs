namespace Driftrow.StandIns.Device;

/// <summary>The result of a remote-values fetch, or a pushed update.</summary>
public sealed class RemoteValueResult(bool fetched, KeyValuePair<string, string>[] changed, string[] removed)
{
    public bool Fetched { get; } = fetched;

    public NativeList GetChangedEntries() => new([.. changed]);

    public NativeList GetRemovedEntries() => new([.. removed]);
}
