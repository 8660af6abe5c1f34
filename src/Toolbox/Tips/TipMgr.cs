using System.Globalization;
using Runtime;

namespace Toolbox;

/// <summary>Short messages that rise and fade, one after another. Whoever derives from it fills them.</summary>
public abstract class TipMgr : Component
{
    [Authored] internal SceneObject? preObj;

    /// <summary>How many are made ahead.</summary>
    [Authored] internal int pooledAmount = 5;

    /// <summary>The seconds that a message stands still.</summary>
    [Authored] internal float lifeTime = 2f;

    /// <summary>How far and how long it rises.</summary>
    [Authored] internal float yEndValue = 200f;
    [Authored] internal float duration = 1f;
    [Authored] internal Ease easeType = Ease.OutBounce;
    [Authored] internal Transform? root;

    /// <summary>The least seconds between two messages.</summary>
    [Authored] internal float minGap = 1f;

    /// <summary>Has the space bar show the time.</summary>
    [Authored] internal bool debugMode;

    readonly Queue<object> _queue = new();
    double _curTime = double.NegativeInfinity;

    public void SetRoot(Transform root) => this.root = root;

    public void Show(object info) => _queue.Enqueue(info);

    protected abstract void SetTipCtx(Transform tip, object info);

    protected override void OnFirstFrame() => PoolManager.Instance.WarmPool(preObj!, pooledAmount);

    protected override void OnFrame()
    {
        var now = App.Current.Clock.Now;
        if (debugMode && Input.Current.WasPressed(Key.Space))
            Show(now.ToString(CultureInfo.InvariantCulture));
        if (_queue.Count == 0 || now - _curTime < minGap)
            return;
        _curTime = now;
        Execute(_queue.Dequeue());
    }

    void Execute(object info)
    {
        var tip = PoolManager.Instance.SpawnObject(preObj!);
        SetTipCtx(tip.Transform, info);
        Place(tip.Transform);
        // The last time it faded away.
        tip.GetOrAdd<CanvasGroup>().Opacity = 1f;
        Motion.After(lifeTime, () => Leave(tip)).Unscaled().Bind(tip);
    }

    void Place(Transform tip)
    {
        if (root.Exists())
            tip.SetParent(root, keepWorld: false);
        (tip.LocalPosition, tip.LocalRotation, tip.LocalScale) = root.Exists()
            ? (preObj!.Transform.LocalPosition, preObj.Transform.LocalRotation, preObj.Transform.LocalScale)
            : (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    void Leave(SceneObject tip)
    {
        tip.Get<CanvasGroup>()!.FadeTo(0f, duration).Eased(Ease.Linear);
        tip.Transform.MoveLocalBy(new(0f, yEndValue, 0f), duration, Axes.Y).Eased(easeType).Then(() => PoolManager.Instance.ReleaseObject(tip));
    }
}
