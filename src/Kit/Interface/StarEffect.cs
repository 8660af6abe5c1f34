/*
 * Copies the star picture _amount times on the first frame and sends each copy off in a random
 * direction. Throw sets up one star and starts its four motions, which share one duration. Play
 * then waits once for the longest possible flight, destroys the stars and, if asked, its own
 * object.
 */
namespace Kit;

/// <summary>Throws stars to all sides, once. Each turns, shrinks and fades on its way.</summary>
public sealed class StarEffect : Component
{
    [Authored] internal bool _destroyOnComplete;
    [Authored] internal float _minAlpha = 1f;
    [Authored] internal float _maxAlpha = 1f;
    [Authored] internal float _minScale = 1f;
    [Authored] internal float _maxScale = 1f;
    [Authored] internal float _radius;
    [Authored] internal float _minExtraRadius;
    [Authored] internal float _maxExtraRadius;
    [Authored] internal float _duration;
    [Authored] internal float _minExtraDuration;
    [Authored] internal float _maxExtraDuration;
    [Authored] internal Image? _starPrefab;
    [Authored] internal int _amount;

    protected override void OnFirstFrame() => Play().Forget();

    /// <summary>
    /// The first frame starts this without awaiting it, so the wait below holds up nothing else.
    /// </summary>
    async Task Play()
    {
        var stars = new List<SceneObject>();
        // Without a prefab no star is made, but the wait and the end still come.
        for (var i = 0; i < _amount && _starPrefab.Exists(); i++)
            stars.Add(Throw(_starPrefab.Object.Copy(Transform).Get<Image>()!, App.Current.Random));
        // No star flies longer than this as long as the least extra duration isn't above the
        // greatest, so one wait serves for all of them.
        await Frames.Seconds(_duration + _maxExtraDuration, Life);
        foreach (var star in stars)
            star.Destroy();
        if (_destroyOnComplete)
            Object.Destroy();
    }

    /// <summary>
    /// Gives back the copy's object, so that Play can destroy it later.
    /// </summary>
    SceneObject Throw(Image star, Random random)
    {
        // The copy may come from a prefab that is switched off.
        star.Object.SetActive(true);
        star.Transform.LocalScale = new(random.Between(_minScale, _maxScale));
        star.Transform.EulerAngles = new(0f, 0f, random.Between(0f, 360f));
        star.Opacity = random.Between(_minAlpha, _maxAlpha);
        // One angle gives a way of length 1, so the distance depends on the radius alone: 100 with
        // an extra of 20 lands 120 away.
        var (sin, cos) = MathF.SinCos(random.Between(0f, MathF.Tau));
        var way = new Vector2(cos, sin) * (_radius + random.Between(_minExtraRadius, _maxExtraRadius));
        var turn = Angles.FromEuler(0f, 0f, random.Between(0f, 360f));
        // Drawn once for all four motions, so that they end together.
        var seconds = _duration + random.Between(_minExtraDuration, _maxExtraDuration);
        VreTween.TweenAnchoredPosition(star.Rect, new(star.Rect.AnchoredPosition + way, 0f), seconds, EVreEase.OutCubic);
        VreTween.TweenLocalRotataion(star.Transform, turn, seconds, EVreEase.OutCubic);
        VreTween.TweenLocalScale(star.Transform, 0f, seconds, EVreEase.InExpo);
        VreTween.TweenAlpha(star, 0f, seconds, EVreEase.InExpo);
        return star.Object;
    }
}
