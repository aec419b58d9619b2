using System.IO;

namespace Driftrow.Engine.Storage;

/// <summary>
/// Where an app keeps its files. Preferences and the log lie outside the persistent data folder, so that clearing that
/// folder leaves them alone. A folder is made when it is first asked for.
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
    public string PersistentData => Made("data");

    /// <summary>Files that may vanish between two runs.</summary>
    public string Cache => Made("cache");

    public string UserData => Made("user");

    /// <summary>What the local backend stores. It creates the folder when it needs it.</summary>
    public string Backend => Path.Combine(root.Value, "backend");

    public string Logs => Made("logs");

    /// <summary>The player's own folders. They hold the login, so other users of the machine are kept out.</summary>
    public static Folders OfPlayer(string product)
    {
        var root = PrivateFolder.InUserData(product);
        try
        {
            PrivateFolder.Create(root);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The game also plays from a folder that it can't change, and on a file system without permissions.
        }

        return new Folders(root);
    }

    /// <summary>
    /// Fresh folders for tests and tools; a later process removes them. The disk is left alone until one of them is asked for.
    /// </summary>
    public static Folders Temporary() => new(new Lazy<string>(TemporaryFolder.Next), assets: null);

    /// <summary>Whether a path leads to content of the app: what came with it, or what it keeps as files.</summary>
    public bool HoldContent(string path) => LiesIn(Assets, path) || LiesIn(PersistentData, path) || LiesIn(Cache, path);

    private static bool LiesIn(string folder, string path) =>
        Path.GetFullPath(path)
            .StartsWith(Path.TrimEndingDirectorySeparator(folder) + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    private string Made(string name)
    {
        var path = Path.Combine(root.Value, name);
        try
        {
            Directory.CreateDirectory(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Whoever writes there meets the failure too, and knows whether the app can do without the file.
        }

        return path;
    }
}
