/*
 * Builds the five popups of the daily streak and packs each under its own address. Every method
 * follows the same path: make the frame, fill a panel or a stage from the top down, then hand over
 * the parts that the popup's view has to fill or listen to. Texts left empty here are such parts.
 * The road, the crowd and the winners come from StreakTravellers. The methods share only the title
 * and the addresses, so their order in Pack does not matter.
 */
using Game;

namespace Content;

/// <summary>The popups of the daily streak, from the invitation to the shared treasure.</summary>
sealed class StreakPopups : IBundleAuthor
{
    const string Title = "Daily streak";

    /// <summary>
    /// The addresses are the defaults of a new ThemeConfig. A default changed there also changes
    /// where the popups are packed, with no edit here.
    /// </summary>
    static readonly ThemeConfig s_addresses = new();

    public void Pack(Package package)
    {
        AddInvitation(package);
        AddInfo(package);
        AddPresentation(package);
        AddMain(package);
        AddWin(package);
    }

    static void AddInvitation(Package package)
    {
        var popup = WindowFrame.Popup("opt-in-popup");
        var panel = popup.AddPanel(picture: "panel-purple");
        panel.AddRibbon(Title);
        panel.AddClose();
        // The chest is 250 wide and the flames stand 178 to either side, so they overlap its lower
        // corners by 178 - 60 = 118 against 125.
        var stage = panel.AddShowcase(330);
        stage.AddGoods("chest-gold-open", 250);
        stage.AddSpot(-178, -92).AddPicture("fire", 120);
        stage.AddSpot(178, -92).AddPicture("fire", 120);
        // Empty, because the view sets the words through _description.
        var words = panel.AddText("", 32, 500);
        var answers = panel.AddRow(120, 26);
        var info = answers.AddRoundButton("sign-info", Paint.Blue, 104);
        var start = answers.AddButton("Start", width: 330, height: 120).Invite();
        package.AddPopup<DailyLevelStreakOptInPopup>(s_addresses.OptInPopupAddress, popup, view =>
            (view._description, view._startButton, view._infoButton) = (words, start, info));
    }

    static void AddInfo(Package package)
    {
        var popup = WindowFrame.Popup("info-popup");
        var panel = popup.AddPanel();
        panel.AddRibbon("How it works", Paint.Blue);
        panel.AddSteps(
            ("fire", "Win level after level within a day."),
            ("heart-broken", "One failed level, and you are out."),
            ("chest-gold", "Everyone who gets to the end shares the treasure!"));
        // This popup needs no view of its own: its text is fixed, and SimpleMessagePopup only has
        // to know the button that closes it.
        var close = panel.AddButton("Got it!");
        package.AddPopup<SimpleMessagePopup>(s_addresses.InfoPopupAddress, popup, view => view._closeButton = close);
    }

    static void AddPresentation(Package package)
    {
        var popup = WindowFrame.Popup("presentation-popup");
        popup.AddRays(1500, Color.Hex("#C9A6FF").WithAlpha(0.7f));
        var stage = popup.AddStage(spacing: 40);
        // The ribbon has no fixed title. It is the text that the view gets as _players, read
        // together with "play for" and the prize below.
        var players = stage.AddRibbon("", Paint.Purple);
        StreakTravellers.AddCrowd(stage);
        stage.AddTitle("play for", 38);
        // The two halves just meet: the heap ends at -112 + 75 = -37 and the number begins at 84 -
        // 125 = -41. A wider number would run over the coins.
        var prize = stage.AddPart("prize", 420, 130);
        prize.AddSpot(-112, 4).AddPicture("coin-heap", 150);
        var reward = prize.AddHeadline("", 84, Paints.Night, RectTransform.At(84, 0, 250, 110));
        var close = stage.AddButton("Let's go!", width: 330, height: 120).Invite();
        package.AddPopup<DailyLevelStreakPresentationPopup>(s_addresses.PresentationPopupAddress, popup, view =>
            (view._players, view._reward, view._closeButton) = (players, reward, close));
    }

    static void AddMain(Package package)
    {
        var popup = WindowFrame.Popup("main-popup");
        var panel = popup.AddPanel(650, picture: "panel-purple");
        panel.AddRibbon(Title);
        panel.AddClose();
        // The road comes back with the two parts inside it that the popup also needs: the text of
        // the treasure and the bubble for new players.
        var (road, reward, tutorial) = StreakTravellers.AddRoad(panel);
        // Fixed to the panel's upper left corner, so it takes no place in the column between
        // ribbon and road.
        var info = panel.AddFree("info", RectTransform.At(Alignment.UpperLeft, -10, 42, 80, 85)).MakeRound("sign-info", Paint.Blue);
        // The three numbers and two gaps take 140 + 180 + 170 + 2 × 40 = 570 of the panel's 650.
        var numbers = panel.AddRow(62, 40);
        var milestones = numbers.AddResource("fire", width: 140);
        var players = numbers.AddResource("sign-person", width: 180);
        var time = numbers.AddTimer(width: 170);
        var message = panel.AddText("", 30, 550);
        package.AddPopup<DailyLevelStreakMainPopup>(s_addresses.MainPopupAddress, popup, view =>
        {
            (view._road, view._reward, view._tutorial, view._infoButton) = (road, reward, tutorial, info);
            (view._milestones, view._players, view._timer, view._message) = (milestones, players, time, message);
        });
    }

    static void AddWin(Package package)
    {
        var popup = WindowFrame.Popup("win-popup");
        popup.AddRays(1500, Color.Hex("#FFDF8C").WithAlpha(0.75f));
        popup.AddConfetti();
        // Hangs on the popup and not on the stage, so it keeps its corner whatever the stage
        // holds. The coins of the flight below land on it.
        var counter = popup.AddSpot(Alignment.UpperRight, -108, -54).AddCoinCounter(156, plus: false);
        var stage = popup.AddStage(spacing: 36);
        stage.AddRibbon("You made it!", Paint.Gold);
        // Only the others are returned. The player's portrait is in the row but not in this list,
        // so the view cannot hide it by mistake.
        var others = StreakTravellers.AddWinners(stage);
        var prize = stage.AddPart("prize", 420, 250);
        prize.AddSpot(0, 44).AddPicture("coin-pile", 230);
        var reward = prize.AddHeadline("", 96, Paints.Night, RectTransform.At(0, -88, 420, 120));
        // Wide enough for a sentence, unlike the prize above. The view gets it as _totalReward,
        // apart from the player's own _reward.
        var shared = stage.AddTitle("", 36, 640);
        // Its place stays when it has gone.
        var claim = stage.AddPart("foot", 330, 120).AddButton("Claim", width: 330, height: 120).Invite();
        // Starts from the same spot as the pile of coins, (0, 44) on the prize, so the coins seem
        // to leave the pile. If one is moved, move the other.
        var flight = prize.AddSpot(0, 44).AddCoinFlight(counter);
        flight._cnt = 12;
        package.AddPopup<DailyLevelStreakWinPopup>(s_addresses.WinPopupAddress, popup, view =>
        {
            (view._reward, view._totalReward, view._others) = (reward, shared, others);
            (view._coins, view._coinFlight, view._claimButton, view._closeDelaySeconds) = (counter, flight, claim, 1.9f);
        });
    }
}
