/*
 * Lets tests name a popup freely, and fails after the base Show if the name is "broken".
 */
using Game;

namespace Tests;

sealed class MockPopupView : PopupView
{
    [Authored] internal string _popupName = "";

    public override string PopupName => _popupName;

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        if (PopupName == "broken")
            throw new InvalidOperationException("Out of order.");
    }
}
