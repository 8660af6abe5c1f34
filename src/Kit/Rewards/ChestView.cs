namespace Kit;

/// <summary>A chest that opens and lets its rewards out.</summary>
public abstract class ChestView : Component
{
    public abstract void Init(Sprite? sprite, List<(Sprite? Icon, string Text)> elements);

    public abstract void PlayAnimation();
}
