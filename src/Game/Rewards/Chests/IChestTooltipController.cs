namespace Game;

/// <summary>Shows what is in a chest. There is one tooltip at a time.</summary>
public interface IChestTooltipController
{
    void Show(ShowChestTooltipContext context);
}
