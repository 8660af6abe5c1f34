/*
 * Wraps one value so that SaveController can keep it by name.
 */
namespace Toolbox;

/// <summary>One saved value.</summary>
public abstract class SimpleSave<T> : ISaveObject
{
    public T? Value { get; set; }

    /// <summary>
    /// Value is already current when the container serializes it.
    /// </summary>
    public void Flush() { }
}

public sealed class SimpleIntSave : SimpleSave<int>;
public sealed class SimpleFloatSave : SimpleSave<float>;
public sealed class SimpleBoolSave : SimpleSave<bool>;
public sealed class SimpleStringSave : SimpleSave<string>;
