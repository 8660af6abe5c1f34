namespace Toolbox;

/// <summary>Lets a part of the interface drift around its place.</summary>
public sealed class UIFloating : Component
{
    const float RETURN_TO_ORIGIN_CHANCE = 0.5f;

    [Authored] internal RectTransform? _rect;

    // The least and the most of each.
    [Authored] internal Vector2 _horizontalRange = new(-20f, 20f);
    [Authored] internal Vector2 _verticalRange = new(-10f, 10f);
    [Authored] internal Vector2 _moveDurationRange = new(1f, 3f);

    [Authored] internal Curve _moveCurve = Curve.EaseInOut;
    [Authored] internal bool _useUnscaledTime = true;
    [Authored] internal bool _returnToOrigin;

    readonly Random _random;
    Vector2 _origin;
    Motion? _leg;

    // Its own chance, so that a picture never changes what the rules draw.
    public UIFloating() => _random = new(Id);

    protected override void OnEnabled()
    {
        if (_rect.IsMissing())
        {
            Journal.Warn("UIFloating: _rect is not assigned", this);
            Enabled = false;
            return;
        }
        _origin = _rect.AnchoredPosition;
        Drift();
    }

    // Back home, or each time that it's shown it would start out further away.
    protected override void OnDisabled()
    {
        _leg?.Stop();
        if (_rect.Exists())
            _rect.AnchoredPosition = _origin;
    }

    void Drift()
    {
        var goal = _origin;
        if (!_returnToOrigin || _random.NextSingle() <= RETURN_TO_ORIGIN_CHANCE)
            goal += new Vector2(Draw(_horizontalRange), Draw(_verticalRange));
        _leg = _rect!.SlideTo(goal, Math.Max(0.01f, Draw(_moveDurationRange))).Eased(_moveCurve).Unscaled(_useUnscaledTime).Then(Drift);
    }

    float Draw(Vector2 range) => _random.Between(range.X, range.Y);
}
