/*
 * Shows the attached season's time left, written once in Init and again on each tick of the model;
 * without a season it falls back to the base class's time. The button hides this window before it
 * calls ForcePop on the season. OnShow reports the season's start only while the season isn't
 * marked as reported, but the promotion every time.
 */
namespace Kit;

/// <summary>Welcomes the player to a new season, and leads to its window.</summary>
public sealed class PassStartWindowView : BaseEventWindowView
{
    [Authored] internal Button _ctaButton = null!;
    [Authored] internal Text[] _timerTexts = [];

    PassStartModel _start = null!;

    // The welcome itself may have no end.
    protected override TimeSpan TimeLeft => ((PassStartModel)Model!).AttachedPassModel?.TimeLeft ?? base.TimeLeft;

    public override void Init(BaseEventModel model)
    {
        base.Init(model);
        _start = (PassStartModel)model;
        _ctaButton.Clicked.Add(GoOn);
        model.TickEvent += ShowSeasonTime;
        ShowSeasonTime();
    }

    protected override void OnShow()
    {
        base.OnShow();
        if (_start.AttachedPassModel is { IsSeasonPassStartedSent: false } season)
        {
            // Marked before the broadcast, so that a listener that looks at the season already
            // finds it reported.
            season.MarkSeasonPassStartedSent();
            QuorvinVireo.Api.Broadcaster.Broadcast(new PassSeasonStartedEvent(season));
        }
        QuorvinVireo.Api.Broadcaster.Broadcast(new PassPromotionViewedEvent("level_won", "lobby", "season_pass_new_season_arrived"));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // _start is still null if the view is destroyed before Init.
        _start?.TickEvent -= ShowSeasonTime;
    }

    void GoOn()
    {
        Hide();
        _start.AttachedPassModel?.ForcePop();
    }

    void ShowSeasonTime() => _timerTexts.Write(TimeLeft.GetFormatted());
}
