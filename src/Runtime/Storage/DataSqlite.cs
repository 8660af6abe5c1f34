using Microsoft.Data.Sqlite;

namespace Runtime;

/// <summary>The open configuration database. It is only read, and closed while the application is paused.</summary>
public static class DataSqlite
{
    /// <summary>Null while it is closed.</summary>
    public static SqliteConnection? DB => App.Current.State<Slot>().Connection;

    public static void Init(string path)
    {
        if (DB != null)
            return;
        var settings = new SqliteConnectionStringBuilder { DataSource = path, Mode = SqliteOpenMode.ReadOnly, Pooling = false };
        var connection = new SqliteConnection(settings.ToString());
        connection.Open();
        App.Current.State<Slot>().Connection = connection;
    }

    public static void Close() => App.Current.State<Slot>().Dispose();

    sealed class Slot : IDisposable
    {
        public SqliteConnection? Connection { get; set; }

        public void Dispose()
        {
            Connection?.Dispose();
            Connection = null;
        }
    }
}
