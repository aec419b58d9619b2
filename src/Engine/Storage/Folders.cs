using System.IO;

namespace Driftrow.Engine.Storage;

/// <summary>
/// The app's folders, each created on first use. Preferences and logs are outside the persistent data folder, so that clearing it does not
/// affect them.
/// </summary>
public sealed class Folders
{
    private readonly Lazy<string> root;

    /// <param name="root">The folder that holds all the others; nothing is written outside it.</param>
    /// <param name="assets">The read-only files that come with the app.</param>
    public Folders(string root, string? assets = null)
        : this(new Lazy<string>(Path.GetFullPath(root)), assets) { }

    private Folders(Lazy<string> root, string? assets)
    {
        this.root = root;
        Assets = Path.GetFullPath(assets ?? Path.Combine(AppContext.BaseDirectory, "assets"));
    }

    /// <summary>Read-only files that come with the app; resources are found here by name.</summary>
    public string Assets { get; }

    /// <summary>Read-only files that are opened by path.</summary>
    public string StreamingAssets => Path.Combine(Assets, "streaming");

    /// <summary>Files that survive updates.</summary>
    public string PersistentData => EnsureSubfolder("data");

    /// <summary>Files that may vanish between two runs.</summary>
    public string Cache => EnsureSubfolder("cache");

    public string UserData => EnsureSubfolder("user");

    /// <summary>The local backend's data folder. The backend creates it when needed.</summary>
    public string Backend => Path.Combine(root.Value, "backend");

    public string Logs => EnsureSubfolder("logs");

    /// <summary>The folders in the user's data directory. They hold the login, so only the current user may access them.</summary>
    public static Folders OfPlayer(string product)
    {
        var root = PrivateFolder.PathInUserData(product);
        try
        {
            PrivateFolder.Create(root);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Ignored: the game also runs from a read-only folder, and on a file system without permissions.
        }

        return new Folders(root);
    }

    /// <summary>New folders for tests and tools, removed by a later process. Nothing is written to disk until one is used.</summary>
    public static Folders Temporary() => new(new Lazy<string>(TemporaryFolder.Next), assets: null);

    /// <summary>Whether a path is inside the assets, persistent data or cache folder.</summary>
    public bool IsContentPath(string path) => IsInside(Assets, path) || IsInside(PersistentData, path) || IsInside(Cache, path);

    private static bool IsInside(string folder, string path) =>
        Path.GetFullPath(path)
            .StartsWith(Path.TrimEndingDirectorySeparator(folder) + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    private string EnsureSubfolder(string name)
    {
        var path = Path.Combine(root.Value, name);
        try
        {
            Directory.CreateDirectory(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Ignored: the code that writes there will fail too, and can decide whether that is fatal.
        }

        return path;
    }
}
