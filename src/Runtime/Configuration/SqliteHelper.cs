namespace Runtime;

/// <summary>Where code finds the service of the open configuration database.</summary>
public static class SqliteHelper
{
    /// <summary>Null, with an error in the log, before the database was ever opened.</summary>
    public static SQLiteService? DB
    {
        get
        {
            if (DataSqlite.Service == null)
                Log.Error("The configuration database isn't open.");
            return DataSqlite.Service;
        }
    }

    /// <inheritdoc cref="TableQueryCustom.EnableSqlCahce"/>
    public static void SetSqlCacheTrigger(int runs, float seconds) => DB?.TableRuntime.EnableSqlCahce(runs, seconds);
}
