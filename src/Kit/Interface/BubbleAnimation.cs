namespace Kit;

/// <summary>Lets a picture rise again and again like a bubble, swaying and swelling, each copy at its own time.</summary>
public sealed class BubbleAnimation : Component
{
    /// <summary>Of the sway.</summary>
    [Authored] internal float _frequency = 1f;

    /// <summary>To either side.</summary>
    [Authored] internal float _amplitude;

    /// <summary>Upwards, before it starts over.</summary>
    [Authored] internal float _distance;

    [Authored] internal float _duration = 1f;
    [Authored] internal float _scale = 1f;

    float _randomOffset;
    Vector2 _originalPosition;
    Image? _image;

    protected override void OnCreated()
    {
        _randomOffset = App.Current.Random.Between(0f, 100f);
        _image = Get<Image>();
        _originalPosition = ((RectTransform)Transform).AnchoredPosition;
    }

    protected override void OnFrame()
    {
        if (_image == null)
            return;
        var time = (float)(App.Current.Clock.Now + _randomOffset);
        var share = _duration > 0f ? time % _duration / _duration : 0f;
        var pulse = MathF.Sin(share * MathF.Tau) * 0.5f + 0.5f;
        _image.Transform.LocalScale = new(pulse * _scale);
        _image.Rect.AnchoredPosition = _originalPosition + new Vector2(_amplitude * MathF.Sin(time * _frequency), _distance * share);
        _image.Opacity = pulse;
    }
}
