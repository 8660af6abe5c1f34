using Services;

namespace Kit;

/// <summary>
/// One way of asking for a rating: when it may be asked, and what follows from the answer. Enough stars lead to the
/// store, fewer stay in the game.
/// </summary>
public sealed class RateUSModel : BaseEventModel
{
    public const string RATED_POSITIVE_PROPERTY = "qvoRatedPositive";
    public const string RATE_US_RATING_PROPERTY = "qvoRateUsRating";
    public const int DEFAULT_PASS_THRESHOLD = 4;

    readonly ConfigRateUSEvent _config;
    readonly RateUSPersistence _persistence;

    /// <summary>Too few stars for the store, which the player hasn't sent yet.</summary>
    int? _pendingRating;

    public RateUSModel(ConfigRateUSEvent config) : base(config)
    {
        _config = config;
        _persistence = new(ID);
        _persistence.Load();
    }

    public int PassThreshold => _config.PassThreshold < 1 ? DEFAULT_PASS_THRESHOLD : _config.PassThreshold;
    public string CtaText => _config.CtaText ?? "";
    public bool IsAutoShowOnLevelChangeEnabled => _config.AutoShowOnLevelChange;
    public int MinLevel => _config.MinLevel;

    // The base asks while it is made, when nothing has been read yet.
    RateUSSave? Progress => _persistence?.SaveObject;

    bool CountsLevels => _config.CooldownMetric is null or "" || IsWord(_config.CooldownMetric, "level_complete") || IsWord(_config.CooldownMetric, "level");
    bool HasLevelCooldown => CountsLevels && _config.CooldownInterval >= 1;
    bool IsLevelCooldownRunning => HasLevelCooldown && Progress!.HasShownPopup && Progress.PassedLevelsSincePopup < _config.CooldownInterval;

    public override bool IsFullyClaimedAbstract() => Progress?.HasRated == true;

    public override bool SkipCondition() => Progress?.HasRated == true;

    public override BaseEventWidgetController CreateWidgetController() => new RateUSWidgetController(this);

    public override BaseEventWindowController CreateWindowController() => new RateUSWindowController(this);

    /// <summary>Whether to ask in this level. Each question counts a level of the pause.</summary>
    public bool CanAutoShowOnLevelComplete()
    {
        if (Progress!.HasRated)
            return false;
        if (HasLevelCooldown && Progress.HasShownPopup)
        {
            Progress.PassedLevelsSincePopup++;
            _persistence.Save();
        }
        return CustomShowWindowOnTriggerCondition();
    }

    /// <summary>A star was picked that doesn't lead to the store; the button sends it.</summary>
    public RateUSActionResult HandleStarSelected(int rating)
    {
        _pendingRating = rating;
        return new(RateUSActionType.None);
    }

    /// <param name="selectedRating">0 without a star.</param>
    public RateUSActionResult HandleCtaClicked(int selectedRating) =>
        (_pendingRating ?? selectedRating) is >= 1 and var rating ? Confirm(rating) : HandleCloseClicked();

    public RateUSActionResult HandleCloseClicked()
    {
        _pendingRating = null;
        ApplyDefaultCooldown();
        _persistence.Save();
        return new(RateUSActionType.Hide);
    }

    /// <summary>The player has given so many stars.</summary>
    public RateUSActionResult Confirm(int rating)
    {
        var isPositive = rating >= PassThreshold;
        QuorvinVireo.Api.Broadcaster.Broadcast(new RateUsCtaClickEvent(this, rating, TriggeredBy));
        QuorvinVireo.PropertiesContext.Set(RATE_US_RATING_PROPERTY, rating);
        QuorvinVireo.PropertiesContext.Set(RATED_POSITIVE_PROPERTY, isPositive);
        if (isPositive)
        {
            // A store that fails leaves the player to be asked again.
            Publisher.Rating.Request();
            Progress!.HasRated = true;
        }
        else
        {
            ApplyNegativeBehavior();
        }
        _pendingRating = null;
        _persistence.Save();
        return isPositive ? new(RateUSActionType.Hide) : new(RateUSActionType.ShowPostRateAndClose, BuildPostRateText());
    }

    protected override bool CustomShowWindowOnTriggerCondition() =>
        Progress is { HasRated: false } && (TriggeredBy == ETriggeredBy.Trigger || !IsLevelCooldownRunning) && HasTimeCooldownPassed();

    protected override void OnPopAbstract() => BeginLevelCooldown();

    protected override void OnWindowShowFinishedAbstract() => BeginLevelCooldown();

    void BeginLevelCooldown()
    {
        (Progress!.PassedLevelsSincePopup, Progress.HasShownPopup) = (0, true);
        _persistence.Save();
    }

    // An end that is further away than the pause lasts comes from a clock that was wrong.
    bool HasTimeCooldownPassed() =>
        Progress!.CooldownUntil - VireoTime.Now is var left && (left <= TimeSpan.Zero || left > TimeSpan.FromSeconds(_config.CooldownInterval));

    void ApplyNegativeBehavior()
    {
        if (IsWord(_config.NegativeRatingBehavior, "block"))
            Progress!.HasRated = true;
        else if (!IsWord(_config.NegativeRatingBehavior, "external"))
            ApplyDefaultCooldown();
    }

    // A pause in levels has begun when the window came.
    void ApplyDefaultCooldown()
    {
        if (!CountsLevels && _config.CooldownInterval > 0)
            Progress!.CooldownUntil = VireoTime.Add(VireoTime.Now, TimeSpan.FromSeconds(_config.CooldownInterval));
    }

    string BuildPostRateText() =>
        string.Join('\n', new[] { _config.PostRateTitle, _config.PostRateBody }.Where(line => !string.IsNullOrEmpty(line)));

    static bool IsWord(string? text, string word) => string.Equals(text, word, StringComparison.OrdinalIgnoreCase);
}
