using System.IO;

namespace Driftrow.Engine.Storage;

/// <summary>
/// A file that is written whole or not at all: the content goes into a file beside it, which takes its place once
/// <see cref="Commit"/> is called.
/// </summary>
public sealed class SafeFile : IDisposable
{
    private readonly string path;
    private readonly string beside;

    public SafeFile(string path)
    {
        this.path = Path.GetFullPath(path);
        beside = $"{this.path}.{Guid.NewGuid():N}.part";
        Directory.CreateDirectory(Path.GetDirectoryName(this.path)!);
        Content = new FileStream(beside, FileMode.CreateNew, FileAccess.Write);
    }

    public FileStream Content { get; }

    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        using var file = new SafeFile(path);
        file.Content.Write(content);
        file.Commit();
    }

    public void Commit()
    {
        Content.Flush(flushToDisk: true);
        Content.Dispose();
        File.Move(beside, path, overwrite: true);
    }

    public void Dispose()
    {
        Content.Dispose();
        File.Delete(beside);
    }
}
