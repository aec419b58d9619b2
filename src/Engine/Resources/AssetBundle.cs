using System.IO;
using System.IO.Compression;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Resources;

/// <summary>
/// A zip archive of named files, read in memory and never unpacked to disk. Only one bundle of a name can be loaded at a
/// time. Main thread only.
/// </summary>
public sealed class AssetBundle
{
    private const long MaxFileBytes = 256 * 1024 * 1024;

    private static readonly PerHost<List<AssetBundle>> loadedBundles = new(() => []);

    private readonly ZipArchive archive;

    private AssetBundle(ZipArchive archive, string name)
    {
        this.archive = archive;
        Name = name;
        FileNames = [.. archive.Entries.Where(entry => entry.Name.Length > 0).Select(entry => entry.FullName)];
    }

    public static IReadOnlyList<AssetBundle> Loaded => loadedBundles.Value;

    /// <summary>The archive's comment, or the name of its file when it has none.</summary>
    public string Name { get; }

    public IReadOnlyList<string> FileNames { get; }

    /// <summary>Reads the file on a worker thread.</summary>
    public static AssetBundleLoading LoadFromFileAsync(string path) => new(path);

    /// <returns>Null when the bytes are not a zip archive, or a bundle of that name is already loaded.</returns>
    public static AssetBundle? LoadFromMemory(byte[] bytes, string fileName) => LoadFromMemory(bytes, fileName, out _);

    internal static AssetBundle? LoadFromMemory(byte[] bytes, string fileName, out bool isDamaged)
    {
        isDamaged = false;
        try
        {
            var archive = new ZipArchive(new MemoryStream(bytes), ZipArchiveMode.Read);
            var bundle = new AssetBundle(archive, archive.Comment.Length > 0 ? archive.Comment : fileName);
            if (Loaded.Any(other => other.Name == bundle.Name))
                return null;
            loadedBundles.Value.Add(bundle);
            return bundle;
        }
        catch (InvalidDataException)
        {
            isDamaged = true;
            return null;
        }
    }

    /// <returns>Null when the file is missing, damaged or too large.</returns>
    public byte[]? ReadBytes(string fileName)
    {
        if (archive.GetEntry(fileName) is not { Length: <= MaxFileBytes } entry)
            return null;
        try
        {
            using var content = entry.Open();
            var bytes = new byte[entry.Length];
            content.ReadExactly(bytes);
            return bytes;
        }
        catch (Exception error) when (error is InvalidDataException or EndOfStreamException)
        {
            return null;
        }
    }

    public Texture? LoadTexture(string fileName) => ReadBytes(fileName) is { } bytes ? Texture.Decode(bytes) : null;

    /// <summary>Frees the archive and its name. What was read from it stays usable.</summary>
    public void Unload()
    {
        loadedBundles.Value.Remove(this);
        archive.Dispose();
    }
}
