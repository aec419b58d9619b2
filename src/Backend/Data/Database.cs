using Microsoft.Data.Sqlite;

namespace Driftrow.Backend.Data;

/// <summary>
/// A SQLite file that one thread uses at a time. Statements are interpolated strings whose values become parameters:
/// <c>Execute($"DELETE FROM players WHERE id = {id}")</c>.
/// </summary>
public sealed class Database : IDisposable
{
    private readonly Func<string> path;
    private readonly string schema;
    private readonly Lock guard = new();
    private SqliteConnection? connection;
    private SqliteTransaction? transaction;
    private bool isDisposed;

    internal Database(Func<string> path, string schema) => (this.path, this.schema) = (path, schema);

    /// <returns>The number of changed rows.</returns>
    public int Execute(FormattableString sql)
    {
        lock (guard)
        {
            using var command = CreateCommand(sql);
            return command.ExecuteNonQuery();
        }
    }

    public List<T> Query<T>(FormattableString sql, Func<SqliteDataReader, T> readRow)
    {
        lock (guard)
        {
            using var command = CreateCommand(sql);
            using var reader = command.ExecuteReader();
            var rows = new List<T>();
            while (reader.Read()) rows.Add(readRow(reader));
            return rows;
        }
    }

    /// <summary>Runs work as one transaction, which is rolled back if the work throws. A nested call joins the outer one.</summary>
    public T InTransaction<T>(Func<T> work)
    {
        lock (guard)
        {
            if (transaction != null) return work();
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
        lock (guard)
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
        if (connection != null) return connection;
        var opened = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path(), Pooling = false }.ToString());
        try
        {
            opened.Open();
            using var command = opened.CreateCommand();
            command.CommandText = $"PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON; {schema}";
            command.ExecuteNonQuery();
            return connection = opened;
        }
        catch (SqliteException)
        {
            opened.Dispose();
            throw;
        }
    }
}
