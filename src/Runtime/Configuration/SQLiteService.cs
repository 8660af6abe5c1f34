using Microsoft.Data.Sqlite;

namespace Runtime;

/// <summary>Reads and writes the tables of one database as records. The game only reads; the tables are written where content is made.</summary>
public sealed class SQLiteService(SqliteConnection connection)
{
    public SqliteConnection Connection => connection;
    public bool IsClose => connection.State != System.Data.ConnectionState.Open;
    public string DBPath => connection.DataSource;

    /// <summary>The one query builder of this service: finish a query before the next one begins.</summary>
    public TableQueryCustom TableRuntime { get; } = new(connection);

    /// <summary>Whether it has tables and all of them can be read.</summary>
    public bool IsIntact()
    {
        using var command = connection.CreateCommand();
        command.CommandText = "select count(*) > 0 and (select quick_check from pragma_quick_check) = 'ok' from sqlite_master";
        return command.ExecuteScalar() is 1L;
    }

    /// <summary>Makes the record's table anew and empty.</summary>
    public void CreateTable<T>()
    {
        var table = RecordTable.Of(typeof(T));
        Run($"drop table if exists {table.Name}");
        Run($"create table {table.Name} ({string.Join(", ", table.Columns.Select(column => $"{column.Name} {column.SqlType}"))})");
    }

    public void Insert<T>(T row) where T : notnull => InsertAll([row]);

    /// <summary>Adds all rows in their order, or none.</summary>
    public void InsertAll<T>(IEnumerable<T> rows) where T : notnull
    {
        var table = RecordTable.Of(typeof(T));
        using var transaction = connection.BeginTransaction();
        using var command = connection.CreateCommand();
        command.Transaction = transaction;
        command.CommandText = $"insert into {table.Name} values ({string.Join(", ", table.Columns.Select(column => "$" + column.Name))})";
        foreach (var row in rows)
        {
            command.Parameters.Clear();
            foreach (var column in table.Columns)
                command.Parameters.AddWithValue("$" + column.Name, column.Store(row));
            command.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    void Run(string text)
    {
        using var command = connection.CreateCommand();
        command.CommandText = text;
        command.ExecuteNonQuery();
    }
}
