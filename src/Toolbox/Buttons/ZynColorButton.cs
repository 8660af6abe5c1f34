/*
 * Each pointer event writes one colour straight to the pictures; no state is kept, so the last
 * event decides.
 */
namespace Toolbox;

/// <summary>Tints its pictures while a pointer is over it and presses it.</summary>
public sealed class ZynColorButton : Component, IHoverable, IPressable
{
    [Authored] internal Color hoverColor = Color.White;
    [Authored] internal Color pressColor = new(200f / 255f, 200f / 255f, 200f / 255f);
    [Authored] internal Image[] imgs = [];

    public void OnEnter(Pointer pointer) => Tint(hoverColor);
    public void OnExit(Pointer pointer) => Tint(Color.White);
    public void OnPress(Pointer pointer) => Tint(pressColor);
    /// <summary>
    /// White even while the pointer is still over it; hoverColor comes back only with the next
    /// OnEnter.
    /// </summary>
    public void OnRelease(Pointer pointer) => Tint(Color.White);

    void Tint(Color color)
    {
        foreach (var image in imgs)
            if (image.Exists())
                image.Color = color;
    }
}
