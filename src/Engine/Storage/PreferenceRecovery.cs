using System.IO;
using Microsoft.Data.Sqlite;

namespace Driftrow.Engine.Storage;

/// <summary>Replaces a corrupt or missing preferences file by its safety copy. A file that merely can't be written is left alone.</summary>
internal static class PreferenceRecovery
{
    private const int MissingTable = 1;
    private const int Busy = 5;
    private const int Locked = 6;
    private const int Corrupt = 11;
    private const int NotADatabase = 26;

    /// <exception cref="PreferencesInUseException">Another instance of the app is running.</exception>
    /// <exception cref="Exception">The file or its folder can't be written; see <see cref="IsStorageFailure"/>.</exception>
    public static PreferenceProblem Prepare(string path, string copy)
    {
        var isFirstStart = !File.Exists(path) && !File.Exists(copy);
        if (!isFirstStart && ReadIfIntact(path) != null)
        {
            KeepSafetyCopy(path, copy);
            return PreferenceProblem.None;
        }

        RenameDamaged(path);
        if (ReadIfIntact(copy, isReadOnly: true) != null)
        {
            Copy(copy, path);
            EngineLog.Error("The preferences were damaged. Those of the last good start are in use.");
            return PreferenceProblem.RestoredFromCopy;
        }

        CreateEmpty(path);
        if (isFirstStart)
            return PreferenceProblem.None;
        EngineLog.Error("The preferences were damaged, and there is no intact copy.");
        return PreferenceProblem.Lost;
    }

    public static bool IsStorageFailure(Exception error) =>
        error is (SqliteException or IOException or UnauthorizedAccessException) and not PreferencesInUseException;

    /// <summary>The values of a file; null when it is missing or corrupt.</summary>
    /// <exception cref="PreferencesInUseException">Another instance of the app is running.</exception>
    /// <exception cref="SqliteException">The file can't be opened in this way.</exception>
    public static Dictionary<string, object>? ReadIfIntact(string path, bool isReadOnly = false)
    {
        // Opening a missing file would create an empty one.
        if (!File.Exists(path))
            return null;
        try
        {
            using var table = new PreferenceTable(path, isReadOnly);
            var values = table.Load();
            return table.IsIntact() ? values : null;
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Busy or Locked)
        {
            throw new PreferencesInUseException(path);
        }
        catch (Exception error)
            when (error is InvalidCastException or SqliteException { SqliteErrorCode: MissingTable or Corrupt or NotADatabase })
        {
            return null;
        }
    }

    private static void KeepSafetyCopy(string path, string copy)
    {
        try
        {
            Copy(path, copy);
        }
        catch (Exception error) when (IsStorageFailure(error))
        {
            EngineLog.Warning($"No safety copy of the preferences was made: {error.Message}");
        }
    }

    /// <summary>Creates the file under a temporary name first, so that a killed process leaves no incomplete file.</summary>
    private static void CreateEmpty(string path)
    {
        var temporaryPath = path + ".new";
        File.Delete(temporaryPath);
        using (var table = new PreferenceTable(temporaryPath))
            table.Create();
        File.Move(temporaryPath, path);
    }

    private static void Copy(string from, string to)
    {
        using var source = File.OpenRead(from);
        using var target = new SafeFile(to);
        source.CopyTo(target.Content);
        target.Commit();
    }

    /// <summary>Renames a damaged file for later inspection. Its journal moves too, or SQLite would replay it into the new file.</summary>
    private static void RenameDamaged(string path)
    {
        foreach (var suffix in new[] { "", "-journal", "-wal", "-shm" })
        {
            if (File.Exists(path + suffix))
                File.Move(path + suffix, $"{path}.damaged{suffix}", overwrite: true);
        }
    }
}
