namespace Kit;

/// <summary>One stored value with a name of its own.</summary>
public abstract class PersistentProperty<T>(string key, T defaultValue)
{
    protected string Key => key;
    protected T DefaultValue => defaultValue;

    public T Value
    {
        get => OnRetrieveValue();
        set => OnSaveValue(value);
    }

    protected abstract T OnRetrieveValue();
    protected abstract void OnSaveValue(T value);
}
