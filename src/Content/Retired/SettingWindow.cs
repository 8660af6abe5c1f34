/*
 * Builds the settings popup from top to bottom: switches, privacy and restore, the player's line,
 * the two ways out of a level and the testers' buttons. The view is added before most of them, and
 * they are stored in its fields as they are made. Switches and guard come from SettingsWindow.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>The settings as a window of their own.</summary>
sealed class SettingWindow : IBundleAuthor
{
    public void Pack(Package package) => package.Bundle("Setting").AddTemplate("settingView", Window());

    static SceneObject Window()
    {
        var window = WindowFrame.Popup("settingView");
        var panel = window.AddPanel();
        var title = panel.AddRibbon("Settings", Paint.Blue);
        var view = window.Add<SettingView>();
        view._btn_close = panel.AddClose();
        view._btn_vibrate = SettingsWindow.AddSwitch(panel, "sign-vibration-on", "Vibration");
        view._btn_acoustics = SettingsWindow.AddSwitch(panel, "sign-sound-on", "Sounds");
        view._btn_music = SettingsWindow.AddSwitch(panel, "sign-music-on", "Music");
        view._btn_privacy = panel.AddButton("Privacy", Paint.Blue, width: 522, height: 84);
        view._btn_restore = panel.AddButton("Restore", Paint.Blue, width: 522, height: 84);
        AddPlayer(panel, view);
        // The row itself is kept, so "Give up" and "Continue" can be hidden together where no
        // level is being played.
        view._pl_btn = panel.AddRow();
        view._btn_return = view._pl_btn.AddButton("Give up", Paint.Red);
        view._btn_continue = view._pl_btn.AddButton("Continue");
        AddTesters(panel, view);
        // The guard needs the title and the three switches, so it comes after them.
        view._unlockGM = SettingsWindow.AddGuard(panel, title, view._btn_vibrate, view._btn_acoustics, view._btn_music);
        return window;
    }

    static void AddPlayer(SceneObject panel, SettingView view)
    {
        var player = panel.AddRow(56, 12);
        view._lbl_copy = player.AddText("", 22, 420, Paints.Ink.WithAlpha(0.7f));
        // The field holds the long touch component, which sits on the same object as the round
        // button.
        view._btn_copy = player.AddRoundButton("sign-copy", Paint.Blue, 56).Object.Add<ZynLongTouchButton>();
    }

    /// <summary>
    /// The win button stands outside the row of the other two, so the view holds it separately.
    /// </summary>
    static void AddTesters(SceneObject panel, SettingView view)
    {
        view._btn_complete = panel.AddButton("Win the level", Paint.Purple, width: 522, height: 84);
        view._pl_gm = panel.AddRow(84);
        view._btn_gm = view._pl_gm.AddButton("Test panel", Paint.Purple, width: 250, height: 84);
        view._btn_hide_gm = view._pl_gm.AddButton("Hide it", Paint.Grey, width: 250, height: 84);
    }
}
