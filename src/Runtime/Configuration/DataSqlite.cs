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

    /// <summary>Opens the first of these files that is a whole database.</summary>
    public static void InitFirstIntact(IEnumerable<string> paths)
    {
        foreach (var path in paths.TakeWhile(static _ => DB == null))
        {
            try
            {
                Init(path);
                if (!Service!.IsIntact())
                    throw new InvalidDataException("its tables are damaged or missing");
            }
            catch (Exception exception) when (exception is SqliteException or InvalidDataException)
            {
                Close();
                Log.Error($"The configuration database {path} can't be read: {exception.Message}");
            }
        }
    }

    public static void Close() => Service?.Connection.Close();

    sealed class Slot : IDisposable
    {
        public SQLiteService? Service { get; set; }

        public void Dispose() => Service?.Connection.Dispose();
    }
}
