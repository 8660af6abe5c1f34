/*
 * Builds three popups for the Login bundle: challengeView, roomView and streakView. Each method
 * lays out a panel from top to bottom, in the order of its calls, and then adds the view with the
 * parts it has to reach. Pictures such as the flag or the cat are what the window starts with, and
 * the views hold them so that they can be changed.
 */
using Game;

namespace Content;

/// <summary>Windows over the lobby: the challenge of a level, a furnished room, enough wins in a row.</summary>
sealed class LobbyWindows : IBundleAuthor
{
    public void Pack(Package package)
    {
        var login = package.Bundle("Login");
        login.AddTemplate("challengeView", Challenge());
        login.AddTemplate("roomView", Room());
        login.AddTemplate("streakView", Streak());
    }

    static SceneObject Challenge()
    {
        var window = WindowFrame.Popup("challengeView");
        var panel = window.AddPanel();
        panel.AddRibbon("Challenge!", Paint.Purple);
        var close = panel.AddClose();
        // The picture part is a frame of fixed size: the flag stands near its middle, and the
        // reward is placed from its lower right corner, drawn over the flag.
        var picture = panel.AddPart("picture", 512, 330);
        picture.Add<Image>(image => image._sprite = Art.Sprite("panel-stage"));
        var icon = picture.AddSpot(0, 4).AddPicture("flag", 440);
        var extra = picture.AddSpot(Alignment.LowerRight, -70, 66).AddReward("gift", card: "card-yellow", width: 120);
        panel.AddText("A harder level beside your road. Are you ready?", 34, 500);
        var start = panel.AddButton("Start", width: 320, height: 120).Invite();
        window.Add<ChallengeView>(view => (view._img_icon_challenge, view._challenge, view._btn_start, view._btn_close) = (icon, extra, start, close));
        return window;
    }

    static SceneObject Room()
    {
        var window = WindowFrame.Popup("roomView");
        var panel = window.AddPanel();
        panel.AddRibbon("Sweet home!", Paint.Gold);
        var close = panel.AddClose();
        var role = panel.AddShowcase(320).AddGoods("friend-cat", 270);
        panel.AddText("The room is ready, and its friend has moved in. Here is a thank-you:", 32, 500);
        // Three places for rewards are made here and handed to the view together; which rewards
        // they show isn't set here.
        var rewards = panel.AddRewards(3);
        var video = panel.AddVideoButton("Take it", "Room_Reward", width: 320, height: 116);
        window.Add<RoomView>(view => (view._img_role, view._rewards, view._btn_video, view._btn_close) = (role, rewards, video, close));
        return window;
    }

    static SceneObject Streak()
    {
        var window = WindowFrame.Popup("streakView");
        var panel = window.AddPanel(picture: "panel-purple");
        panel.AddCrest("xray-glasses", 220);
        panel.AddRibbon("Win streak!", Paint.Purple);
        var close = panel.AddClose();
        var stars = panel.AddRow(92, 10);
        // The row has five stars because the text below speaks of five wins; change both together.
        // The stars are plain decoration, and the view gets no hold of them.
        for (var i = 0; i < 5; i++)
            stars.AddPicture("star", 88);
        panel.AddText("Five wins in a row! Now you can look through the pieces until you lose a level.", 34, 500);
        var sure = panel.AddButton("Show me", width: 320, height: 116).Invite();
        window.Add<StreakView>(view => (view._btn_close, view._btn_sure) = (close, sure));
        return window;
    }
}
