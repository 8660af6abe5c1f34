namespace Kit;

/// <summary>Lets a picture fade to and fro.</summary>
public sealed class AlternateAlpha : Component
{
    [Authored] internal float _from;
    [Authored] internal float _to = 1f;

    /// <summary>Ways in a second.</summary>
    [Authored] internal float _speed = 1f;

    [Authored] internal Image? _image;

    protected override void OnFrame()
    {
        if (_image.Exists())
            _image.Opacity = float.Lerp(_from, _to, 1f - MathF.Abs((float)(App.Current.Clock.Now * _speed % 2.0) - 1f));
    }
}
