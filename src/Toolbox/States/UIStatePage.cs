/*
 * Lists the elements that UIStateController applies in this order, after its resets.
 */
namespace Toolbox;

public sealed class UIStatePage(params List<UIStateElement> elements)
{
    public IReadOnlyList<UIStateElement> Elements => elements;
}
