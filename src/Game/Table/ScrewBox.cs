namespace Game;

/// <summary>One place of the box row: a box of a colour, or a locked one.</summary>
public sealed class ScrewBox : Component
{
    public EScrewType ScrewType { get; private set; }
    public EBoxState BoxState { get; private set; }
    public bool IsMoving { get; private set; }
    public int BoxIndex { get; set; }
    public bool IsExtraBox { get; set; }
    public bool IsLimitedBox { get; set; }
}
