/*
 * Shows earnings as pooled icons and a rising label. Initialise has to come first: it builds a
 * pool of icons for each kind, keyed by the hash of its name, and one pool for the labels.
 * SpawnCurrency ends the earlier cloud of that kind, sends each icon off through Fly and shows the
 * text through Rise. An icon that arrives goes through Land, which makes the target pulse.
 */
using Runtime;

namespace Toolbox;

/// <summary>Clouds of coins that come up where they were earned, scatter and fly into their counter.</summary>
public sealed class CurrencyCloud : SingletonSceneBehavior<CurrencyCloud>
{
    const int DefaultFontSize = 130;

    [Authored] internal FloatingCloudCase[] _floatingCloudCases = [];

    /// <summary>Rises with the clouds; it's hidden itself.</summary>
    [Authored] internal Text? _floatingText;

    readonly Dictionary<int, Cloud> _clouds = [];
    readonly Random _random;
    /// <summary>
    /// Null until Initialise; Rise shows nothing before then.
    /// </summary>
    PoolGeneric<Text>? _texts;

    // Its own chance, so that a picture never changes what the rules draw.
    public CurrencyCloud() => _random = new(Id);

    public void Initialise()
    {
        foreach (var kind in _floatingCloudCases)
        {
            var settings = new PoolSettings { Name = $"FloatingCloud_{kind.Name}", SinglePoolPrefab = kind.Prefab, Size = 10, AutoSizeIncrement = true };
            // The first kind with a name keeps its pool; a later one is only reported.
            if (!_clouds.TryAdd(StringToHash(kind.Name), new(kind, new(settings))))
                Log.Error($"Cloud {kind.Name} already registered!");
        }
        _floatingText.OrNull()?.Object.SetActive(false);
        _texts = new(new() { Name = "FloatingText", SinglePoolPrefab = _floatingText?.Object, AutoSizeIncrement = true });
    }

    /// <summary>The key of a cloud in this run.</summary>
    public static int StringToHash(string cloudName) => cloudName.GetHashCode(StringComparison.Ordinal);

    /// <summary>
    /// Hashes the name on each call. A caller may keep the hash instead, but not beyond this run,
    /// as .NET seeds string hashes anew for each process.
    /// </summary>
    public static void SpawnCurrency(
        string key, RectTransform rectTransform, RectTransform targetTransform, int elementsAmount, string text, Action? onCurrencyHittedTarget = null) =>
        SpawnCurrency(StringToHash(key), rectTransform, targetTransform, elementsAmount, text, onCurrencyHittedTarget);

    /// <summary>Sends a cloud on its way. An earlier one of its kind ends at once.</summary>
    /// <param name="onCurrencyHittedTarget">Called once: when the first icon lands, or can't any more; never for a cloud without icons.</param>
    public static void SpawnCurrency(
        int hash, RectTransform rectTransform, RectTransform targetTransform, int elementsAmount, string text, Action? onCurrencyHittedTarget = null)
    {
        if (Instance is not { } clouds || !clouds._clouds.TryGetValue(hash, out var cloud))
        {
            Log.Error($"Cloud with hash {hash} isn't registered!");
            return;
        }
        End(cloud.Icons);
        // Shared by all icons of this cloud: each reports its end here, and only the first report
        // reaches the callback.
        var hit = new PendingCall();
        hit.Expect(onCurrencyHittedTarget);
        for (var i = 0; i < elementsAmount; i++)
            if (cloud.Icons.GetPooledComponent() is { } icon)
                clouds.Fly(icon, cloud.Kind.CloudRadius, rectTransform.Position, targetTransform, hit);
        // The label takes the font size of the scene's own text, if there is one.
        clouds.Rise(text, targetTransform, rectTransform.Position, clouds._floatingText.OrNull()?.FontSize ?? DefaultFontSize, 0.5f);
    }

    /// <summary>Words that come up and rise, without a cloud.</summary>
    public static void FloatingText(string text, RectTransform targetRectTransform, Vector3 position, int fontSize = DefaultFontSize) =>
        Instance?.Rise(text, targetRectTransform, position, fontSize, 1.2f);

    static void End<T>(PoolGeneric<T> things) where T : Component
    {
        // Stopped before they go back, since a motion left running would go on moving a thing that
        // the next cloud has taken.
        things.ForEach(static thing => thing.Object.StopMotions());
        things.ReturnToPoolEverything();
    }

    void Fly(Image icon, float radius, Vector3 from, RectTransform target, PendingCall hit)
    {
        // Has to come first: the flight ends at local zero, which is the target's own origin only
        // once the icon is its child.
        Place(icon, target, from);
        (icon.Rect.LocalScale, icon.Color) = (Vector3.One, Color.White.WithAlpha(0f));
        icon.FadeTo(1f, 0.2f).Eased(Ease.Linear).Unscaled();
        // Scatters for 0.6 to 0.8 seconds, waits 0.1, then shrinks and flies for 0.5, so an icon
        // lands after 1.2 to 1.4 seconds. Each draws its own time, which spreads the landings. The
        // report sits in Finally rather than beside Land, so that a flight cut short reports too.
        Motion.Sequence()
            .Append(icon.Rect.SlideBy(_random.InCircle() * radius, _random.Between(0.6f, 0.8f)).Eased(Ease.OutCubic))
            .Wait(0.1f)
            .Append(icon.Rect.ScaleTo(0.3f, 0.5f).Eased(Ease.InExpo))
            .Join(icon.Rect.MoveLocalTo(Vector3.Zero, 0.5f).Eased(Ease.InSine))
            .Call(() => Land(icon, target))
            .Unscaled()
            .Finally(hit.Come);
    }

    static void Land(Image icon, RectTransform target)
    {
        icon.Object.SetActive(false);
        // Ends at a scale of 1 whatever it was before, so a target has to be one that rests at 1.
        Motion.Sequence()
            .Append(target.ScaleTo(1.2f, 0.15f).Eased(Ease.Linear))
            .Append(target.ScaleTo(1f, 0.1f).Eased(Ease.Linear))
            .Unscaled();
    }

    void Rise(string text, RectTransform target, Vector3 from, float fontSize, float seconds)
    {
        if (text == "" || _texts == null)
            return;
        // Ends all labels, whatever their target, so a new text replaces one that is still rising.
        End(_texts);
        if (_texts.GetPooledComponent() is not { } label)
            return;
        Place(label, target, from);
        (label.Value, label.FontSize, label.Opacity, label.Rect.LocalScale) = (text, fontSize, 1f, Vector3.Zero);
        // Grows for 0.3 seconds, then fades and rises together: gone after 0.8 seconds with a
        // cloud, after 1.5 from FloatingText.
        Motion.Sequence()
            .Append(label.Rect.ScaleTo(1f, 0.3f).Eased(Ease.OutCubic))
            .Append(label.FadeTo(0f, seconds).Eased(Ease.InExpo))
            .Join(label.Rect.MoveBy(new(0f, 0.1f, 0f), seconds).Eased(Ease.InQuad))
            .Call(() => label.Object.SetActive(false))
            .Unscaled();
    }

    /// <summary>Puts it above everything else in the target.</summary>
    static void Place(Graphic thing, RectTransform target, Vector3 position)
    {
        // The parent is set before the world position, because a change of parent that doesn't
        // keep the place would undo it.
        thing.Rect.SetParent(target, keepWorld: false);
        thing.Rect.SiblingIndex = target.ChildCount;
        (thing.Rect.Position, thing.Rect.LocalRotation) = (position, Quaternion.Identity);
    }

    readonly record struct Cloud(FloatingCloudCase Kind, PoolGeneric<Image> Icons);
}
