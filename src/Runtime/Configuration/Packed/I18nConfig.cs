namespace Runtime;

/// <summary>The packed table of texts, column by column: the keys, then each language.</summary>
public sealed class I18nConfig
{
    readonly Dictionary<string, I18nDefine> _byKey;

    I18nConfig(IReadOnlyList<I18nDefine> datas) => (Datas, _byKey) = (datas, datas.ToDictionary(row => row.Key));

    /// <summary>Told of texts that are missing; the game's log hears it unless others take its place.</summary>
    public Logger TableLogger { get; } = new(new DebuggerTarget());

    /// <summary>In the order of the file.</summary>
    public IReadOnlyList<I18nDefine> Datas { get; }

    /// <summary>Reads the table behind its header. A key that comes twice is an error of the file.</summary>
    public static I18nConfig Deserialize(DataReader reader)
    {
        var count = reader.ReadInt32();
        var keys = Column();
        var columns = I18nDefine.Languages.Select(language => (Language: language, Texts: Column())).ToArray();
        return new([.. keys.Select((key, row) => new I18nDefine(key, columns.ToDictionary(column => column.Language, column => column.Texts[row])))]);

        string[] Column() => reader.ReadArray(count, static reader => reader.ReadString());
    }

    /// <param name="fallback">For an unknown key; without it, one is told to the logger and gives null.</param>
    public I18nDefine? GetI18nByID(string id, I18nDefine? fallback = null)
    {
        if (_byKey.TryGetValue(id, out var known))
            return known;
        if (fallback == null)
            TableLogger.ErrorLine("GetI18nByID failed, ID: {0}", id);
        return fallback;
    }
}
