using System.IO;
using System.Text.RegularExpressions;
using System.Threading;

namespace Driftrow.Engine.Storage;

/// <summary>
/// Writes a file atomically: the content goes to a temporary file in the same folder, which replaces the target on <see cref="Commit"/>.
/// </summary>
public sealed partial class SafeFile : IDisposable
{
    /// <summary>The name suffix of this process's temporary files.</summary>
    private static readonly string ownSuffix = $".{Guid.NewGuid():N}.part";

    private static int created;

    private readonly string path;
    private readonly string temporaryPath;

    public SafeFile(string path)
    {
        this.path = Path.GetFullPath(path);
        temporaryPath = $"{this.path}.{Interlocked.Increment(ref created)}{ownSuffix}";
        Directory.CreateDirectory(Path.GetDirectoryName(this.path)!);
        Content = new FileStream(temporaryPath, FileMode.CreateNew, FileAccess.Write);
    }

    public FileStream Content { get; }

    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        using var file = new SafeFile(path);
        file.Content.Write(content);
        file.Commit();
    }

    /// <summary>Writes a non-essential file; a failure is only logged as a warning.</summary>
    public static void WriteIfPossible(string path, ReadOnlySpan<byte> content)
    {
        try
        {
            Write(path, content);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"{Path.GetFileName(path)} could not be written: {error.Message}");
        }
    }

    /// <summary>Whether a path is a temporary file of another process, as left behind when that process is killed.</summary>
    public static bool IsLeftover(string path) =>
        TemporaryNamePattern().IsMatch(path) && !path.EndsWith(ownSuffix, StringComparison.Ordinal);

    public void Commit()
    {
        Content.Flush(flushToDisk: true);
        Content.Dispose();
        File.Move(temporaryPath, path, overwrite: true);
    }

    public void Dispose()
    {
        try
        {
            Content.Dispose();
        }
        finally
        {
            File.Delete(temporaryPath);
        }
    }

    [GeneratedRegex(@"\.[0-9a-f]{32}\.part$")]
    private static partial Regex TemporaryNamePattern();
}
