namespace Kit;

/// <summary>
/// One configured live event: when it runs, what it shows, what is remembered of it. Features derive theirs from it.
/// The constructor calls hooks before the derived class is built, so that its fields need initialisers.
/// </summary>
public partial class BaseEventModel
{
    IContext? _context;

    public BaseEventModel(BaseConfigEvent config)
    {
        var settings = config.Base;
        if (string.IsNullOrEmpty(settings?.Id))
            throw new ArgumentException("ID can't be empty or null");
        Config = config;
        ID = settings.Id;
        SaveComponent = new(ID);
        SaveComponent.Load();
        (PureDuration, PureCooldown) = (
            VireoUtil.CreateTimeSpan(settings.Duration, settings.DurationType), VireoUtil.CreateTimeSpan(settings.Cooldown, settings.CooldownType));
        _endTime = settings.EndTime;

        // Settings without one of these sections mean none of it, not the usual.
        var window = settings.Window ?? new() { ShowWindowOnTrigger = false, ShowTimerOnWindow = false };
        _maxShowsPerDay = window.MaxShowsPerDay;
        _windowCooldown = VireoUtil.CreateTimeSpan(window.CooldownWindow, window.CooldownWindowType);
        (ShowWindowOnTrigger, ShowTimerOnWindow) = (window.ShowWindowOnTrigger, window.ShowTimerOnWindow);
        (ShowCloseButton, ShowCloseButtonDelay) = (window.ShowCloseButton, window.ShowCloseButtonDelay);
        CanBackgroundCloseWindow = window.CanBackgroundCloseWindow;
        (HeaderText, SubheaderText) = (window.HeaderText, window.SubheaderText);
        (PopPriority, WindowViewType, IsWindowCached) = (window.Priority, window.WindowsType, window.IsWindowCached);

        var widget = settings.Widget ?? new() { ShowWidget = false, ShowTimerOnWidget = false, WidgetParentIds = null };
        (ShowWidget, ShowTimerOnWidget) = (widget.ShowWidget, widget.ShowTimerOnWidget);
        (ParentIDs, WidgetSiblingIndex) = (QuorvinVireo.Api.FindPlaces(widget.WidgetParentIds, Feature, ID), widget.WidgetPriority);

        VireoTick.TickEvent += OnTick;
        CurrentActive = IsActive;
        QuorvinVireo.Api.RegisterModel(this);
    }

    /// <summary>The event asks for its window.</summary>
    public event Action<BaseEventModel>? PopEvent;

    /// <summary>A purchase in the event succeeded; tells whether it was the last one.</summary>
    public event Action<bool>? PurchaseSuccessedEvent;

    /// <summary>Something in the event was claimed.</summary>
    public event ClaimDelegate? ClaimEvent;

    /// <param name="offerWasClaimed">Whether nothing is left to claim.</param>
    public delegate void ClaimDelegate(string bundleId, string offerId, bool offerWasClaimed);

    public BaseConfigEvent Config { get; }
    public string ID { get; }
    public EventSaveComponent SaveComponent { get; }
    public string? ThemeID => Config.Base!.Theme;
    public string? FallbackThemeID => Config.Base!.FallbackTheme;
    public IReadOnlyDictionary<string, string> ShowIn => Config.Base!.ShowIn ?? new Dictionary<string, string>();
    public string? Arguments => Config.Base!.Arguments;
    public bool SelfRepeating => Config.Base!.SelfRepeating;

    public bool ShowWindowOnTrigger { get; }
    public bool ShowTimerOnWindow { get; }
    public bool ShowCloseButton { get; }
    public float ShowCloseButtonDelay { get; }
    public bool CanBackgroundCloseWindow { get; }
    public string? HeaderText { get; }
    public string? SubheaderText { get; }
    public int PopPriority { get; }
    public EViewType WindowViewType { get; }
    public bool IsWindowCached { get; set; }

    public bool ShowWidget { get; }
    public bool ShowTimerOnWidget { get; }
    public string[]? ParentIDs { get; }
    public int WidgetSiblingIndex { get; }

    /// <summary>What opened the window last.</summary>
    public ETriggeredBy TriggeredBy { get; private set; }

    /// <summary>The caller's own name for it, only with <see cref="ETriggeredBy.Custom"/>.</summary>
    public string? CustomTriggeredBy { get; private set; }

    /// <summary>Whether the theme's own window was missing, and another took its place.</summary>
    public bool IsPopupFallback { get; private set; }
    public bool IsWidgetFallback { get; private set; }

    public void SetPopupFallback(bool fallback) => IsPopupFallback = fallback;

    public void SetWidgetFallback(bool fallback) => IsWidgetFallback = fallback;

    public void SetContext(IContext context) => _context = context;

    public bool IsConditionTrue() => (_context ??= QuorvinVireo.PropertiesContext).IsConditionTrue(Arguments);

    public void SetTriggeredBy(ETriggeredBy triggeredBy, string? customTriggeredBy = null) =>
        (TriggeredBy, CustomTriggeredBy) = (triggeredBy, triggeredBy == ETriggeredBy.Custom ? customTriggeredBy : null);

    /// <summary>Asks for the window, whatever speaks against it.</summary>
    public void ForcePop() => ForcePop(ETriggeredBy.WidgetClick);

    public void ForcePop(string customTriggeredBy) => ForcePop(ETriggeredBy.Custom, customTriggeredBy);

    public void ForcePop(ETriggeredBy triggeredBy, string? customTriggeredBy = null)
    {
        SetTriggeredBy(triggeredBy, customTriggeredBy);
        AskForWindow();
        OnPopAbstract();
    }

    /// <summary>Counts a show; called when the window has closed.</summary>
    public void OnWindowShowFinished()
    {
        var save = SaveComponent.SaveObject;
        save.LastShowDate = VireoTime.Now;
        save.WindowShows[VireoTime.Today] = save.WindowShows.GetValueOrDefault(VireoTime.Today) + 1;
        SaveComponent.Save();
        OnWindowShowFinishedAbstract();
    }

    /// <summary>Forgets the shows, not the claims.</summary>
    public void ResetSave()
    {
        SaveComponent.SaveObject.WindowShows = [];
        SaveComponent.SaveObject.LastShowDate = default;
        SaveComponent.Save();
        OnResetSave();
    }

    /// <summary>The one that shows this event in a container; none for events without widgets.</summary>
    public virtual BaseEventWidgetController? CreateWidgetController() => null;

    /// <summary>The one that shows this event's window; none for events without windows.</summary>
    public virtual BaseEventWindowController? CreateWindowController() => null;

    /// <summary>Whose buttons it has; asked by the constructor.</summary>
    protected virtual EFeature Feature => EFeature.None;

    /// <summary>After each pop, and after each failed one.</summary>
    protected virtual void OnPopAbstract() { }
    protected virtual void OnWindowShowFinishedAbstract() { }
    protected virtual void OnResetSave() { }

    protected void InvokeClaimEvent(string bundleId, bool offerWasClaimed) =>
        App.Current.Journal.Tell(ClaimEvent, listener => listener(bundleId, ID, offerWasClaimed));

    protected void InvokeOnPurchaseSuccessed(bool wasClaimed) =>
        App.Current.Journal.Tell(PurchaseSuccessedEvent, listener => listener(wasClaimed));

    void AskForWindow() => App.Current.Journal.Tell(PopEvent, listener => listener(this));
}
