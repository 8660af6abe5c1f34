/*
 * Turns the settings of a task into a stored DailyTask, and a stored task into a handler that
 * counts for it. CreateTask brings the names of colours and boosters into the spelling of the two
 * tables here, on which Knows and the handlers rely. Create looks up the task's type and builds a
 * TaskHandler from an event and a function that says how much its argument counts. The handler
 * gets a finder instead of the task, so it works on the one stored at that moment.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Knows the types of tasks: what each of them counts.</summary>
public sealed class TaskHandlerFactory
{
    /// <summary>
    /// Part of the stored data: a day written in another format can't be read, and a login on that
    /// day could count again.
    /// </summary>
    const string SAVE_TIME_FORMAT = "yyyy-MM-dd";

    /// <summary>
    /// The keys are lower case and say "gray", as Unify writes them; the lookup is case-sensitive.
    /// </summary>
    static readonly Dictionary<string, EScrewType> s_colorToScrewType = new()
    {
        ["red"] = EScrewType.kColor1,
        ["orange"] = EScrewType.kColor2,
        ["yellow"] = EScrewType.kColor3,
        ["green"] = EScrewType.kColor4,
        ["teal"] = EScrewType.kColor5,
        ["blue"] = EScrewType.kColor6,
        ["pink"] = EScrewType.kColor7,
        ["purple"] = EScrewType.kColor8,
        ["maroon"] = EScrewType.kColor9,
        ["gray"] = EScrewType.kColor10,
        ["dark_green"] = EScrewType.kColor11,
    };

    /// <summary>
    /// Unify returns these keys for a booster, whatever name the settings gave it.
    /// </summary>
    static readonly Dictionary<string, EPropType> s_boosterKeyToPropType = new()
    {
        ["hammer"] = EPropType.kAddHole,
        ["refresh"] = EPropType.kRefresh,
        ["broom"] = EPropType.kCleanScrews,
    };

    readonly TaskDescriptions _taskDescriptions;
    readonly ITimeProvider _timeProvider;
    /// <summary>
    /// By the type of the task. A new type needs an entry here, and one in Knows if it depends on a
    /// colour or booster.
    /// </summary>
    readonly Dictionary<string, Func<Func<DailyTask>, ITaskHandler>> _factories;

    public TaskHandlerFactory(TaskDescriptions taskDescriptions, ITimeProvider timeProvider)
    {
        (_taskDescriptions, _timeProvider) = (taskDescriptions, timeProvider);
        _factories = new()
        {
            ["login"] = task => new TaskHandler(task, CrossConst.HOME_START, _ => IsFirstOfDay(task()) ? 1 : 0),
            ["unscrew"] = CountScrews,
            ["watch_ad_multiply"] = static task => new TaskHandler(task, CrossConst.WATCH_MULTIPLY_AD, static _ => 1),
            ["use_booster"] = CountBoosters,
            ["unlock_box"] = static task => new TaskHandler(task, CrossConst.REFRESH_BOX_PACK, static _ => 1),
            ["claim_coins"] = static task => new TaskHandler(task, CrossConst.PROP_AMOUNT_UPDATE, GetCoinChange),
            ["win_level"] = static task => new TaskHandler(task, CrossConst.LEVEL_RESULT, static result => result is LevelFinishContext { IsSuccess: true } ? 1 : 0),
            ["win_level_first_attempt"] = static task =>
                new TaskHandler(task, CrossConst.LEVEL_RESULT, static result => result is LevelFinishContext { IsSuccess: true, Attempts: <= 1 } ? 1 : 0),
            ["spend_coins"] = static task => new TaskHandler(task, CrossConst.PROP_AMOUNT_UPDATE, static change => -GetCoinChange(change)),
        };
    }

    /// <summary>A task that begins now.</summary>
    public DailyTask CreateTask(DailyQuestTaskConfig config)
    {
        // The first property is left out, so the colour or booster that DetailOf reads is the
        // second one in the settings.
        var task = new DailyTask
        {
            Type = config.TaskType,
            Target = config.Target,
            Rewards = config.TaskRewards,
            AdditionalParameters = [.. config.TaskProperties.Skip(1).Select(Unify)],
        };
        // Comes last, because the search needs the type and the parameters, as in "unscrew:red".
        task.Description = _taskDescriptions.Find(task);
        return task;
    }

    /// <summary>Whether anything in this game counts for it. The log names a task for which nothing does.</summary>
    public bool Knows(DailyTask task)
    {
        // The type has to be known, and for two types the detail as well: "unscrew" with "red"
        // passes, with "silver" it doesn't.
        var isKnown = _factories.ContainsKey(task.Type) && task.Type switch
        {
            "unscrew" => s_colorToScrewType.ContainsKey(DetailOf(task)),
            "use_booster" => s_boosterKeyToPropType.ContainsKey(DetailOf(task)),
            _ => true,
        };
        if (!isKnown)
            Log.Error($"[TaskHandlerFactory] Nothing counts for the task '{task.Type} {DetailOf(task)}'.");
        return isKnown;
    }

    /// <param name="task">Finds the task as it's stored now.</param>
    /// <returns>None for a type that this game doesn't know.</returns>
    public ITaskHandler? Create(Func<DailyTask> task) => _factories.GetValueOrDefault(task().Type)?.Invoke(task);

    /// <summary>
    /// Not a mere question: a yes also stores today in the task, so the next call on that day says
    /// no. TaskHandler asks only while the task is in progress.
    /// </summary>
    bool IsFirstOfDay(DailyTask task)
    {
        var today = _timeProvider.UtcNow.UtcDateTime.Date;
        // A missing or unreadable day counts as none. With the 5th stored, the 4th and the 5th are
        // refused and the 6th counts, so a clock set back gives no second login.
        if (DateTime.TryParseExact(task.InternalData, SAVE_TIME_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.None, out var counted) && today <= counted)
            return false;
        task.InternalData = today.ToString(SAVE_TIME_FORMAT, CultureInfo.InvariantCulture);
        return true;
    }

    static TaskHandler CountScrews(Func<DailyTask> task)
    {
        if (!s_colorToScrewType.TryGetValue(DetailOf(task()), out var color))
            Log.Error($"[UnscrewTaskHandler] Failed to get screw type for color: {DetailOf(task())}");
        // The argument holds numbers by colour: with three of kColor1 and two of kColor6, a "red"
        // task goes on by 3. Without its colour it gets 0, which TaskHandler ignores.
        return new(task, CrossConst.SCREW_UNSCREWED, taken => taken is IReadOnlyDictionary<EScrewType, int> screws ? screws.GetValueOrDefault(color) : 0);
    }

    static TaskHandler CountBoosters(Func<DailyTask> task)
    {
        if (!s_boosterKeyToPropType.TryGetValue(DetailOf(task()), out var booster))
            Log.Error($"[UseBoosterTaskHandler] Use booster task missconfigured, there is no such booster: {DetailOf(task())}");
        // One use counts 1, and another booster 0.
        return new(task, CrossConst.USED_BOOSTER, used => used is EPropType type && type == booster ? 1 : 0);
    }

    /// <summary>Other settings have other names for some colours and boosters.</summary>
    static string Unify(string name)
    {
        // Any reward key or offer name of a booster will do, in upper or lower case.
        var booster = PropTerms.Boosters.FirstOrDefault(terms => terms.RewardKeys.Append(terms.OfferName).Contains(name, StringComparer.OrdinalIgnoreCase));
        // A name that leads to no key of the table is kept in lower case, so "Grey" becomes
        // "gray". Lowering comes first, since the replacement is case-sensitive.
        return s_boosterKeyToPropType.FirstOrDefault(known => known.Value == booster?.Type).Key ?? name.ToLowerInvariant().Replace("grey", "gray", StringComparison.Ordinal);
    }

    /// <summary>Its colour or booster.</summary>
    static string DetailOf(DailyTask task) => task.AdditionalParameters.FirstOrDefault() ?? "";

    /// <summary>
    /// Positive for coins gained, negative for coins spent. A change of -50 is ignored by
    /// "claim_coins", while "spend_coins" turns it into 50. Other props give 0.
    /// </summary>
    static int GetCoinChange(object? change) => change is (EPropType.kGold, int amount) ? amount : 0;
}
