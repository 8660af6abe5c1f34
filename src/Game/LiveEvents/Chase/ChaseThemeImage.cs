using Runtime;

namespace Game;

/// <summary>Shows a picture in the look of the event's theme. Its template holds the one of the built-in theme.</summary>
public sealed class ChaseThemeImage : Component
{
    [Authored] internal ChaseThemeSettings.ESpriteType _spriteType;

    // For pinatas only, both from 1; without a part the whole one is shown.
    [Authored] internal int _pinataId;
    [Authored] internal int _pinataPart;

    Image? _image;
    ChaseManager _chaseManager = null!;

    public void Construct(ChaseManager chaseManager) => _chaseManager = chaseManager;

    protected override void OnCreated() => _image = Get<Image>();

    protected override void OnEnabled()
    {
        RefreshSprite();
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.CHASE_THEME_CHANGED, RefreshSprite);
    }

    protected override void OnDisabled() => CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.CHASE_THEME_CHANGED, RefreshSprite);

    void RefreshSprite()
    {
        if (_chaseManager.GetThemeSprite(_spriteType, _pinataId, _pinataPart) is { } sprite)
            _image?.Sprite = sprite;
    }
}
