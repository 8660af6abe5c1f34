using System.Globalization;
using Runtime;

namespace Toolbox;

/// <summary>Short messages that slide in from slots at both sides; each slot has one at a time. Whoever derives from it fills them.</summary>
public abstract class SliderTipMgr : Component
{
    [Authored] internal SceneObject? left2RightPreObj;
    [Authored] internal SceneObject? right2LeftPreObj;

    /// <summary>How many of each side are made ahead.</summary>
    [Authored] internal int pooledAmount = 5;

    /// <summary>Where they slide to, seen from their parent.</summary>
    [Authored] internal float xEndValue = 200f;
    [Authored] internal float duration = 0.3f;
    [Authored] internal Ease easeType = Ease.OutBounce;

    /// <summary>The seconds from a message's start to its end.</summary>
    [Authored] internal float lifeTime = 3f;
    [Authored] internal Transform? root;
    [Authored] internal List<Transform> left2RightPoses = [];
    [Authored] internal List<Transform> right2LeftPoses = [];

    /// <summary>The least seconds between two messages of a side.</summary>
    [Authored] internal float minGap;

    /// <summary>Has the keys A and D show the time at their sides.</summary>
    [Authored] internal bool debugMode;

    readonly Random _random;
    readonly Side _left2Right = new();
    readonly Side _right2Left = new();

    // Its own chance, so that a message never changes what the rules draw.
    protected SliderTipMgr() => _random = new(Id);

    public void SetRoot(Transform root) => this.root = root;

    public void ShowLeft2Right(object info) => _left2Right.Queue.Enqueue(info);
    public void ShowRight2Left(object info) => _right2Left.Queue.Enqueue(info);

    protected abstract void SetLeft2RightCtx(Transform tip, object info);
    protected abstract void SetRight2LeftCtx(Transform tip, object info);

    protected override void OnFirstFrame()
    {
        Open(_left2Right, left2RightPreObj!, left2RightPoses, SetLeft2RightCtx);
        Open(_right2Left, right2LeftPreObj!, right2LeftPoses, SetRight2LeftCtx);
    }

    protected override void OnFrame()
    {
        if (debugMode)
            ShowTime();
        ShowNext(_left2Right);
        ShowNext(_right2Left);
    }

    void Open(Side side, SceneObject template, List<Transform> slots, Action<Transform, object> fill)
    {
        (side.Template, side.Fill) = (template, fill);
        side.FreeSlots.AddRange(slots);
        PoolManager.Instance.WarmPool(template, pooledAmount);
    }

    void ShowTime()
    {
        var now = App.Current.Clock.Now.ToString(CultureInfo.InvariantCulture);
        if (Input.Current.WasPressed(Key.A))
            ShowLeft2Right(now);
        if (Input.Current.WasPressed(Key.D))
            ShowRight2Left(now);
    }

    void ShowNext(Side side)
    {
        var now = App.Current.Clock.Now;
        if (side.Queue.Count == 0 || side.FreeSlots.Count == 0 || now - side.LastTime < minGap)
            return;
        side.LastTime = now;
        var slot = side.FreeSlots[_random.Next(side.FreeSlots.Count)];
        side.FreeSlots.Remove(slot);
        Execute(side, slot, side.Queue.Dequeue());
    }

    void Execute(Side side, Transform slot, object info)
    {
        var tip = PoolManager.Instance.SpawnObject(side.Template);
        side.Fill(tip.Transform, info);
        tip.Transform.SetParent(root, keepWorld: false);
        (tip.Transform.Position, tip.Transform.LocalRotation, tip.Transform.LocalScale) = (slot.Position, Quaternion.Identity, Vector3.One);
        tip.Transform.MoveLocalTo(new(xEndValue, 0f, 0f), duration, Axes.X).Eased(easeType);
        Motion.After(lifeTime, () =>
        {
            PoolManager.Instance.ReleaseObject(tip);
            side.FreeSlots.Add(slot);
        }).Unscaled();
    }

    /// <summary>One of the two kinds of messages.</summary>
    sealed class Side
    {
        public readonly Queue<object> Queue = new();
        public readonly List<Transform> FreeSlots = [];
        public SceneObject Template = null!;
        public Action<Transform, object> Fill = null!;
        public double LastTime = double.NegativeInfinity;
    }
}
