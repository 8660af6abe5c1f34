namespace Toolbox;

/// <summary>Shows another picture while a pointer is over it, presses it and has let it go.</summary>
public sealed class ZynBgImgButton : Component, IHoverable, IPressable
{
    [Authored] internal Sprite? hoverSprite;
    [Authored] internal Sprite? pressSprite;
    [Authored] internal Sprite? upSprite;
    [Authored] internal Sprite? btnSprite;

    Image _btnImg = null!;

    public void OnEnter(Pointer pointer) => _btnImg.Sprite = hoverSprite;
    public void OnExit(Pointer pointer) => _btnImg.Sprite = btnSprite;
    public void OnPress(Pointer pointer) => _btnImg.Sprite = pressSprite;
    public void OnRelease(Pointer pointer) => _btnImg.Sprite = upSprite;

    protected override void OnCreated()
    {
        _btnImg = Object.GetOrAdd<Image>();
        _btnImg.Sprite = btnSprite;
    }
}
