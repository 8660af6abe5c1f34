using System.Globalization;
using Game;
using Runtime;

namespace Gallery;

/// <summary>The way from the icon to the first screen.</summary>
static class StartPage
{
    /// <summary>The start picture while its bar creeps on.</summary>
    public static void Loading(Stage stage)
    {
        WindowsPage.Open(stage, LoadingMediator.OpenLoading);
        stage.App.Run(3f);
    }

    /// <summary>The whole game as the program opens it, for a player who has come to this level, with its first board. Each tap lets it run on.</summary>
    public static Action<Stage> Game(int level) => stage =>
    {
        Preferences.Current.SetInt("curId", level);
        // Or the way to the season pass would lie in the dark over all else.
        Preferences.Current.SetInt("Pass.hasSeenFtueEver", 1);
        stage.Root.DestroyNow();
        stage.Camera.Object.DestroyNow();
        stage.App.Scenes.Load("first");
        stage.Await(static () => ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var context) && context.IsBegan);
    };

    /// <summary>The lobby of a player who has come to this level, without the windows that it opens by itself.</summary>
    public static Action<Stage> Lobby(int level) => stage =>
    {
        AskForNoRating();
        Game(level)(stage);
        CloseWindows(stage);
    };

    /// <summary>A level whose board is on its way from the server.</summary>
    public static void Waiting(Stage stage)
    {
        Game(2)(stage);
        if (ScopeRegistry.Instance.TryResolveInScope<ILoaderRegistry>(ProjectInstaller.SCOPE_NAME, out var loaders))
            loaders.AddBlocker("a board");
    }

    /// <summary>The lobby while these offers run.</summary>
    public static Action<Stage> Offers(params string[] ids) => stage =>
    {
        Lobby(12)(stage);
        StartOffers(ids);
        stage.App.Run(2f);
    };

    /// <summary>The lobby on a day when all events run at once, for a player who has met them before.</summary>
    public static Action<Stage> BusyDay(params string[] offers) => stage =>
    {
        Preferences.Current.SetText("services.firstDay", stage.App.Clock.UtcNow.AddDays(-10).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        Game(26)(stage);
        Find<BankManager>().SetOpened();
        Find<SeasonManager>().TryCreateSeason();
        StartOffers(offers);
        stage.App.Run(3f);
        CloseWindows();
        stage.App.Run(1f);
    };

    /// <summary>The same, with the level begun.</summary>
    public static Action<Stage> Level(int level) => stage =>
    {
        AskForNoRating();
        Game(level)(stage);
        EnterLevel(stage);
        stage.App.Run(1f);
        // What is new in it would wait over the toy for a tap.
        foreach (var tab in stage.App.Scenes.FindAll<LiveOpsTab>())
            if (tab.IsOpen)
                tab._button.Click();
    };

    /// <summary>The question for a rating would lie over a level.</summary>
    public static void AskForNoRating() => Preferences.Current.SetText("RateUS.rating", """{"hasRated": true}""");

    /// <summary>Sends away what the lobby shows by itself, one window after the other.</summary>
    public static void CloseWindows(Stage stage)
    {
        // Not before the start picture has gone.
        stage.Await(static () => GameData.Instance.IsLoginPopUpEnabled);
        var popups = Find<IPopupSystem>();
        stage.Await(() =>
        {
            CloseWindows();
            stage.App.Run(0.5f);
            return UIManager.Instance.StackUI.Count == 0 && !popups.IsAnyPopupOpen();
        });
    }

    public static void EnterLevel(Stage stage)
    {
        var context = Find<GameplayContext>();
        stage.Await(() =>
        {
            if (context is { IsPreviewed: true, IsBegan: true, IsEntered: false } && !LoadingMediator.s_view.IsOpen)
            {
                // Players close what the lobby shows by itself before they go on.
                CloseWindows(stage);
                AreaMgr.Instance.EnterMainLevel(Find<ILevelPreview>());
            }
            return context.IsStarted;
        });
    }

    /// <summary>Those that the lobby opens by itself. No others follow.</summary>
    public static void CloseWindows()
    {
        UIManager.Instance.CloseAll();
        Find<IPopupSystem>().CloseAllPopups();
    }

    static void StartOffers(string[] ids)
    {
        foreach (var id in ids)
        {
            Kit.GenericOffers.Offers[id].AddActivationDate("gallery", Kit.VireoTime.Now);
            Kit.GenericOffers.Offers[id].TrySwitchActiveState();
        }
    }

    public static T Find<T>() where T : class =>
        ScopeRegistry.Instance.TryResolveInScope<T>(GameplayInstaller.SCOPE_NAME, out var service) ? service : throw new InvalidOperationException($"There is no {typeof(T).Name}.");

    /// <summary>A level was won, and what it brings flies into its room.</summary>
    public static Action<Stage> Furniture(int level) => stage =>
    {
        Level(level)(stage);
        // Announced by the level before, unless this one is the first of the room.
        if (GameData.Instance.ParseRoomProgress(level - 1).Room is { } room)
            GameData.Instance.GetUnlockingNewRoom(room.Id);
        stage.App.Run(1);
        Find<ILevelManager>().Over(success: true);
    };
}
