using System.IO;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Driftrow.Engine.Storage;

/// <summary>
/// The SQLite table of names and values. A checksum over all rows detects damage that SQLite's own integrity check misses.
/// </summary>
internal sealed class PreferenceTable : IDisposable
{
    private readonly SqliteConnection connection;
    private readonly Dictionary<string, long> rowHashes = new(StringComparer.Ordinal);
    private readonly bool isReadOnly;
    private long checksum;

    /// <exception cref="SqliteException">The file is damaged, locked or inaccessible.</exception>
    public PreferenceTable(string path, bool isReadOnly = false)
    {
        this.isReadOnly = isReadOnly;
        connection = new SqliteConnection(
            new SqliteConnectionStringBuilder
            {
                DataSource = isReadOnly ? ReadOnlyUri(path) : path,
                Pooling = false,
                DefaultTimeout = 1,
            }.ToString()
        );
        try
        {
            connection.Open();
            Run("PRAGMA locking_mode = EXCLUSIVE");
            if (isReadOnly)
                return;
            // Write-ahead logging needs one disk sync per write, where a rollback journal needs four.
            Run("PRAGMA journal_mode = WAL");
            Run("PRAGMA synchronous = FULL");
        }
        catch (SqliteException)
        {
            connection.Dispose();
            throw;
        }
    }

    public void Create() =>
        Run(
            """
            BEGIN EXCLUSIVE;
            CREATE TABLE preferences (name TEXT PRIMARY KEY, value) WITHOUT ROWID;
            CREATE TABLE checksum (id INTEGER PRIMARY KEY, value INTEGER);
            INSERT INTO checksum VALUES (0, 0);
            COMMIT;
            """
        );

    /// <summary>Reads all values and, unless read-only, keeps the file locked from now on.</summary>
    /// <exception cref="SqliteException">The file is damaged.</exception>
    public Dictionary<string, object> Load()
    {
        if (!isReadOnly)
            Run("BEGIN EXCLUSIVE; COMMIT;");
        rowHashes.Clear();
        var values = new Dictionary<string, object>(StringComparer.Ordinal);
        using (var select = Command("SELECT name, value FROM preferences"))
        using (var rows = select.ExecuteReader())
        {
            while (rows.Read())
                values[rows.GetString(0)] = FromColumn(rows.GetValue(1));
        }

        checksum = 0;
        foreach (var (name, value) in values)
            checksum += rowHashes[name] = HashOf(name, value);
        return values;
    }

    /// <summary>Whether the loaded values match the stored checksum and the file passes SQLite's integrity check.</summary>
    public bool IsIntact() => Read("SELECT value FROM checksum") is long stored && stored == checksum && Read("PRAGMA quick_check") is "ok";

    public void Write(PreferenceChanges changes)
    {
        using var transaction = connection.BeginTransaction();
        var (newRowHashes, newChecksum) = ComputeChecksums(changes);
        if (changes.ClearsStore)
            Run("DELETE FROM preferences", transaction);
        using var put = Command("REPLACE INTO preferences VALUES ($name, $value)", transaction);
        using var delete = Command("DELETE FROM preferences WHERE name = $name", transaction);
        foreach (var (name, value) in changes.Values)
        {
            var command = value == null ? delete : put;
            command.Parameters.Clear();
            command.Parameters.AddWithValue("$name", name);
            if (value != null)
                command.Parameters.AddWithValue("$value", ToColumn(value));
            command.ExecuteNonQuery();
        }

        Run($"UPDATE checksum SET value = {newChecksum}", transaction);
        transaction.Commit();
        if (changes.ClearsStore)
            rowHashes.Clear();
        foreach (var (name, rowHash) in newRowHashes)
            rowHashes[name] = rowHash;
        checksum = newChecksum;
    }

    public void Dispose() => connection.Dispose();

    /// <summary>
    /// A URI that opens the file without locking or creating anything. A write-ahead log left by a killed run is read too.
    /// </summary>
    private static string ReadOnlyUri(string path) =>
        new Uri(path).AbsoluteUri
        + (File.Exists(path + "-wal") ? $"?mode=ro&vfs={(OperatingSystem.IsWindows() ? "win32" : "unix")}-none" : "?immutable=1");

    private (Dictionary<string, long> Rows, long Sum) ComputeChecksums(PreferenceChanges changes)
    {
        var newChecksum = changes.ClearsStore ? 0 : checksum;
        var rows = new Dictionary<string, long>(StringComparer.Ordinal);
        foreach (var (name, value) in changes.Values)
        {
            rows[name] = value == null ? 0 : HashOf(name, value);
            newChecksum += rows[name] - (changes.ClearsStore ? 0 : rowHashes.GetValueOrDefault(name));
        }

        return (rows, newChecksum);
    }

    /// <summary>Converts a value for SQLite, which can't store NaN; NULL is stored instead.</summary>
    private static object ToColumn(object value) =>
        value is float number
            ? float.IsNaN(number)
                ? DBNull.Value
                : (double)number
            : value;

    private static object FromColumn(object value) =>
        value switch
        {
            DBNull => float.NaN,
            long number => (int)number,
            double number => (float)number,
            _ => value,
        };

    /// <summary>A hash that is the same in every run (FNV-1a).</summary>
    private static long HashOf(string name, object value)
    {
        var text = value switch
        {
            int number => $"i{number}",
            float number => $"f{BitConverter.SingleToInt32Bits(float.IsNaN(number) ? float.NaN : number)}",
            _ => $"t{value}",
        };
        var hash = 14695981039346656037UL;
        foreach (var part in Encoding.UTF8.GetBytes($"{name}\n{text}"))
            hash = (hash ^ part) * 1099511628211UL;
        return (long)hash;
    }

    private void Run(string sql, SqliteTransaction? transaction = null)
    {
        using var command = Command(sql, transaction);
        command.ExecuteNonQuery();
    }

    private object? Read(string sql)
    {
        using var command = Command(sql);
        return command.ExecuteScalar();
    }

    /// <summary>
    /// Creates a command, which the caller must dispose: otherwise it keeps the file and its write-ahead log open after closing.
    /// </summary>
    private SqliteCommand Command(string sql, SqliteTransaction? transaction = null)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        command.Transaction = transaction;
        return command;
    }
}
