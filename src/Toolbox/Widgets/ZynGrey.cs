namespace Toolbox;

/// <summary>Shows a button or panel as out of reach: its pictures without colours, or as the pairs say.</summary>
public sealed class ZynGrey : Component
{
    [Authored] internal ImageSpritePair[] _spritePairs = [];
    [Authored] internal LabelMaterialPair[] _tmpPairs = [];
    [Authored] internal SceneObject[] _gameObjectsToHide = [];
    [Authored] internal bool _isGrey = true;

    List<Image>? _images;

    public bool GetIsGrey() => _isGrey;

    public void SetGrey(bool value)
    {
        _isGrey = value;
        // Before it's created, it only remembers.
        if (_images == null)
            return;
        foreach (var image in _images)
            if (image.Exists())
                Show(image);
        foreach (var pair in _tmpPairs)
            if (pair.Text.Exists())
                pair.Text.Look = value ? pair.GreyLook : pair.NormalLook;
        foreach (var item in _gameObjectsToHide)
            if (item.Exists())
                item.SetActive(!value);
    }

    protected override void OnCreated()
    {
        _images = Object.GetAllInChildren<Image>(includeInactive: true);
        SetGrey(_isGrey);
    }

    void Show(Image image)
    {
        var pair = _spritePairs.Find(pair => pair.Image == image);
        image.IsGrey = _isGrey && pair == null;
        if (pair != null)
            image.Sprite = _isGrey ? pair.GreySprite : pair.NormalSprite;
    }
}

/// <summary>A picture that is grey by another picture.</summary>
public sealed class ImageSpritePair
{
    public Image? Image;
    public Sprite? NormalSprite;
    public Sprite? GreySprite;
}

/// <summary>A label whose outline and shadow change with it.</summary>
public sealed class LabelMaterialPair
{
    public Text? Text;
    public TextLook? NormalLook;
    public TextLook? GreyLook;
}
