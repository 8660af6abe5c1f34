/*
 * Keeps one table from type to a pair of functions, one that writes a value and one that reads it
 * back. Shape.Make asks Find first, so a type listed here never reaches the later cases. Write and
 * Read run the pair on the raw data, and Copy is inherited: the value itself is handed on, as
 * nothing here can change behind a copy's back.
 */
namespace Engine.Storage;

/// <summary>Numbers, texts and the small values of space and colour.</summary>
sealed class BasicShape(Action<BinaryWriter, object> write, Func<BinaryReader, object> read) : Shape
{
    /// <summary>
    /// Both halves of a pair must use the same widths in the same order, or whatever follows is
    /// read from the wrong place. An int takes one to five bytes: 5 takes one, 300 two, a negative
    /// number five. A char goes as its 16-bit number, because BinaryWriter refuses a lone
    /// surrogate. A DateTimeOffset keeps its moment but comes back with offset zero.
    /// </summary>
    static readonly Dictionary<Type, BasicShape> s_all = new()
    {
        [typeof(bool)] = Of((w, v) => w.Write(v), r => r.ReadBoolean()),
        [typeof(byte)] = Of((w, v) => w.Write(v), r => r.ReadByte()),
        [typeof(sbyte)] = Of((w, v) => w.Write(v), r => r.ReadSByte()),
        [typeof(char)] = Of((w, v) => w.Write((ushort)v), r => (char)r.ReadUInt16()),
        [typeof(ushort)] = Of((w, v) => w.Write(v), r => r.ReadUInt16()),
        [typeof(uint)] = Of((w, v) => w.Write(v), r => r.ReadUInt32()),
        [typeof(ulong)] = Of((w, v) => w.Write(v), r => r.ReadUInt64()),
        [typeof(short)] = Of((w, v) => w.Write(v), r => r.ReadInt16()),
        [typeof(int)] = Of((w, v) => w.Write7BitEncodedInt(v), r => r.Read7BitEncodedInt()),
        [typeof(long)] = Of((w, v) => w.Write(v), r => r.ReadInt64()),
        [typeof(float)] = Of((w, v) => w.Write(v), r => r.ReadSingle()),
        [typeof(double)] = Of((w, v) => w.Write(v), r => r.ReadDouble()),
        [typeof(string)] = new((w, v) => w.Write((string)v), r => r.ReadString()),
        [typeof(Vector2)] = Of((w, v) => { w.Write(v.X); w.Write(v.Y); }, r => new Vector2(r.ReadSingle(), r.ReadSingle())),
        [typeof(Vector3)] = Of(
            (w, v) => { w.Write(v.X); w.Write(v.Y); w.Write(v.Z); },
            r => new Vector3(r.ReadSingle(), r.ReadSingle(), r.ReadSingle())),
        [typeof(Vector4)] = Of(
            (w, v) => { w.Write(v.X); w.Write(v.Y); w.Write(v.Z); w.Write(v.W); },
            r => new Vector4(r.ReadSingle(), r.ReadSingle(), r.ReadSingle(), r.ReadSingle())),
        [typeof(Quaternion)] = Of(
            (w, v) => { w.Write(v.X); w.Write(v.Y); w.Write(v.Z); w.Write(v.W); },
            r => new Quaternion(r.ReadSingle(), r.ReadSingle(), r.ReadSingle(), r.ReadSingle())),
        [typeof(Color)] = Of(
            (w, v) => { w.Write(v.R); w.Write(v.G); w.Write(v.B); w.Write(v.A); },
            r => new Color(r.ReadSingle(), r.ReadSingle(), r.ReadSingle(), r.ReadSingle())),
        [typeof(DateTimeOffset)] = Of(
            (w, v) => w.Write(v.UtcTicks),
            r => new DateTimeOffset(r.ReadInt64(), TimeSpan.Zero)),
        [typeof(TimeSpan)] = Of((w, v) => w.Write(v.Ticks), r => new TimeSpan(r.ReadInt64())),
    };

    public static BasicShape? Find(Type type) => s_all.GetValueOrDefault(type);

    /// <summary>
    /// Compares with the runtime's short name, so "Int32" is found and "int" gives null.
    /// </summary>
    public static Type? Named(string name) => s_all.Keys.FirstOrDefault(type => type.Name == name);

    public override void Write(StoreWriter writer, object? value)
    {
        // Only texts can be missing here; a mark in front tells.
        if (value is null or string)
            writer.Data.Write(value != null);
        if (value != null)
            write(writer.Data, value);
    }

    /// <summary>
    /// The table holds a single shape for texts, so comparing instances tells whether a mark comes
    /// first. Other types have none.
    /// </summary>
    public override object? Read(StoreReader reader) =>
        this == s_all[typeof(string)] && !reader.Data.ReadBoolean() ? null : read(reader.Data);

    /// <summary>
    /// Unboxing needs the exact type: a boxed int can't be written by the pair for long.
    /// </summary>
    static BasicShape Of<T>(Action<BinaryWriter, T> write, Func<BinaryReader, T> read) where T : struct =>
        new((writer, value) => write(writer, (T)value), reader => read(reader));
}
