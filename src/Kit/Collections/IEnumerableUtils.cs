using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Kit;

/// <summary>
/// What .NET has no word for. Plain methods, and not extensions, since some share their names with those of .NET but
/// not their rules. Sequences that they return are worked out anew each time.
/// </summary>
public static class IEnumerableUtils
{
    /// <summary>Does something with each, at once, and hands on the same collection.</summary>
    public static IEnumerable<T> IEnumForEach<T>(IEnumerable<T> enumerable, Action<T> action)
    {
        foreach (var item in enumerable)
            action(item);
        return enumerable;
    }

    /// <summary>Does something with each as it passes.</summary>
    public static IEnumerable<T> Apply<T>(IEnumerable<T> source, Action<T> action) where T : class => source.Select(item =>
    {
        action(item);
        return item;
    });

    /// <summary>Another order each time it is read.</summary>
    public static IEnumerable<T> RandomOrder<T>(IEnumerable<T> enumerable, Random random) => enumerable.OrderBy(_ => random.Next());

    /// <summary>Adds one more. A collection that this made before grows itself, also for those who hold it.</summary>
    public static IEnumerable<T> ConcatOne<T>(IEnumerable<T> source, T item) =>
        source is SingleConcattableIEnumerable<T> longer ? longer.AddItem(item) : new SingleConcattableIEnumerable<T>(source).AddItem(item);

    /// <summary>The source and so many copies of it.</summary>
    public static IEnumerable<T> Repeat<T>(IEnumerable<T> source, int times)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(times);
        return times == 0 ? source : Enumerable.Repeat(source, times + 1).SelectMany(copy => copy);
    }

    public static IEnumerable<T> SelectNotNull<TSource, T>(IEnumerable<TSource> source, Func<TSource, T?> selector) where T : class =>
        source.Select(selector).OfType<T>();

    /// <summary>Leaves out destroyed objects, too.</summary>
    public static IEnumerable<T> SelectNotNullU<TSource, T>(IEnumerable<TSource> source, Func<TSource, T?> selector) where T : EngineObject =>
        source.Select(selector).Where(item => item.Exists()).OfType<T>();

    /// <summary>The cells [x, y] row by row.</summary>
    public static IEnumerable<T> ToIEnumerable<T>(T[,] arr)
    {
        for (var y = 0; y < arr.GetLength(1); y++)
            for (var x = 0; x < arr.GetLength(0); x++)
                yield return arr[x, y];
    }

    /// <summary>Never ends.</summary>
    public static IEnumerable<T> PadWith<T>(IEnumerable<T> src, T pad) => PadWith(src, () => pad);

    public static IEnumerable<T> PadWith<T>(IEnumerable<T> src, Func<T> pad)
    {
        foreach (var item in src)
            yield return item;
        while (true)
            yield return pad();
    }

    public static IEnumerable<T?> PadWithDefault<T>(IEnumerable<T> src) => PadWith<T?>(src, default(T));

    public static IEnumerable<T>? EmptyToNull<T>(IEnumerable<T> src) => src.Any() ? src : null;

    /// <summary>Of equals the last one; .NET takes the first.</summary>
    public static T MaxBy<T, TKey>(IEnumerable<T> src, Func<T, TKey> f) =>
        src.Aggregate((best, item) => Comparer<TKey>.Default.Compare(f(best), f(item)) > 0 ? best : item);

    /// <summary>What is left of a sequence that somebody has begun to read. It can be read once.</summary>
    public static bool TryGetRest<T>(IEnumerator<T> enumerator, [NotNullWhen(true)] out IEnumerable<T>? rest)
    {
        rest = enumerator.MoveNext() ? Rest() : null;
        return rest != null;

        IEnumerable<T> Rest()
        {
            do
                yield return enumerator.Current;
            while (enumerator.MoveNext());
        }
    }

    /// <summary>The first, and then each one after so many; only the first for 0.</summary>
    public static IEnumerable<T> Nth<T>(IEnumerable<T> src, int period) => src.Where((_, i) => period == 0 ? i == 0 : i % period == 0);

    public static bool TryAdd<TKey, TValue>(IDictionary<TKey, TValue> dictionary, TKey key, TValue value)
    {
        ArgumentNullException.ThrowIfNull(dictionary);
        if (dictionary.ContainsKey(key))
            return false;
        dictionary.Add(key, value);
        return true;
    }

    /// <summary>Puts between each two neighbours what comes of both.</summary>
    public static IEnumerable<T> Between<T>(IEnumerable<T> src, Func<T, T, T> func)
    {
        using var items = src.GetEnumerator();
        if (!items.MoveNext())
            yield break;
        var previous = items.Current;
        yield return previous;
        while (items.MoveNext())
        {
            yield return func(previous, items.Current);
            yield return previous = items.Current;
        }
    }

    /// <summary>-1 when it isn't there.</summary>
    public static int IndexOf<T>(IEnumerable<T> src, T elementToFind)
    {
        var index = 0;
        foreach (var item in src)
        {
            if (EqualityComparer<T>.Default.Equals(item, elementToFind))
                return index;
            index++;
        }
        return -1;
    }

    sealed class SingleConcattableIEnumerable<T>(IEnumerable<T> source) : IEnumerable<T>
    {
        readonly List<T> _concattedItems = [];

        public SingleConcattableIEnumerable<T> AddItem(T item)
        {
            _concattedItems.Add(item);
            return this;
        }

        public IEnumerator<T> GetEnumerator() => source.Concat(_concattedItems).GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
