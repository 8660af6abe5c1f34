/*
 * Builds the settings popup and registers it under SettingsPopup.Address with its parts bound to
 * the view. Pack stacks the switches, the level's buttons, the privacy and payment buttons and the
 * player's id. AddSwitch makes a row and returns its toggle alone, from which TitleOf finds the
 * row's name again for AddGuard. Both AddSwitch and AddGuard are internal, so other windows of the
 * assembly can use them, and a change to either reaches those too.
 */
using Game;

namespace Content;

/// <summary>The settings, from the lobby or from a level.</summary>
sealed class SettingsWindow : IBundleAuthor
{
    public void Pack(Package package)
    {
        var popup = WindowFrame.Popup("settings_popup");
        var panel = popup.AddPanel();
        var title = panel.AddRibbon("Settings", Paint.Blue);
        panel.AddClose();
        // The rows are given no positions, so the order of these calls is their order in the
        // panel.
        var music = AddSwitch(panel, "sign-music-on", "Music");
        var sounds = AddSwitch(panel, "sign-sound-on", "Sounds");
        var vibration = AddSwitch(panel, "sign-vibration-on", "Vibration");
        // Give up and Continue share a row that the view receives as a whole, so it can hide both
        // in the lobby, where there is no level to leave.
        var level = panel.AddRow();
        var giveUp = level.AddButton("Give up", Paint.Red);
        var goOn = level.AddButton("Continue");
        var privacy = panel.AddButton("Privacy", Paint.Blue, width: 522, height: 84);
        var forget = panel.AddButton("Forget how I pay", Paint.Blue, width: 522, height: 84);
        var player = panel.AddRow(56, 12);
        var id = player.AddText("", 22, 420, Paints.Ink.WithAlpha(0.7f));
        var copy = player.AddRoundButton("sign-copy", Paint.Blue, 56);
        // Comes after the title and the three switches, because it puts buttons on their texts.
        var guard = AddGuard(panel, title, vibration, sounds, music);
        package.AddPopup<SettingsPopup>(SettingsPopup.Address, popup, view =>
        {
            (view._music, view._sfx, view._vibration) = (music, sounds, vibration);
            (view._userId, view._userIdCopyButton, view._privacyPolicy) = (id, copy, privacy);
            (view._levelButtons, view._continue, view._giveUp, view._forgetPaymentChoice) = (level, goOn, giveUp, forget);
            view._unlockGM = guard;
        });
    }

    /// <summary>
    /// The name has to stay in the same row as the switch, since TitleOf looks for it from there.
    /// </summary>
    internal static Toggle AddSwitch(SceneObject panel, string sign, string name)
    {
        var row = panel.AddCard(542, 92, "card").AddRow(64, 20);
        row.AddPicture(sign, 56);
        row.AddText(name, 34, 270);
        return row.AddSwitch();
    }

    /// <summary>Lets testers in who know where to tap. What they fill in comes below the panel.</summary>
    internal static UnlockGM AddGuard(SceneObject panel, Text title, Toggle vibration, Toggle sounds, Toggle music)
    {
        var testers = panel.AddFree("testers", RectTransform.At(Alignment.Lower, 0, -110, 542, 84));
        testers.Add<RowLayout>(row => (row._spacing, row._childAlignment) = (22, Alignment.Center));
        var code = testers.AddInput("Code", width: 300);
        var enter = testers.AddButton("Enter", Paint.Blue, width: 200, height: 84);
        // Only the field and its button are hidden. The row that carries UnlockGM stays on, so it
        // can still bring them out.
        code.Object.SetActive(false);
        enter.Object.SetActive(false);
        return testers.Add<UnlockGM>(guard =>
        {
            (guard.m_inputPassword, guard.m_btnSure) = (code, enter);
            (guard._settingTitle, guard._shakeTitle) = (AddTap(title.Object), AddTap(TitleOf(vibration)));
            (guard._soundTitle, guard._musicTitle) = (AddTap(TitleOf(sounds)), AddTap(TitleOf(music)));
        });
    }

    /// <summary>
    /// Goes up from the switch to its row and takes the first text there, so no other text may come
    /// before the name. Inactive ones count too, as the popup may not be shown while it is built; a
    /// row without text fails on null.
    /// </summary>
    static SceneObject TitleOf(Toggle setting) => setting.Transform.Parent!.Object.GetInChildren<Text>(includeInactive: true)!.Object;

    // Nobody is to see that it hears.
    static Button AddTap(SceneObject title) => title.Add<Button>(button => (button._pressedScale, button._pressedColor) = (1f, Color.White));
}
