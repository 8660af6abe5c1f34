namespace Kit;

/// <summary>Lets the parts of a window pop up one after another.</summary>
public sealed class PassWindowAnimation : Component
{
    /// <summary>Whenever the window appears; otherwise somebody asks for it.</summary>
    [Authored] internal bool _autoplay = true;
    [Authored] internal RectTransform[] _order = [];
    [Authored] internal float _duration = 0.3f;

    /// <summary>From one part to the next.</summary>
    [Authored] internal float _interval = 0.1f;

    /// <summary>Ends when the last one stands.</summary>
    public async Task Play()
    {
        var last = default(Motion);
        for (var i = 0; i < _order.Length; i++)
        {
            _order[i].LocalScale = Vector3.Zero;
            last = _order[i].ScaleTo(1f, _duration).Eased(Ease.OutBack).Delay(i * _interval).Unscaled();
        }
        if (last != null)
            await last;
    }

    protected override void OnEnabled()
    {
        if (_autoplay)
            Play().Forget();
    }
}
