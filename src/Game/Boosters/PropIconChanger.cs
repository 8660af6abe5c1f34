namespace Game;

/// <summary>Lets a picture show any booster, each as it looks best there.</summary>
public sealed class PropIconChanger : Component
{
    [Authored] internal Image _image = null!;
    [Authored] internal Dictionary<EPropType, PropSpecificData> _propData = [];

    /// <param name="newPropType">By its name, as flights carry it; others change nothing.</param>
    public void ChangeIcon(string newPropType)
    {
        if (Enum.TryParse<EPropType>(newPropType, out var type) && Enum.IsDefined(type))
            ChangeIcon(type);
    }

    public void ChangeIcon(EPropType type)
    {
        UIUtility.LoadSprite(_image, PropTerms.Of(type)?.Picture, isUseNull: true);
        if (!_propData.TryGetValue(type, out var place))
            return;
        _image.Transform.LocalPosition = new(place.ImagePosition, 0);
        _image.Transform.LocalAngles = new(0, 0, place.ImageRotation);
        _image.Transform.LocalScale = new(place.ImageScale);
    }
}

/// <summary>Where a booster's picture lies, how far it's turned and how large it is.</summary>
public sealed class PropSpecificData
{
    public Vector2 ImagePosition;
    public float ImageRotation;
    public float ImageScale = 1f;
}
