/*
 * Stores a record as a mark for null, a field count, and for each field its name, its length and
 * its value. The list of fields is made once per type by reflection and serves writing, reading
 * and copying alike. WriteFields, ReadFields and CopyFields work on an object that already exists,
 * while Read and Copy first create one with Make.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine.Storage;

/// <summary>
/// A class or struct, field by field. Of engine objects the authored fields count, of plain records all but those
/// marked <see cref="NonSerializedAttribute"/>.
/// Fields are stored under their names, so that a changed class still reads what it knows.
/// </summary>
sealed class RecordShape : Shape
{
    static readonly ConcurrentDictionary<Type, RecordShape> s_records = new();

    readonly Type _type;
    readonly Field[] _fields;

    RecordShape(Type type)
    {
        _type = type;
        _fields = [.. FieldsOf(type)];
        // Taken from the type's own ImmutableObject attribute. Copy then returns the same
        // instance, so a type so marked must really not change.
        IsShared = IsImmutable(type);
    }

    public override bool IsShared { get; }

    public static new RecordShape Of(Type type)
    {
        if (s_records.TryGetValue(type, out var known))
            return known;
        // Two threads may both build the shape; GetOrAdd keeps one and both get that one.
        return s_records.GetOrAdd(type, new RecordShape(type));
    }

    public override void Write(StoreWriter writer, object? value)
    {
        writer.Data.Write(value != null);
        if (value != null)
            WriteFields(writer, value);
    }

    public override object? Read(StoreReader reader)
    {
        if (!reader.Data.ReadBoolean())
            return null;
        var record = Make();
        ReadFields(reader, record);
        return record;
    }

    public override object? Copy(object? value)
    {
        if (value == null || IsShared)
            return value;
        var copy = Make();
        CopyFields(value, copy);
        return copy;
    }

    public void WriteFields(StoreWriter writer, object record)
    {
        writer.Data.Write7BitEncodedInt(_fields.Length);
        foreach (var field in _fields)
        {
            writer.WriteName(field.Name);
            // The field's shape writes straight into the same stream; WriteSized measures what it
            // wrote.
            writer.WriteSized(() => field.Shape.Write(writer, field.Info.GetValue(record)));
        }
    }

    public void ReadFields(StoreReader reader, object record)
    {
        var count = reader.Data.Read7BitEncodedInt();
        for (var i = 0; i < count; i++)
        {
            var name = reader.ReadName();
            var end = reader.ReadEnd();
            // Stored in declaration order, so the i-th is nearly always the one.
            var field = i < _fields.Length && _fields[i].Name == name ? _fields[i] : Array.Find(_fields, f => f.Name == name);
            // A name without a field here is passed over. Attempt catches a failed read, and the
            // field keeps the value it had.
            if (field != null)
                reader.Attempt(field, _type, record);
            // Needed after success as well as failure: a read that broke off, or a field whose
            // type has changed, may stop anywhere before or after the end.
            reader.Data.BaseStream.Position = end;
        }
    }

    public void CopyFields(object source, object copy)
    {
        foreach (var field in _fields)
        {
            var value = field.Info.GetValue(source);
            field.Info.SetValue(copy, field.Shape.IsShared ? value : field.Shape.Copy(value));
        }
    }

    /// <summary>
    /// Without a public parameterless constructor the object is made without running any: its
    /// initializers don't run, and fields that aren't read stay zero or null. A struct comes back
    /// boxed, and SetValue changes it inside that box.
    /// </summary>
    object Make() => _type.IsValueType || _type.GetConstructor(Type.EmptyTypes) != null
        ? Activator.CreateInstance(_type)!
        : RuntimeHelpers.GetUninitializedObject(_type);

    static IEnumerable<Field> FieldsOf(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var isEngineObject = typeof(EngineObject).IsAssignableFrom(type);
        // Reflection doesn't list a parent's private fields, so each level is asked for its own.
        // The parent's come first, which fixes the stored order.
        var inherited = type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType) ? FieldsOf(parent) : [];
        return inherited.Concat(type.GetFields(Own)
            .Where(field => isEngineObject
                ? field.IsDefined(typeof(AuthoredAttribute))
                : !typeof(Delegate).IsAssignableFrom(field.FieldType) && !field.IsDefined(typeof(NonSerializedAttribute)))
            .Select(field => new Field(field)));
    }

    internal sealed class Field(FieldInfo info)
    {
        /// <summary>
        /// Looked up at first use; a record with a field of its own type would otherwise ask for
        /// its shape without end.
        /// </summary>
        Shape? _shape;

        public FieldInfo Info { get; } = info;
        /// <summary>
        /// The field behind an automatic property has the property's name between angle brackets;
        /// only that part is stored, so Speed is stored as Speed.
        /// </summary>
        public string Name { get; } = info.Name.StartsWith('<') ? info.Name[1..info.Name.IndexOf('>')] : info.Name;
        public Shape Shape => _shape ??= Shape.Of(Info.FieldType);
    }
}
