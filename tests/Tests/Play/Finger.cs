/*
 * Plays the pointer: every press, move and release goes to Input.Current and is followed by one
 * App.Step, so that the game handles each before the next comes. Controls are tapped only when the
 * hit test in PlaceOf, at their middle, leads back to the same control; TapAnywhere and Sweep take
 * random places instead. Each action is noted in Trail before the press, so a fault during it
 * finds its cause there.
 */
using System.Collections.Immutable;

namespace Tests;

/// <summary>Taps and sweeps over whatever is on the screen, through the pointer alone. What it hasn't used for the longest time comes first.</summary>
sealed class Finger(App app, Random random)
{
    const int SweepSteps = 6;
    const int TrailLength = 12;

    /// <summary>
    /// By name, the value of _uses when TapOne last chose it. TryTap doesn't count here.
    /// </summary>
    readonly Dictionary<string, int> _lastUses = [];
    int _uses;

    /// <summary>What it did last.</summary>
    public ImmutableQueue<string> Trail { get; private set; } = [];

    static Vector2 Screen => App.Current.State<Picture>().ScreenSize;

    Vector2 SomePlace => new(random.NextSingle() * Screen.X, random.NextSingle() * Screen.Y);

    public void TapControl() => TapOne(static _ => true);

    /// <summary>One of those that can be reached, and false when there is none.</summary>
    public bool TapOne(Func<Control, bool> isWanted)
    {
        var inReach = app.Scenes.FindAll<Control>().Where(control => control is { TakesTouches: true, IsUsable: true } && isWanted(control))
            .Select(static control => (Name: NameOf(control.Transform), Place: PlaceOf(control))).Where(static target => target.Place != null).ToList();
        if (inReach.Count == 0)
            return false;
        // One pick in three is random, the others take the lowest last use. A name not used yet
        // counts as 0, below any real use: with A at 4, B at 2 and C unused, C comes first and
        // then B.
        var (name, place) = random.Next(3) == 0 ? inReach[random.Next(inReach.Count)] : inReach.MinBy(target => _lastUses.GetValueOrDefault(target.Name));
        _lastUses[name] = ++_uses;
        Tap(place!.Value, name);
        return true;
    }

    /// <summary>False when it isn't there, can't be used, or lies below something.</summary>
    public bool TryTap(Control? control)
    {
        if (!IsInReach(control))
            return false;
        Tap(PlaceOf(control!)!.Value, NameOf(control!.Transform));
        return true;
    }

    public static bool IsInReach(Control? control) => control is { Object.IsActive: true, TakesTouches: true, IsUsable: true } && PlaceOf(control) != null;

    public void TapAnywhere() => Tap(SomePlace, "somewhere");

    public void Sweep()
    {
        var (from, to) = (SomePlace, SomePlace);
        Note($"{from:0} to {to:0}");
        Press(from);
        // Begins at 1 because Press has already put the pointer at the start; step 6 of 6 lands on
        // the end.
        for (var i = 1; i <= SweepSteps; i++)
        {
            Input.Current.Move(Vector2.Lerp(from, to, (float)i / SweepSteps));
            app.Step();
        }
        Release();
    }

    void Tap(Vector2 place, string what)
    {
        Note(what);
        Press(place);
        Release();
    }

    void Press(Vector2 place)
    {
        Input.Current.Move(place);
        Input.Current.Press();
        app.Step();
    }

    void Release()
    {
        Input.Current.Release();
        app.Step();
    }

    void Note(string what)
    {
        Trail = Trail.Enqueue(what);
        if (Trail.Count() > TrailLength)
            Trail = Trail.Dequeue();
    }

    /// <summary>
    /// Only the last four names of the way are kept, so controls that share them also share one
    /// entry in _lastUses.
    /// </summary>
    static string NameOf(Transform? node) => string.Join('/', Way(node).Take(4).Reverse());

    static IEnumerable<string> Way(Transform? node)
    {
        for (; node != null; node = node.Parent)
            yield return node.Object.Name;
    }

    /// <summary>Where a touch reaches it; null when something lies over its middle.</summary>
    static Vector2? PlaceOf(Control control)
    {
        if (control.Rect.Canvas?.TouchCamera is not { } camera)
            return null;
        Span<Vector3> corners = stackalloc Vector3[4];
        control.Rect.GetWorldCorners(corners);
        var middle = camera.WorldToScreen((corners[0] + corners[2]) / 2);
        var place = new Vector2(middle.X, middle.Y);
        return TouchDispatcher.FindInterface(place, out _)?.GetInParents<Control>() == control ? place : null;
    }
}
