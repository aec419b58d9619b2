/*
 * Looks names up in two separate maps: objects registered at run time, and paths in the assets
 * folder. The first file lookup scans the folder and the map is then kept, so files added later
 * aren't found. The caller decides which map goes first.
 */
using System.Collections.Concurrent;
using System.IO;

namespace Driftrow.Engine.Resources;

/// <summary>The resources of one host: the registered ones, and the files of the assets folder by name.</summary>
internal sealed class ResourceIndex
{
    private readonly ConcurrentDictionary<string, object> registered = new(StringComparer.Ordinal);
    private readonly Lazy<Dictionary<string, string>> files = new(ListFiles);

    public void Register(string name, object content) => registered[name] = content;

    public object? Find(string name) => registered.GetValueOrDefault(name);

    public string? FileOf(string name) => files.Value.GetValueOrDefault(name);

    public byte[]? ReadFile(string name) => FileOf(name) is { } path ? File.ReadAllBytes(path) : null;

    private static Dictionary<string, string> ListFiles()
    {
        var folder = Host.Current.Platform.Folders.Assets;
        var found = new Dictionary<string, string>(StringComparer.Ordinal);
        if (!Directory.Exists(folder))
            return found;
        foreach (var path in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var name = Path.GetRelativePath(folder, Path.ChangeExtension(path, null)).Replace('\\', '/');
            // Sorted paths make the winner of a shared name predictable: a/b.json and a/b.png both
            // become a/b, and a/b.json stays.
            found.TryAdd(name, path);
        }

        return found;
    }
}
