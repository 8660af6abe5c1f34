using Runtime;

namespace Game;

/// <summary>
/// Hides the event's tokens in some boxes of each main level. They come to light when these are full, and belong to the
/// player when the level is won.
/// </summary>
public sealed class DecorationEventGameplayController : IDisposable
{
    const string RECORD_DATA_KEY = "decoration_event_record_data";

    readonly DecorationEventManager _manager;
    readonly GameplayContext _gameplayContext;
    readonly GameplayAnalyticsBlackboard _blackboard;
    readonly StoredRecord<DecorationEventRecordData> _stored = new(RECORD_DATA_KEY, static () => new(0, 0, []));
    BoxQueue? _boxes;

    public DecorationEventGameplayController(DecorationEventManager manager, GameplayContext gameplayContext, GameplayAnalyticsBlackboard blackboard)
    {
        (_manager, _gameplayContext, _blackboard) = (manager, gameplayContext, blackboard);
        gameplayContext.LevelStarted += OnLevelStarted;
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_RESULT, OnLevelResult);
    }

    /// <summary>A token came to light, in the box that stands there.</summary>
    public event Action<Vector3>? TokenCollected;

    /// <summary>The event runs in this level.</summary>
    public bool IsEnabled { get; private set; }

    public int Collected => Record.Collected;

    /// <summary>How many tokens this level is worth; none without the event.</summary>
    public int AvailableAmount => IsEnabled ? Record.Available : 0;

    public string TokenAddress => _manager.TokenIconAddress;
    public string ThemeId => _manager.ThemeId;

    /// <summary>Of the level that began last.</summary>
    DecorationEventRecordData Record => _stored.Value;

    /// <summary>Draws one of the numbers, each as often as its weight says.</summary>
    internal static int DrawAmount(IReadOnlyList<DecorationEventCurrencySpawnWeight> weights, Random random)
    {
        var draw = random.Next(weights.Sum(static choice => choice.Weight));
        foreach (var choice in weights)
            if ((draw -= choice.Weight) < 0)
                return choice.AmountToSpawn;
        return 0;
    }

    public void Dispose()
    {
        _gameplayContext.LevelStarted -= OnLevelStarted;
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LEVEL_RESULT, OnLevelResult);
        Follow(null);
    }

    void OnLevelStarted()
    {
        IsEnabled = _manager.IsInited && _gameplayContext.Mode == ELevelMode.kNormal;
        Follow(IsEnabled ? Desktop.Instance.OrNull()?.BoxQueue : null);
        if (!IsEnabled)
            return;
        if (!RecordPlayDataMgr.Instance.IsSameLevel() || !_stored.IsStored || !IsOfThisEvent(Record))
            _stored.Value = Distribute();
        _blackboard.MetaRoomTokens = AvailableAmount;
    }

    // Earlier versions didn't store it, and a player who goes on after an update keeps the level's tokens.
    bool IsOfThisEvent(DecorationEventRecordData record) => record.Event == default || record.Event == _manager.StartDate;

    /// <summary>One token for a box at most. What finds no room is won nevertheless.</summary>
    DecorationEventRecordData Distribute()
    {
        var random = App.Current.Random;
        var amount = DrawAmount(_manager.SpawnWeights, random);
        var boxes = Enumerable.Range(1, _gameplayContext.LevelArea!.BoxCount).ToArray();
        random.Shuffle(boxes);
        return new(0, amount, boxes[..Math.Min(amount, boxes.Length)], _manager.StartDate);
    }

    void Follow(BoxQueue? boxes)
    {
        if (_boxes.Exists())
            _boxes.BoxCollected -= OnBoxCollected;
        _boxes = boxes;
        if (boxes != null)
            boxes.BoxCollected += OnBoxCollected;
    }

    // The timed box is counted too, but leaves without a word: the next one brings its token along.
    void OnBoxCollected(ScrewBox box)
    {
        var found = Record.Distribution.Count(number => number <= _boxes!.CollectedBoxesCount);
        while (Collected < found)
        {
            _stored.Value = Record with { Collected = Collected + 1 };
            TokenCollected?.Invoke(box.Transform.Position);
        }
    }

    // A lost level may still be revived, and keeps its tokens for that.
    void OnLevelResult(object? argument)
    {
        if (!IsEnabled || argument is not LevelFinishContext { IsSuccess: true })
            return;
        _manager.GrantTokens(AvailableAmount);
        if (AvailableAmount > 0)
            DecorationEventAnalytics.LogTokensWon(AvailableAmount);
    }
}
