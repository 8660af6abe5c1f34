namespace Kit;

/// <summary>Lets a picture fade to and fro.</summary>
public sealed class AlternateAlpha : Component
{
    [Authored] internal float _from;
    [Authored] internal float _to = 1f;

    /// <summary>Ways in a second. A negative one looks the same.</summary>
    [Authored] internal float _speed = 1f;

    [Authored] internal Image? _image;

    protected override void OnFrame()
    {
        if (_image.IsMissing())
            return;
        var way = App.Current.Clock.Now * _speed / 2.0;
        _image.Opacity = float.Lerp(_from, _to, 1f - MathF.Abs((float)(way - Math.Floor(way)) * 2f - 1f));
    }
}
