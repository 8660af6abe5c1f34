using Microsoft.Data.Sqlite;

namespace Runtime;

/// <summary>The open configuration database. It is only read, and closed while the application is paused.</summary>
public static class DataSqlite
{
    /// <summary>Null while it is closed.</summary>
    public static SqliteConnection? DB => Service is { IsClose: false } service ? service.Connection : null;

    /// <summary>That of the last opening, so it may be closed; null before the first.</summary>
    internal static SQLiteService? Service => App.Current.State<Slot>().Service;

    public static void Init(string path)
    {
        if (DB != null)
            return;
        var settings = new SqliteConnectionStringBuilder { DataSource = path, Mode = SqliteOpenMode.ReadOnly, Pooling = false };
        var connection = new SqliteConnection(settings.ToString());
        connection.Open();
        App.Current.State<Slot>().Service = new(connection);
    }

    public static void Close() => Service?.Connection.Close();

    sealed class Slot : IDisposable
    {
        public SQLiteService? Service { get; set; }

        public void Dispose() => Service?.Connection.Dispose();
    }
}
