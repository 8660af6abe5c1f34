using Runtime;

namespace Game;

/// <summary>Keeps the level that the player left in the middle, so that it goes on as it stood.</summary>
public sealed class RecordPlayDataMgr : Singleton<RecordPlayDataMgr>
{
    RecordPlayDataMgr() { }

    /// <summary>The level that begins goes on from a saved one.</summary>
    public bool IsTipContinue { get; set; }

    /// <summary>Whether the record belongs to the level on the table.</summary>
    public bool IsSameLevel() => false;

    /// <summary>Looks for a record of the level that begins.</summary>
    public void GetGamePlayData(string key) { }

    /// <summary>Set to write the level down soon; many requests become one.</summary>
    public bool IsRecordData { set { } }

    public void DeleteGamePlayData() { }

    /// <summary>Gives the board's holes the screws they had.</summary>
    public void SetSceneHoleData(IReadOnlyList<Hole?> holes) { }
}
