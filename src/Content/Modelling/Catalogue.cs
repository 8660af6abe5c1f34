namespace Content;

/// <summary>Named things that are made when first asked for, and then shared.</summary>
public sealed class Catalogue<T>
{
    readonly Dictionary<string, Lazy<T>> _entries;

    Catalogue(Dictionary<string, Lazy<T>> entries) => _entries = entries;

    public IReadOnlyCollection<string> Names => _entries.Keys;

    public T this[string name] => _entries[name].Value;

    public static Catalogue<T> Of<TRecipe>(Dictionary<string, Func<TRecipe>> recipes, Func<TRecipe, string, T> make) =>
        new(recipes.ToDictionary(recipe => recipe.Key, recipe => new Lazy<T>(() => make(recipe.Value(), recipe.Key))));
}
