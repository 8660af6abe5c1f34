namespace Runtime;

/// <summary>Hands out the tables of the configuration. Each is read at its first use.</summary>
public static class ConfigPool
{
    /// <summary>Whether the database is there to read from. Without it a table can't be had.</summary>
    public static bool IsReady => DataSqlite.Service != null;

    public static T Get<T>() where T : class, IConfig, new()
    {
        var tables = App.Current.State<Tables>().Loaded;
        if (tables.TryGetValue(typeof(T), out var known))
            return (T)known;
        var table = new T();
        table.Load();
        tables[typeof(T)] = table;
        return table;
    }

    /// <summary>Lets every table be read again, after new content came.</summary>
    public static void ClearCache() => App.Current.State<Tables>().Loaded.Clear();

    sealed class Tables
    {
        public Dictionary<Type, IConfig> Loaded { get; } = [];
    }
}
