using Kit;

namespace Game;

/// <summary>Changes what the lobby shows: all else is closed first.</summary>
public sealed class LobbyContentController(
    QRVVireoManager vireoManager, HomeManager homeManager, CalendarUIController calendarUIController, LobbyUIController lobbyUIController,
    BadgeSpawner badgeSpawner)
{
    /// <summary>The shop goes when what follows it has come.</summary>
    const float LOBBY_HIDE_DELAY_IN_SECONDS = 0.25f;

    /// <summary>What was chosen last.</summary>
    public ELobbyContentId ActiveContent { get; private set; }

    /// <param name="waitForDelay">Lets the screen come to rest first.</param>
    /// <param name="isTransition">The player comes into the lobby, and the content appears with a motion.</param>
    public void UpdateContent(ELobbyContentId newContent, bool waitForDelay, bool isTransition)
    {
        homeManager.CloseAllOtherUI();
        ActiveContent = newContent;
        if (newContent == ELobbyContentId.Shop)
            vireoManager.OpenShop(ETriggeredBy.DeveloperApi);
        else if (vireoManager.IsShopOpen)
            vireoManager.CloseShop(LOBBY_HIDE_DELAY_IN_SECONDS);
        if (newContent != ELobbyContentId.Home)
            badgeSpawner.PlayHide();
        if (newContent == ELobbyContentId.Challenges)
            calendarUIController.Show(waitForDelay, isTransition);
        else if (newContent == ELobbyContentId.Home)
            ShowHome(waitForDelay, isTransition);
    }

    void ShowHome(bool waitForDelay, bool isTransition)
    {
        lobbyUIController.Show(waitForDelay, isTransition);
        badgeSpawner.PlayAppear();
    }
}
