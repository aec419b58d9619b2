using System.IO;
using System.Threading;
using Microsoft.Data.Sqlite;

namespace Driftrow.Engine.Storage;

/// <summary>
/// Preferences in one SQLite file. A dedicated thread writes the pending changes in one transaction, at most a few times a second. Each
/// successful start makes a backup copy; a damaged file is renamed and the backup used instead.
/// </summary>
public sealed class PreferenceFile(string folder) : IPreferenceStore
{
    /// <summary>The minimum interval between writes. A killed process loses at most this interval plus one write.</summary>
    private const int MillisecondsBetweenWrites = 300;

    private static readonly TimeSpan flushTimeout = TimeSpan.FromSeconds(5);

    /// <summary>Generous, since waiting for a stalled disk at quit does not hold up play.</summary>
    private static readonly TimeSpan closeTimeout = TimeSpan.FromMinutes(1);

    private readonly object syncRoot = new();
    private PreferenceChanges pending = new();
    private PreferenceTable? table;
    private Thread? writer;
    private bool isFlushRequested;
    private bool isClosing;
    private bool isWriting;
    private long lastWrite;

    public string Path { get; } = System.IO.Path.Combine(folder, "preferences.db");

    public string BackupPath => Path + ".last-good";

    public PreferenceProblem Problem { get; private set; }

    /// <exception cref="PreferencesInUseException">Another instance of the app is running.</exception>
    /// <exception cref="IOException">The file exists but can't be read.</exception>
    public Dictionary<string, object> Open()
    {
        try
        {
            return OpenForWriting();
        }
        catch (Exception error) when (PreferenceRecovery.IsStorageFailure(error))
        {
            table?.Dispose();
            table = null;
            var values = ReadWithoutWriting();
            Problem = PreferenceProblem.CannotWrite;
            EngineLog.Error($"Preferences can't be written: {error.Message}");
            return values;
        }
    }

    public void Add(PreferenceChanges changes)
    {
        lock (syncRoot)
        {
            pending.Merge(changes);
            Monitor.PulseAll(syncRoot);
        }
    }

    public void Flush()
    {
        lock (syncRoot)
        {
            isFlushRequested = true;
            Monitor.PulseAll(syncRoot);
            while ((isWriting || !pending.IsEmpty) && Problem != PreferenceProblem.CannotWrite)
            {
                if (!Monitor.Wait(syncRoot, flushTimeout))
                    break;
            }

            isFlushRequested = false;
        }
    }

    public void Close()
    {
        lock (syncRoot)
        {
            isClosing = true;
            Monitor.PulseAll(syncRoot);
        }

        // If the writer is still busy, the file stays open until the process ends.
        if (writer?.Join(closeTimeout) == false)
            return;
        table?.Dispose();
        table = null;
    }

    private Dictionary<string, object> OpenForWriting()
    {
        Directory.CreateDirectory(folder);
        Problem = PreferenceRecovery.Prepare(Path, BackupPath);
        table = new PreferenceTable(Path);
        var values = table.Load();
        isClosing = false;
        writer = new Thread(WriteUntilClosed) { Name = "Preferences", IsBackground = true };
        writer.Start();
        return values;
    }

    private Dictionary<string, object> ReadWithoutWriting()
    {
        try
        {
            return PreferenceRecovery.ReadIfIntact(Path, isReadOnly: true)
                ?? PreferenceRecovery.ReadIfIntact(BackupPath, isReadOnly: true)
                ?? [];
        }
        catch (SqliteException error)
        {
            throw new IOException($"{Path} can't be read: {error.Message}", error);
        }
    }

    private void WriteUntilClosed()
    {
        while (TakePending() is { } changes)
        {
            try
            {
                table!.Write(changes);
                EndWrite(null, changes);
            }
            catch (SqliteException error)
            {
                EndWrite(error, changes);
            }
        }
    }

    /// <summary>Waits for changes, and for the time of the next write.</summary>
    private PreferenceChanges? TakePending()
    {
        lock (syncRoot)
        {
            while (pending.IsEmpty && !isClosing)
                Monitor.Wait(syncRoot);
            while (!isFlushRequested && !isClosing && lastWrite + MillisecondsBetweenWrites - Environment.TickCount64 is > 0 and var left)
            {
                Monitor.Wait(syncRoot, (int)left);
            }

            if (pending.IsEmpty)
                return null;
            var taken = pending;
            pending = new PreferenceChanges();
            isWriting = true;
            lastWrite = Environment.TickCount64;
            return taken;
        }
    }

    private void EndWrite(SqliteException? error, PreferenceChanges changes)
    {
        lock (syncRoot)
        {
            isWriting = false;
            if (error != null)
            {
                // Keep the failed changes for a retry; newer ones override them.
                changes.Merge(pending);
                pending = isClosing ? new PreferenceChanges() : changes;
                if (Problem != PreferenceProblem.CannotWrite)
                    EngineLog.Error($"Preferences can't be written: {error.Message}");
                Problem = PreferenceProblem.CannotWrite;
            }
            else if (Problem == PreferenceProblem.CannotWrite)
            {
                Problem = PreferenceProblem.None;
            }

            Monitor.PulseAll(syncRoot);
        }
    }
}
