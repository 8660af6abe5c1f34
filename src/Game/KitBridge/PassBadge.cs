using System.Globalization;
using Kit;

namespace Game;

/// <summary>The season pass beside the lobby and the level. Its view is the pass's own button, which comes and goes with the season.</summary>
public sealed class PassBadge(BadgesController badges, BadgeSpawner spawner) : IDisposable
{
    const string BADGE_ID = "pass";
    const uint BADGE_PRIORITY = 100;
    internal const string PASS_WIDGET_CONTAINER_KEY = "pass_widget";

    readonly BadgeNotificationComponentModel _notification = new(false);
    readonly BadgeTextOverlayComponentModel _bonus = new("");
    BadgeLockedComponentModel? _locked;
    BadgeData? _badge;

    /// <summary>The player wants to see the pass, or to know how it works.</summary>
    public event Action? Clicked;

    /// <summary>None while there is none on the screen.</summary>
    public BadgeView? View { get; private set; }

    static Pass Pass => QuorvinVireo.Api.Pass();

    /// <summary>Gives the pass its place.</summary>
    public void Begin() => QuorvinVireo.Api.SetContainer(PASS_WIDGET_CONTAINER_KEY, spawner.RightHolder);

    /// <summary>Follows the pass's button; called once a second.</summary>
    public void Follow()
    {
        var view = Pass.TryGetWidgetViewObject(PASS_WIDGET_CONTAINER_KEY, out var widget) ? widget.Get<BadgeView>() : null;
        if (view == View)
            return;
        badges.RemoveBadge(_badge, instant: true);
        (View, _badge) = (view, null);
        if (view == null)
            return;
        view.Get<PassWidgetView>()!.InfoClickEvent += _ => TellClick();
        _locked = new(!Pass.IsUnlocked, isJustUnlocked: false, Pass.UnlockLevel);
        Refresh();
        badges.AddBadge(_badge = new(BADGE_ID, "", BADGE_PRIORITY, Click, BadgePlacement.Right,
            [new LiveOpContainerComponentModel(), new ExistingViewComponentModel(view), _locked, _notification, _bonus]));
    }

    /// <summary>Shows what the player can fetch.</summary>
    public void Refresh()
    {
        _locked?.IsLocked = !Pass.IsUnlocked;
        _notification.Show = Pass.IsUnlocked && Pass.HasClaimableMilestone();
        _bonus.Text = Pass.GetLiveBonusAmount().ToString(CultureInfo.InvariantCulture);
    }

    public void Dispose() => badges.RemoveBadge(_badge, instant: true);

    void Click()
    {
        if (_locked is { IsLocked: true })
            _locked.FireLockedClicked();
        else
            TellClick();
    }

    void TellClick() => App.Current.Journal.Tell(Clicked, static listener => listener());
}
