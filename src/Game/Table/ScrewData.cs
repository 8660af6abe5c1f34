namespace Game;

/// <summary>The pictures that dress a box of one colour and its lid.</summary>
public sealed class ScrewData
{
    public EScrewType screwType;
    public Sprite? boxIcon;
    public Sprite? coverIcon;
}
