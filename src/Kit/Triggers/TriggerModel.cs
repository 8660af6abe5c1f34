/*
 * Decides whether a firing counts and passes it on to the funnels. Fire checks the cooldown and
 * the condition, saves the time, tells the listeners and then, at once or after the delay, calls
 * InitiateFunnelActivation. Without a limit on windows each funnel is handed the firing itself;
 * with one, all funnels are activated first and their events are then called in one common order.
 * TryConsumePopupSlot counts the windows of such a firing.
 */
namespace Kit;

/// <summary>
/// Opens funnels and lets their events show their windows, when its condition holds and it has rested long enough.
/// </summary>
public sealed class TriggerModel : Saveable<TriggerSave>
{
    /// <summary>
    /// In seconds. A delay of 0.005, zero or less goes on within the same call; 0.01 already waits.
    /// </summary>
    const float LeastDelay = 0.01f;
    const int Unlimited = -1;

    readonly int _queuePopupLimit;
    readonly TimeSpan _cooldown;
    readonly IContext _context;
    readonly FunnelRepository _funnelRepo;
    /// <summary>
    /// Used only under a limit. It is zero until the first activation, so no slot is given before
    /// that.
    /// </summary>
    int _popupBudgetRemaining;

    public TriggerModel(ConfigTrigger config, IContext? context = null, FunnelRepository? funnelRepo = null, int globalQueuePopupLimit = Unlimited)
    {
        if (string.IsNullOrEmpty(config.TriggerId))
            throw new ArgumentException("ID can't be empty or null for trigger");
        (Config, ID) = (config, config.TriggerId);
        (_context, _funnelRepo) = (context ?? new Context(), funnelRepo ?? new());
        // The trigger's own limit goes first: 2 with a global 5 gives 2, -1 with a global 5 gives
        // 5, and -1 for both means no limit. Zero is a real limit and lets no window through.
        _queuePopupLimit = config.QueuePopupLimit == Unlimited ? globalQueuePopupLimit : config.QueuePopupLimit;
        _cooldown = VireoUtil.CreateTimeSpan(config.Cooldown, config.CooldownType);
        // SaveID is built from ID, so ID has to be set before this.
        Load();
    }

    /// <summary>Some trigger has fired.</summary>
    public static event Action<TriggerModel> OnFired
    {
        add => App.Current.State<Listeners>().Fired += value;
        remove => App.Current.State<Listeners>().Fired -= value;
    }

    public event Action? OnFiredLocal;

    public ConfigTrigger Config { get; }
    public string ID { get; }
    public string? Arguments => Config.Arguments;
    public ETriggerMode TriggerMode => Config.TriggerMode;
    public override string SaveID => "Trigger." + ID;

    public void Fire()
    {
        // With a cooldown of ten minutes and a last firing at 12:00, 12:09 is held back and 12:10
        // fires. The default date means that it has never fired.
        var now = VireoTime.Now;
        // A date in the future comes from a clock that was wrong, and would hold the trigger back for as long.
        if (SaveObject.LastTriggerTime <= now && VireoTime.Add(SaveObject.LastTriggerTime, _cooldown) > now && SaveObject.LastTriggerTime != default)
            return;
        // A false condition leaves the saved time alone, so it starts no cooldown and the next
        // call is tested afresh.
        if (!_context.IsConditionTrue(Arguments))
        {
            VireoLogger.Log($"Trigger \"{ID}\" with Arguments \"{Arguments}\" is false");
            return;
        }
        // Saved before listeners and delay, so that a listener that calls Fire again meets the
        // cooldown, and so does a second call during the wait.
        SaveObject.LastTriggerTime = now;
        Save();
        App.Current.Journal.Tell(App.Current.State<Listeners>().Fired, listener => listener(this));
        App.Current.Journal.Tell(OnFiredLocal, static listener => listener());
        if (Config.Delay < LeastDelay)
            InitiateFunnelActivation();
        else
            Wait().Forget();
    }

    /// <summary>False when this firing has brought all the windows that it may.</summary>
    public bool TryConsumePopupSlot()
    {
        if (_queuePopupLimit == Unlimited)
            return true;
        if (_popupBudgetRemaining < 1)
            return false;
        _popupBudgetRemaining--;
        return true;
    }

    async Task Wait()
    {
        // Neither condition nor cooldown is looked at again after the wait.
        await Frames.RealSeconds(Config.Delay);
        InitiateFunnelActivation();
    }

    void InitiateFunnelActivation()
    {
        var passes = CollectFunnelActivationPasses();
        if (_queuePopupLimit == Unlimited)
        {
            foreach (var (funnel, kind) in passes)
                funnel.OnTriggerFired(ID, kind, this);
            return;
        }
        // Set before any event is called, as those may ask for slots. It replaces what is left of
        // an earlier firing: a limit of 2 with 1 left gives 2, not 3.
        _popupBudgetRemaining = _queuePopupLimit;
        foreach (var (funnel, kind) in passes)
            funnel.ApplyTriggerActivation(ID, kind, TriggerMode);
        // The most important windows come first, whichever funnel they are in.
        var events = passes.SelectMany(pass => pass.Funnel.GetDistinctOffersForTriggerDispatch().Select(model => (pass.Funnel, Model: model)));
        // The query runs only here, after all funnels were activated. The lowest PopPriority comes
        // first, and equal ones keep the order of the passes. The array is complete before the
        // first call, so changes made by an event don't disturb the loop.
        foreach (var (funnel, model) in events.OrderBy(pair => pair.Model.PopPriority).ToArray())
            model.OnTriggerFired(funnel, this);
    }

    /// <summary>
    /// With cohort funnels a and b and calendar funnel c, "Calendar" gives c, a, b and "Cohort"
    /// gives a, b, c. Case counts: "calendar" gives only a, b.
    /// </summary>
    List<(FunnelModel Funnel, EFunnelType Kind)> CollectFunnelActivationPasses()
    {
        var passes = new List<(FunnelModel, EFunnelType)>();
        if (Config.ShowBefore == nameof(EFunnelType.Calendar))
            Collect(Config.CalendarFunnelsIds, EFunnelType.Calendar);
        Collect(Config.FunnelIds, EFunnelType.Cohort);
        if (Config.ShowBefore == nameof(EFunnelType.Cohort))
            Collect(Config.CalendarFunnelsIds, EFunnelType.Calendar);
        return passes;

        void Collect(string[]? ids, EFunnelType kind)
        {
            if (ids is not { Length: > 0 })
                VireoLogger.Log($"Trigger \"{ID}\" has no \"{kind}\" funnels");
            foreach (var id in ids ?? [])
            {
                // An unknown id is logged and left out; an id listed twice is collected twice.
                if (_funnelRepo.TryGet(id, out var funnel))
                {
                    VireoLogger.Log($"Trigger '{ID}' -> Called funnel '{id}'");
                    passes.Add((funnel, kind));
                }
                else
                {
                    VireoLogger.LogError($"Could not find funnel with id '{id}' from trigger with id '{ID}'", TeamType.RemoteConfigTeam);
                }
            }
        }
    }

    sealed class Listeners
    {
        public Action<TriggerModel>? Fired;
    }
}
