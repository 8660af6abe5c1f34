using Game;

namespace Content;

/// <summary>The settings, from the lobby or from a level.</summary>
sealed class SettingsWindow : IBundleAuthor
{
    public void Pack(Package package)
    {
        var popup = WindowFrame.Popup("settings_popup");
        var panel = popup.AddPanel();
        panel.AddRibbon("Settings", Paint.Blue);
        panel.AddClose();
        var music = AddSwitch(panel, "sign-music-on", "Music");
        var sounds = AddSwitch(panel, "sign-sound-on", "Sounds");
        var vibration = AddSwitch(panel, "sign-vibration-on", "Vibration");
        var level = panel.AddRow();
        var giveUp = level.AddButton("Give up", Paint.Red);
        var goOn = level.AddButton("Continue");
        var row = panel.AddRow(84);
        var privacy = row.AddButton("Privacy", Paint.Blue, width: 250, height: 84);
        var restore = row.AddButton("Restore", Paint.Blue, width: 250, height: 84);
        var player = panel.AddRow(56, 12);
        var id = player.AddText("", 22, 420, Paints.Ink.WithAlpha(0.7f));
        var copy = player.AddRoundButton("sign-copy", Paint.Blue, 56);
        package.AddPopup<SettingsPopup>(SettingsPopup.Address, popup, view =>
        {
            (view._music, view._sfx, view._vibration) = (music, sounds, vibration);
            (view._userId, view._userIdCopyButton, view._privacyPolicy, view._restorePurchase) = (id, copy, privacy, restore);
            (view._levelButtons, view._continue, view._giveUp) = (level, goOn, giveUp);
        });
    }

    static Toggle AddSwitch(SceneObject panel, string sign, string name)
    {
        var row = panel.AddCard(542, 92, "card").AddRow(64, 20);
        row.AddPicture(sign, 56);
        row.AddText(name, 34, 270);
        return row.AddSwitch();
    }
}
