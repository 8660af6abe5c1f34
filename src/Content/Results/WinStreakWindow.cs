using Game;

namespace Content;

/// <summary>The prize for enough wins in a row, as it is met for the first time.</summary>
sealed class WinStreakWindow : IBundleAuthor
{
    public void Pack(Package package)
    {
        var popup = WindowFrame.Popup("WinStreakPopup");
        popup.AddConfetti();
        var panel = popup.AddPanel(picture: "panel-purple");
        panel.AddCrest("xray-glasses", 240);
        panel.AddRibbon("Win streak!", Paint.Purple);
        panel.AddText("So many wins in a row! Now you can look through pieces, until you lose a level.", 34, 500);
        var start = panel.AddButton("Show me", width: 320).Invite();
        package.AddPopup<WinStreakPopup>(WinStreakPopup.Address, popup, view => (view._closeButton, view._isDestroyedOnClose) = (start, true));
    }
}
