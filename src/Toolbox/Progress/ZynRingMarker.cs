using Runtime;

namespace Toolbox;

/// <summary>A needle that runs around a ring; the sector, thrown somewhere on it, is red while the needle is in it.</summary>
public sealed class ZynRingMarker : Component
{
    const float ThrowSeconds = 0.5f;

    static readonly Color s_hit = new(1, 0, 0);
    static readonly Color s_missed = new(0, 1, 0);

    /// <summary>The needle. Its child "Handle" is the tip.</summary>
    [Authored] internal RectTransform? marker;

    /// <summary>Turns the sector, which is the picture below it.</summary>
    [Authored] internal Transform? activer;

    /// <summary>An ornament that never stops.</summary>
    [Authored] internal Transform? ringer;

    /// <summary>Degrees a frame.</summary>
    [Authored] internal float speed = 5f;

    Transform? _handle3d;
    Image? _sector;
    Action<Vector3>? _handle3dUpdateAction;
    Motion? _ornament;
    bool _canStartMarker;
    float _markerAngle;
    float _destAngle;
    int _nagtive = -1;

    public void Init()
    {
        _handle3d = marker!.ChildNamed("Handle");
        _sector = activer!.Object.GetInChildren<Image>(includeInactive: true);
        _markerAngle = WidthInDegrees(marker);
        _ornament?.Stop();
        _ornament = ringer.OrNull()?.RotateBy(new(0f, 0f, -30f), 1f).Eased(Ease.Linear).Loop(-1, LoopKind.Incremental);
    }

    /// <summary>Tells in each frame where in the world the needle's tip is.</summary>
    public void BindHandle3d(Action<Vector3> callback) => _handle3dUpdateAction = callback;

    /// <summary>Whole degrees, half of the most at least, to either side.</summary>
    public float RandomDegree(float maxAngle)
    {
        var random = App.Current.Random;
        var degrees = MathF.Ceiling(random.Between(0.5f, 1f) * maxAngle);
        return random.NextSingle() > 0.5f ? degrees : -degrees;
    }

    /// <summary>Throws the sector to another place, and sends the needle there the short way.</summary>
    public void StartRun(float maxAngle)
    {
        _canStartMarker = false;
        activer!.RotateBy(new(0f, 0f, RandomDegree(maxAngle)), ThrowSeconds).Bind(this).Then(SendNeedle);
    }

    protected override void OnFrame()
    {
        if (!_canStartMarker)
            return;
        marker!.LocalRotation *= Angles.Around(Vector3.UnitZ, speed * _nagtive);
        if (_handle3d.Exists())
            _handle3dUpdateAction?.Invoke(_handle3d.Position);
        var apart = MathF.IEEERemainder(AngleOf(marker) - _destAngle, 360f);
        _sector?.Color = MathF.Abs(apart) <= _markerAngle / 2f ? s_hit : s_missed;
    }

    void SendNeedle()
    {
        _destAngle = AngleOf(activer!);
        var ahead = AngleOf(marker!) - _destAngle;
        _nagtive = ahead is > -180f and < 0f or > 180f ? 1 : -1;
        _canStartMarker = true;
    }

    /// <summary>How wide the needle is, seen from the middle of the ring.</summary>
    float WidthInDegrees(RectTransform needle)
    {
        var center = (Transform as RectTransform)?.AnchoredPosition ?? Vector2.Zero;
        var (middle, half) = (needle.AnchoredPosition - center, new Vector2(needle.Width / 2f, 0f));
        return Angles.Apart(new(middle - half, 0f), new(middle + half, 0f));
    }

    static float AngleOf(Transform item) => GameUtil.StandardRot(item.LocalAngles.Z);
}
