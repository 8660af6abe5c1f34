namespace Content;

/// <summary>Named things that are made when first asked for, and then shared.</summary>
public sealed class Catalogue<T>
{
    readonly Dictionary<string, Lazy<T>> _entries;

    /// <param name="recipes">How to make each thing; they get its name.</param>
    public Catalogue(Dictionary<string, Func<string, T>> recipes) =>
        _entries = recipes.ToDictionary(recipe => recipe.Key, recipe => new Lazy<T>(() => recipe.Value(recipe.Key)));

    public IReadOnlyCollection<string> Names => _entries.Keys;

    public T this[string name] => _entries[name].Value;
}
