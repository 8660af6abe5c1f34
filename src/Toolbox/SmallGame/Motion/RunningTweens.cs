namespace Toolbox;

/// <summary>The tweens under way, so that all of a type can be held or ended at once.</summary>
sealed class RunningTweens
{
    // More than this at once were not foreseen: somebody may forget to end theirs.
    const int Growth = 50;

    readonly List<TweenCase>[] _cases = [new(Growth), new(Growth), new(Growth)];

    /// <summary>Gets whatever starts while it is set.</summary>
    public TweenCaseCollection? Collection { get; set; }

    public void Foresee(TweenType type, int count)
    {
        var cases = _cases[(int)type];
        cases.Capacity = Math.Max(count, cases.Count);
    }

    public void Add(TweenCase tween)
    {
        var cases = _cases[(int)tween.TweenType];
        if (cases.Count == cases.Capacity)
        {
            cases.Capacity += Growth;
            Journal.Warn($"[Tween]: The amount of the tweens ({NameOf(tween.TweenType)}) was adjusted. Current size - {cases.Capacity}. " +
                "Change the default amount to prevent performance leak!");
        }
        tween.ActiveId = cases.Count;
        cases.Add(tween);
        Collection?.AddTween(tween);
    }

    /// <summary>The last one moves into its place.</summary>
    public void Remove(TweenCase tween)
    {
        var cases = _cases[(int)tween.TweenType];
        cases[tween.ActiveId] = cases[^1];
        cases[tween.ActiveId].ActiveId = tween.ActiveId;
        cases.RemoveAt(cases.Count - 1);
        tween.ActiveId = -1;
    }

    /// <summary>From the last to the first, so that they may end by it.</summary>
    public void ForEach(TweenType type, Action<TweenCase> action)
    {
        var cases = _cases[(int)type];
        for (var i = cases.Count - 1; i >= 0; i--)
            if (i < cases.Count)
                action(cases[i]);
    }

    static string NameOf(TweenType type) => type switch
    {
        TweenType.FixedUpdate => "fixed",
        TweenType.LateUpdate => "late",
        _ => "update",
    };
}
