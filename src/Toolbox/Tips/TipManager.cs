using Runtime;

namespace Toolbox;

/// <summary>
/// Lets short texts rise from where their template stands, and fade: as many at once as there are copies of it. Without a
/// template nothing is seen.
/// </summary>
public sealed class TipManager : Singleton<TipManager>
{
    Pool? _pool;

    TipManager() { }

    /// <summary>How far a text rises.</summary>
    public float YEndValue { get; set; } = 200f;

    /// <summary>In seconds.</summary>
    public float Duration { get; set; } = 1f;

    /// <param name="preObj">With a text on it.</param>
    /// <param name="pooledAmount">The copies that are made ahead.</param>
    /// <param name="lockPoolSize">There are never more: what finds no free one isn't shown.</param>
    public void Init(SceneObject preObj, int pooledAmount, bool lockPoolSize)
    {
        _pool?.Clear();
        _pool = new(new()
        {
            Name = nameof(TipManager),
            SinglePoolPrefab = preObj,
            Size = pooledAmount,
            AutoSizeIncrement = !lockPoolSize,
            ObjectsContainer = preObj.Transform.Parent,
        });
        _pool.Initialize();
    }

    public void Show(string text)
    {
        if (_pool?.GetPooledObject() is not { } tip || tip.GetInChildren<Text>() is not { } label)
            return;
        var (place, color) = (tip.Transform.LocalPosition, label.Color);
        label.Value = text;
        _ = label.FadeTo(0f, Duration).Eased(Ease.Linear);
        tip.Transform.MoveLocalBy(new(0f, YEndValue, 0f), Duration, Axes.Y).Eased(Ease.Linear).Then(() =>
        {
            tip.SetActive(false);
            (tip.Transform.LocalPosition, label.Color) = (place, color);
        });
    }
}
