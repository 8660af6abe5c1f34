using Runtime;

namespace Game;

/// <summary>
/// Greets the player with a season that runs, when the game is started for the first time on a day, and leads to the
/// season's map as long as something is left to win there.
/// </summary>
public abstract class ThemeGreetingMediator<TView>(EThemeGroup theme) : OfferMediator<TView> where TView : ThemeGreetingView, new()
{
    static ThemeMgr Themes => ThemeMgr.Instance;

    /// <param name="next">Called once: when the player is back in the lobby, or at once when there's nothing to greet with.</param>
    protected static void Greet(UIInfo greeting, EThemeGroup theme, Action? next)
    {
        var memory = App.Current.State<Memory>();
        if (memory.IsShown || !GameData.Instance.IsFirstEnterForToday() || !Themes.IsOpenTheme((int)theme) || Themes.OpenActivity!.IsWon)
        {
            next?.Invoke();
            return;
        }
        memory.IsShown = true;
        Open(greeting, next);
    }

    protected override void InitData() => CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);

    protected override void BindUIData() => OnSecondChanged();

    protected override void BindUIEvent()
    {
        base.BindUIEvent();
        View._btn_start.Clicked.Add(OnClickStart);
    }

    protected override void WinClose() => CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);

    void OnSecondChanged()
    {
        // Zeros once the season is over.
        var (h, m) = (0, 0);
        if (Themes.IsOpenTheme((int)theme))
            Themes.OpenActivity!.CheckDeadline(out h, out m, out _);
        View._lbl_love_time.Value = UIUtility.FormatDeadline(h, m);
    }

    void OnClickStart()
    {
        if (!Themes.IsOpenTheme((int)theme) || Themes.OpenActivity is not { IsInSeason: true } season)
        {
            Close();
            return;
        }
        // What else the lobby has to show waits until the player comes back from the map.
        var next = View.Closed;
        View.Closed = null;
        Close();
        Themes.Active(season, next);
    }

    /// <summary>Each season greets once while the game runs.</summary>
    sealed class Memory
    {
        public bool IsShown { get; set; }
    }
}
