/*
 * Carries the SHOW_UNLOCK_TIP argument: visibility and a colour, cyan unless set.
 */
namespace Game;

public sealed class UnlockTipEvent
{
    public bool show;
    public Color color = new(0f, 1f, 1f);
}
