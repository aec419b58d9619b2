using System.IO;
using Microsoft.Data.Sqlite;

namespace Driftrow.Engine.Storage;

/// <summary>Sees to it that a sound file stands at the preferences' place, whatever happened to the last one.</summary>
internal static class PreferenceRecovery
{
    private const int Busy = 5;
    private const int Locked = 6;

    public static PreferenceProblem Prepare(string path, string copy)
    {
        var isFirstStart = !File.Exists(path) && !File.Exists(copy);
        if (!isFirstStart && IsIntact(path))
        {
            KeepCopy(path, copy);
            return PreferenceProblem.None;
        }

        SetAside(path);
        if (File.Exists(copy) && IsIntact(copy))
        {
            KeepCopy(copy, path);
            EngineLog.Error("The preferences were damaged. Those of the last good start are in use.");
            return PreferenceProblem.RestoredFromCopy;
        }

        CreateEmpty(path);
        if (isFirstStart) return PreferenceProblem.None;
        EngineLog.Error("The preferences were damaged, and there is no sound copy.");
        return PreferenceProblem.Lost;
    }

    /// <exception cref="PreferencesInUseException">Another copy of the app is running.</exception>
    public static bool IsIntact(string path)
    {
        // Opening would make an empty file where there is none.
        if (!File.Exists(path)) return false;
        try
        {
            using var table = new PreferenceTable(path);
            table.Load();
            return table.IsIntact();
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Busy or Locked)
        {
            throw new PreferencesInUseException(path);
        }
        catch (Exception error) when (error is SqliteException or InvalidCastException)
        {
            return false;
        }
    }

    /// <summary>Makes the file under another name, so that a kill leaves none that is half made.</summary>
    private static void CreateEmpty(string path)
    {
        var beside = path + ".new";
        File.Delete(beside);
        using (var table = new PreferenceTable(beside)) table.Create();
        File.Move(beside, path);
    }

    private static void KeepCopy(string from, string to)
    {
        using var source = File.OpenRead(from);
        using var target = new SafeFile(to);
        source.CopyTo(target.Content);
        target.Commit();
    }

    /// <summary>Keeps the damaged file for whoever looks into it. Its journal must go too, or it would be played into the next file.</summary>
    private static void SetAside(string path)
    {
        foreach (var ending in new[] { "", "-journal", "-wal", "-shm" })
        {
            if (File.Exists(path + ending)) File.Move(path + ending, $"{path}.damaged{ending}", overwrite: true);
        }
    }
}
