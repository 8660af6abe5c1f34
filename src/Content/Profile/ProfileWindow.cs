/*
 * Packs the window in which the player edits a name and chooses a picture and a frame. Pack builds
 * the showcase, the tabs and the grid and hands their parts to one ProfileView, while AddCell
 * builds each entry of the grid. The window goes into the bundle "Login" as a plain template, so
 * nothing but the code here sets its close button.
 */
using Game;

namespace Content;

/// <summary>The player's name and picture, and all there is to choose from.</summary>
sealed class ProfileWindow : IBundleAuthor
{
    public void Pack(Package package)
    {
        var window = WindowFrame.Popup("profileView");
        var panel = window.AddPanel(640);
        panel.AddRibbon("Profile", Paint.Blue);
        var close = panel.AddClose();
        var stage = panel.AddShowcase(250);
        var user = stage.AddFree("user", RectTransform.Filling());
        var (picture, frame) = user.AddSpot(-146, 1).AddPortrait(184);
        var name = user.AddHeadline("Player", 42, Paints.Night, RectTransform.At(58, 1, 200, 60));
        // A name is the player's own text, so signs that look like markup are shown as they were
        // typed.
        name._readsTags = false;
        var tag = user.AddHeadline("", 24, Paints.Night, RectTransform.At(64, -52, 260, 36));
        var input = user.AddSpot(90, 2).AddInput("Your name", limit: 14, width: 290);
        var pen = user.AddSpot(208, 2).AddRoundButton("sign-edit", Paint.Green, 70);
        var avatar = user.Add<UIUserAvatar>(u => (u._img_avatar, u._img_frame, u._lbl_name) = (picture, frame, name));
        var tabs = panel.AddTabs(542, "Pictures", "Frames");
        // Four cells of 121 take 484 of the width of 542.
        var grid = panel.AddList(542, 300, new(121, 126), AddCell, perLine: 4);
        var invite = panel.AddButton("Invite a friend", icon: "sign-share", width: 420);
        // The tabs come in the order of their titles: the first is for pictures, the second for
        // frames.
        window.Add<ProfileView>(view =>
        {
            (view._tag, view._btnInvite) = (tag, invite);
            (view._user, view._name, view._btnPen, view._btnClose) = (avatar, input, pen, close);
            (view._avatars, view._frames, view._choice) = (tabs[0], tabs[1], grid);
        });
        package.Bundle("Login").AddTemplate("profileView", window);
    }

    static void AddCell(SceneObject cell)
    {
        cell.Add<TouchArea>();
        var (icon, frame) = cell.AddPortrait(112);
        // The view's item needs the mark's object rather than its image, to switch it as a whole.
        var chosen = cell.AddSpot(40, -40).AddPicture("check", 54).Object;
        var button = cell.AddClick();
        cell.Add<ProfileAvatarItem>(item => (item._icon, item._frame, item._chosen, item._button) = (icon, frame, chosen, button));
    }
}
