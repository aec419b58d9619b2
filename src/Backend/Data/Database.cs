using Microsoft.Data.Sqlite;

namespace Driftrow.Backend.Data;

/// <summary>
/// A SQLite database that one thread uses at a time. Statements are interpolated strings whose values become parameters:
/// <c>Execute($"DELETE FROM players WHERE id = {id}")</c>. A file that is corrupt when opened is renamed and replaced by a new one.
/// </summary>
public sealed class Database : IDisposable
{
    private const int Corrupt = 11;
    private const int NotADatabase = 26;

    private readonly Func<string> path;
    private readonly string schema;
    private readonly Action<Exception, string> logError;
    private readonly Lock connectionLock = new();
    private SqliteConnection? connection;
    private SqliteTransaction? transaction;
    private bool isDisposed;

    internal Database(Func<string> path, string schema, Action<Exception, string> logError)
    {
        this.path = path;
        this.schema = schema;
        this.logError = logError;
    }

    /// <returns>The number of changed rows.</returns>
    public int Execute(FormattableString sql)
    {
        lock (connectionLock)
        {
            using var command = CreateCommand(sql);
            return command.ExecuteNonQuery();
        }
    }

    public List<T> Query<T>(FormattableString sql, Func<SqliteDataReader, T> readRow)
    {
        lock (connectionLock)
        {
            using var command = CreateCommand(sql);
            using var reader = command.ExecuteReader();
            var rows = new List<T>();
            while (reader.Read())
                rows.Add(readRow(reader));
            return rows;
        }
    }

    /// <summary>Runs work as one transaction, which is rolled back if the work throws. A nested call joins the outer one.</summary>
    public T InTransaction<T>(Func<T> work)
    {
        lock (connectionLock)
        {
            if (transaction != null)
                return work();
            using var own = transaction = Connect().BeginTransaction();
            try
            {
                var result = work();
                own.Commit();
                return result;
            }
            finally
            {
                transaction = null;
            }
        }
    }

    public void Dispose()
    {
        lock (connectionLock)
        {
            isDisposed = true;
            connection?.Dispose();
        }
    }

    private SqliteCommand CreateCommand(FormattableString sql)
    {
        var command = Connect().CreateCommand();
        var names = sql.GetArguments().Select((value, i) => command.Parameters.AddWithValue($"$p{i}", value ?? DBNull.Value).ParameterName);
        command.CommandText = string.Format(null, sql.Format, [.. names]);
        return command;
    }

    private SqliteConnection Connect()
    {
        ObjectDisposedException.ThrowIf(isDisposed, this);
        if (connection != null)
            return connection;
        var file = path();
        try
        {
            return connection = Open(file);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Corrupt or NotADatabase)
        {
            RenameCorruptFiles(file);
            var name = Path.GetFileName(file);
            var notice = $"{name} was damaged. It is kept as {name}.damaged, and a new one is in use.";
            logError(new InvalidDataException(notice, error), "storage");
            return connection = Open(file);
        }
    }

    private SqliteConnection Open(string file)
    {
        var opened = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            opened.Open();
            using var command = opened.CreateCommand();
            command.CommandText = "PRAGMA integrity_check(1)";
            if (command.ExecuteScalar() is string finding and not "ok")
                throw new SqliteException(finding, Corrupt);
            command.CommandText = $"PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON; {schema}";
            command.ExecuteNonQuery();
            return opened;
        }
        catch (SqliteException)
        {
            opened.Dispose();
            throw;
        }
    }

    /// <summary>
    /// Renames a corrupt database together with its journal files, which SQLite would otherwise replay into the new database.
    /// </summary>
    private static void RenameCorruptFiles(string file)
    {
        foreach (var suffix in (string[])["-wal", "-shm", "-journal", ""])
        {
            if (File.Exists(file + suffix))
                File.Move(file + suffix, $"{file}.damaged{suffix}", overwrite: true);
        }
    }
}
