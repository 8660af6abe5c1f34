namespace Runtime;

/// <summary>A table of the configuration database. Its rows never change, so everybody may hold on to them.</summary>
public abstract class ConfigTable<TRow> : IConfig where TRow : class
{
    /// <summary>All rows, in the order in which they were authored.</summary>
    public IReadOnlyList<TRow> Datas { get; private set; } = [];

    void IConfig.Load() => Datas = Query.FromAll<TRow>();

    /// <summary>The first row with this id, or null.</summary>
    protected static TRow? Find(int id) => Query.Where("id = {0}", id).From<TRow>();

    static TableQueryCustom Query =>
        (SqliteHelper.DB ?? throw new InvalidOperationException("The configuration is read before its database is open.")).TableRuntime;
}
