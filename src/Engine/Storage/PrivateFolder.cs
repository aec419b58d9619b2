using System.IO;

namespace Driftrow.Engine.Storage;

/// <summary>Creates folders that only the current user can access.</summary>
internal static class PrivateFolder
{
    private const UnixFileMode OwnerAccess = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    public static string PathInUserData(string name) =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
            name
        );

    /// <summary>
    /// Creates the folder, or restricts an existing one to its owner. On Windows the user's data folder is private already.
    /// </summary>
    public static void Create(string path)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(path);
        else
            Directory.CreateDirectory(path, OwnerAccess).UnixFileMode &= OwnerAccess;
    }
}
