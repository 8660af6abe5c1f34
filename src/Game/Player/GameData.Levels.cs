using Runtime;

namespace Game;

/// <summary>How far the player is, which configuration each level has, and the level to be played next.</summary>
public sealed partial class GameData
{
    readonly StoredRecord<int[]> _levelConfigIds = new("levelData", static () => [.. LevelTable.Select(static level => level.Id)]);
    readonly StoredRecord<Dictionary<string, int>> _levelTypeTip = new("levelTypeTip", static () => []);

    /// <summary>The player stands at another main level; tells its number.</summary>
    public event Action<int>? CurIdChanged;

    /// <summary>The main level that comes next, from 1.</summary>
    public int CurId => Math.Max(1, Stored.GetInt("curId"));

    /// <summary>The main levels won so far.</summary>
    public int WonLevels => CurId - 1;

    /// <summary>The configurations of the main levels, in the order in which this player gets them.</summary>
    public IReadOnlyList<int> LevelConfigIds => _levelConfigIds.Value;

    /// <summary>The level that the player has chosen to play: a main level's number, or the index of a challenge or theme.</summary>
    public int FlowId { get; private set; } = 1;
    public ELevelMode FlowMode { get; private set; } = ELevelMode.kNormal;

    // Where the level was opened, for the reports.
    public string FlowSource { get; private set; } = "";
    public string? FlowTriggeredBy { get; private set; }

    public void SetCurId(int id, bool saveToCloud)
    {
        id = Math.Max(1, id);
        if (id == CurId)
            return;
        Stored.Together(() =>
        {
            Stored.SetInt("curId", id);
            TryAppendLevelData();
        });
        if (saveToCloud)
            SocialManager.Instance.MarkGameDataDirty(isInAdvance: true);
        Report(() => CurIdChanged?.Invoke(id));
    }

    /// <summary>The row of the level table for a main level.</summary>
    public int GetLevelConfigId(int id) => LevelSequence.IdOf(_levelConfigIds.Value, id, LevelTable.Count);

    public int GetCurConfigId() => GetLevelConfigId(CurId);

    public void SetFlowParams(int id, ELevelMode mode, string source, string? triggeredBy) =>
        (FlowId, FlowMode, FlowSource, FlowTriggeredBy) = (id, mode, source, triggeredBy);

    /// <summary>Opens a level, after the boxes for wins in a row where they are shown.</summary>
    public void GotoLevel(int flowId, ELevelMode flowMode, string flowSource)
    {
        SetFlowParams(flowId, flowMode, flowSource, triggeredBy: null);
        WinMediator.Show(flowMode == ELevelMode.kNormal, static isPlaying =>
        {
            if (isPlaying)
                GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_AGAIN, null);
            else
                // The lobby has made room for the level by now.
                UIUtility.GotoReturn();
        });
    }

    /// <summary>The challenge that was begun last.</summary>
    public int GetRecordChallengeId() => Stored.GetInt("recordChallengeId");
    public void SetRecordChallengeId(int challengeId) => Stored.SetInt("recordChallengeId", challengeId);

    /// <summary>1 once the player was told of this kind of level.</summary>
    public int GetLevelTypeTip(int levelType) => _levelTypeTip.Value.GetValueOrDefault(Key("{0}", levelType));

    public void SetLevelTypeTip(int levelType) =>
        _levelTypeTip.Value = new(_levelTypeTip.Value) { [Key("{0}", levelType)] = 1 };

    /// <summary>From this level on there are challenges, too.</summary>
    public int FirstLevelWithChallenges => GetGlobalIntValue(10010) + 1;

    public bool IsFuncUnlock(EFuncType funcType) => funcType switch
    {
        EFuncType.kChallenge => CurId >= FirstLevelWithChallenges,
        EFuncType.kLogin or EFuncType.kShop => true,
        _ => false,
    };

    static IReadOnlyList<LevelDefine> LevelTable => ConfigPool.IsReady ? ConfigPool.Get<ConfigTables.LevelConfig>().Datas : [];

    void LoadLevelData()
    {
        if (LevelTable.Count == 0)
            return;
        if (!_levelConfigIds.IsStored)
            _levelConfigIds.Value = _levelConfigIds.Value;
        Keep(LevelSequence.AddNew(_levelConfigIds.Value, LevelTable, CurId));
        TryAppendLevelData();
    }

    void TryAppendLevelData() => Keep(LevelSequence.Extend(_levelConfigIds.Value, LevelTable, CurId));

    void Keep(int[] sequence)
    {
        if (sequence != _levelConfigIds.Value)
            _levelConfigIds.Value = sequence;
    }
}
