using System.Collections;
using Runtime;

namespace Toolbox;

/// <summary>
/// A burst of coins that rest a moment and fly into their counter. Whoever plays it says how many, from where and to where.
/// </summary>
public sealed class UICurrencyCollect : Component
{
    /// <summary>How the burst is played.</summary>
    public enum CurrencyExpType
    {
        /// <summary>The icons appear one a frame, each in its place.</summary>
        kStep,

        /// <summary>All appear at once, and glide apart.</summary>
        kExpo,
    }

    public enum EnumFlyType { kCommon = 1, kLine }

    /// <summary>The icon; it's hidden itself.</summary>
    [Authored] internal Transform? _prefab;
    [Authored] internal int _maxIcon = 100;

    // In units of the world.
    [Authored] internal float _range;
    [Authored] internal float _randomBezierFac = 5f;

    [Authored] internal float _timeToStop;
    [Authored] internal float _minTimeToCollect;
    [Authored] internal float _maxTimeToCollect;
    [Authored] internal CurrencyExpType _currencyExpType;
    [Authored] internal Curve _expCurve = Curve.EaseInOut;
    [Authored] internal float _expTime = 0.5f;
    [Authored] internal EnumFlyType _flyType = EnumFlyType.kCommon;
    [Authored] internal Curve _flyCurve = Curve.EaseInOut;
    [Authored] internal float _endScale;
    [Authored] internal int _cnt;
    [Authored] internal Transform? _startTarget;
    [Authored] internal Transform? _collectTarget;

    readonly Random _random;
    IconShower? _shower;

    // Its own chance, so that a picture never changes what the rules draw.
    public UICurrencyCollect() => _random = new(Id);

    /// <summary>The most icons that make sense here; callers keep to it.</summary>
    public int maxIcon => _maxIcon;

    /// <summary>How many icons the next launch has.</summary>
    public int cnt { get => _cnt; set => _cnt = value; }

    public Transform? prefab { get => _prefab; set => _prefab = value; }
    public Transform? startTarget { get => _startTarget; set => _startTarget = value; }
    public Transform? collectTarget { get => _collectTarget; set => _collectTarget = value; }

    /// <param name="complete">Called once: when the last icon has landed, or when the flight is cut short by the next or hidden.</param>
    public void PlayCurrencyFly(Action? complete) => Launch(_cnt, _startTarget.OrNull()?.Position ?? Transform.Position, complete);

    /// <summary>A launch for which nobody waits.</summary>
    public void Run(int count, Vector3 start) => Launch(count, start, null);

    protected override void OnCreated() => _prefab.OrNull()?.Object.SetActive(false);

    protected override void OnDisabled() => _shower?.BreakOff();

    void Launch(int count, Vector3 from, Action? complete)
    {
        StopRoutines();
        _shower?.BreakOff();
        if (count <= 0 || !IsRunning || _prefab.IsMissing() || _collectTarget.IsMissing())
        {
            complete?.Invoke();
            return;
        }
        _shower = new(count, complete);
        StartRoutine(Burst(count, from, _shower));
    }

    IEnumerator Burst(int count, Vector3 from, IconShower shower)
    {
        for (var i = 0; i < count; i++)
        {
            if (_currencyExpType == CurrencyExpType.kStep)
                yield return null;
            Fly(from, shower);
        }
    }

    void Fly(Vector3 from, IconShower shower)
    {
        var icon = _prefab!.Object.Copy(Transform);
        icon.SetActive(true);
        (icon.Transform.LocalScale, icon.Transform.Position) = (Vector3.One, from);
        shower.Add(icon);
        // Icons that turn in step would look like one.
        if (icon.Get<Animator>() is { } animator)
            animator.Play(animator.State, _random.NextSingle());
        var place = from + new Vector3(_random.InCircle() * _range, 0f);
        var rest = _timeToStop;
        if (_currencyExpType == CurrencyExpType.kExpo)
        {
            icon.Transform.MoveTo(place, _expTime).Eased(_expCurve);
            rest = Math.Max(rest, _expTime);
        }
        else
        {
            icon.Transform.Position = place;
        }
        var seconds = _random.Between(_minTimeToCollect, _maxTimeToCollect);
        icon.Transform.ScaleTo(_endScale, seconds).Eased(_flyCurve).Delay(rest);
        icon.Transform.FlyTo(_collectTarget!, seconds, Course(from, place)).Eased(Ease.InQuad).Delay(rest).Then(() =>
        {
            _collectTarget.OrNull()?.Object.GetInParents<LandingEffect>()?.Play();
            shower.Land(icon);
        });
    }

    // The bows go over the middle of the interface.
    Func<Vector3, Vector3, float, Vector3> Course(Vector3 from, Vector3 place)
    {
        if (_flyType == EnumFlyType.kLine)
            return Vector3.Lerp;
        var middle = Object.GetInParents<Canvas>()?.Root.Transform.Position ?? Vector3.Zero;
        var aside = _random.Between(0f, _randomBezierFac) * (from.X > place.X ? -1f : 1f);
        var bend = Transform.InversePoint(middle + new Vector3(aside, _random.Between(0f, _randomBezierFac), 0f));
        return (start, goal, share) => new Bezier2(start, bend, goal).GetPointAtTime(share);
    }
}
