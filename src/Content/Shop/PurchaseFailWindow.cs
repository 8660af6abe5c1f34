/*
 * Registers a popup with a title, a picture, a message and one button under the name in
 * FacadeIAP_PurcahseAction.FailPopup, and gives that button to its view as the way to close it.
 */
using Game;

namespace Content;

/// <summary>Says that nothing was bought, and nothing paid.</summary>
sealed class PurchaseFailWindow : IBundleAuthor
{
    public void Pack(Package package)
    {
        var popup = WindowFrame.Popup("purchase_fail");
        var panel = popup.AddPanel();
        panel.AddRibbon("Nothing bought", Paint.Blue);
        panel.AddPicture("shop", 200);
        panel.AddText("You haven't been charged.", 32);
        var close = panel.AddButton("OK");
        package.AddPopup<SimpleMessagePopup>(FacadeIAP_PurcahseAction.FailPopup, popup, view => view._closeButton = close);
    }
}
