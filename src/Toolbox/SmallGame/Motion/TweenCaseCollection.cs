/*
 * Hangs a counter on the completion of each tween added, and calls back when the count reaches the
 * number held. A killed tween doesn't report, so the count then stays short.
 */
namespace Toolbox;

/// <summary>Tweens that are completed, ended and awaited as one.</summary>
public sealed class TweenCaseCollection
{
    readonly List<TweenCase> _tweenCases = [];
    Action? _completed;
    int _completedCount;

    public IReadOnlyList<TweenCase> TweenCases => _tweenCases;

    public static TweenCaseCollection operator +(TweenCaseCollection collection, TweenCase tween)
    {
        collection.AddTween(tween);
        return collection;
    }

    public void AddTween(TweenCase tween) => _tweenCases.Add(tween.OnComplete(Count));

    /// <summary>
    /// True for an empty collection, and right after Complete, before the tweens take their last
    /// step.
    /// </summary>
    public bool IsComplete() => _tweenCases.TrueForAll(static tween => tween.IsCompleted);
    public void Complete() => _tweenCases.ForEach(static tween => tween.Complete());
    public void Kill() => _tweenCases.ForEach(static tween => tween.Kill());

    /// <summary>Called once all have got to their ends.</summary>
    public void OnComplete(Action? callback) => _completed = callback;

    void Count()
    {
        // Compares with the number held now: a third tween added after two have ended calls back
        // again at 3 of 3.
        if (++_completedCount == _tweenCases.Count)
            _completed?.Invoke();
    }
}
