namespace Engine.Storage;

/// <summary>Reads what <see cref="StoreWriter"/> wrote. What it doesn't know, or can't read, it leaves out with a log line.</summary>
sealed class StoreReader
{
    readonly string[] _names;
    readonly string _asset;
    readonly Func<string, string, Asset?> _find;
    TreeIndex _tree = new();

    /// <param name="asset">What is being read, for the log.</param>
    /// <param name="find">Finds another asset by bundle and name.</param>
    public StoreReader(string asset, byte[] data, Func<string, string, Asset?> find)
    {
        (_asset, _find) = (asset, find);
        Data = new(new MemoryStream(data, writable: false));
        var count = Data.Read7BitEncodedInt();
        if (count > data.Length)
            throw new InvalidDataException($"{asset}: the table of names is damaged.");
        _names = new string[count];
        for (var i = 0; i < count; i++)
            _names[i] = Data.ReadString();
    }

    public BinaryReader Data { get; }

    /// <summary>Whether nothing had to be left out so far.</summary>
    public bool IsWhole { get; private set; } = true;

    public string ReadName() => _names[Data.Read7BitEncodedInt()];

    public long ReadEnd()
    {
        var length = Data.ReadInt32();
        var end = Data.BaseStream.Position + length;
        if (length < 0 || end > Data.BaseStream.Length)
            throw new EndOfStreamException($"{_asset} ends in the middle.");
        return end;
    }

    /// <summary>How many pieces follow. Each takes a byte at least, so that no damaged number asks for all memory.</summary>
    public int ReadCount()
    {
        var count = Data.Read7BitEncodedInt();
        if (count < 0 || count > Data.BaseStream.Length - Data.BaseStream.Position)
            throw new EndOfStreamException($"{_asset} ends in the middle.");
        return count;
    }

    /// <summary>The objects of the tree being read, numbered as when it was written.</summary>
    public void Enter(TreeIndex tree) => _tree = tree;

    public void Attempt(RecordShape.Field field, Type type, object record)
    {
        try
        {
            field.Info.SetValue(record, field.Shape.Read(this));
        }
        catch (Exception exception) when (exception is not OutOfMemoryException)
        {
            Warn($"{type.Name}.{field.Name} keeps its default: {exception.Message}");
        }
    }

    public void Warn(string text)
    {
        IsWhole = false;
        Journal.Warn($"{_asset}: {text}");
    }

    public EngineObject? ReadReference()
    {
        switch ((ReferenceKind)Data.ReadByte())
        {
            case ReferenceKind.Inner:
                return ReadPlace(_tree);
            case ReferenceKind.Asset:
                return _find(ReadName(), ReadName());
            case ReferenceKind.InTemplate:
                return ReadPlace((_find(ReadName(), ReadName()) as Template)?.Index);
            default:
                return null;
        }
    }

    EngineObject? ReadPlace(TreeIndex? tree)
    {
        var item = Data.Read7BitEncodedInt();
        var component = Data.Read7BitEncodedInt() - 1;
        return tree?[item, component];
    }
}
