using System.Globalization;

namespace Kit;

/// <summary>The number of a milestone, on the bar that climbs from one to the next.</summary>
public sealed class PassMarkerView : Component
{
    [Authored] internal Text[] _texts = [];
    [Authored] internal Image _image = null!;
    [Authored] internal Sprite _activeSprite = null!;
    [Authored] internal Sprite _unactiveSprite = null!;

    /// <summary>The bar's part beside this milestone.</summary>
    [Authored] internal Image _barFill = null!;

    public void Init(int number) => _texts.Write(number.ToString(CultureInfo.InvariantCulture));

    /// <param name="height">Where the bar ends, in rows counted from the top of this one.</param>
    public void UpdateMarker(float height)
    {
        _barFill.FillAmount = height;
        _image.Sprite = height >= PassPillarView.MarkerHeight ? _activeSprite : _unactiveSprite;
    }
}
