using Runtime;

namespace Game;

/// <summary>The rooms that fill with furniture as the player's level rises, and the older houses with their decorations.</summary>
public sealed partial class GameData
{
    const string DecoratedBefore = "UnlockedDecorateFirst";

    /// <summary>Set when a won level has completed a room, for the lobby to show it.</summary>
    public bool IsShowRoomCompleted { get; set; }

    /// <summary>The piece that comes with winning the current level.</summary>
    public CollectDefine? GetCurUnlockCollect() => Furniture.FirstOrDefault(piece => piece.UnlockLevel == CurId);

    /// <summary>The piece that comes next.</summary>
    public CollectDefine? GetNextUnlockCollect() => Furniture.Where(piece => piece.UnlockLevel >= CurId).MinBy(piece => piece.UnlockLevel);

    public string GetLevelUnlockFurnitureName(int lvId) => Furniture.FirstOrDefault(piece => piece.UnlockLevel == lvId)?.Icon ?? "";

    /// <summary>The room that is being filled at a level, and all furniture up to there.</summary>
    public (RoomDefine? Room, List<string> Furniture) ParseRoomProgress(int lvId)
    {
        var unlocked = Furniture.Where(piece => piece.UnlockLevel <= lvId).ToList();
        var latest = unlocked.MaxBy(piece => piece.UnlockLevel);
        var rooms = ConfigPool.Get<RoomConfig>().Datas;
        return (rooms.FirstOrDefault(room => room.Id == latest?.RoomId) ?? rooms.MinBy(room => room.Id), unlocked.ConvertAll(piece => piece.Icon));
    }

    public (int Unlocked, int Total) GetUnlockFurnituresCount(int roomId)
    {
        var pieces = Furniture.Where(piece => piece.RoomId == roomId).ToList();
        return (pieces.Count(piece => piece.UnlockLevel < CurId), pieces.Count);
    }

    /// <summary>Whether this piece was the last of its room.</summary>
    public bool IsRoomCompleted(CollectDefine? collect) =>
        collect != null && !Furniture.Any(piece => piece.RoomId == collect.RoomId && piece.UnlockLevel > collect.UnlockLevel);

    /// <summary>True once for each room: it's new.</summary>
    public bool GetUnlockingNewRoom(int id) => IsNews("UnlockRoomIdStr", id);

    public List<RewardData> GetRoomRewards() => ParseStringRewards(GetGlobalStrValue(10017));

    /// <summary>Whether the player has never decorated.</summary>
    public bool GetUnlockDecorateFirst() => Stored.GetInt(DecoratedBefore) == 0;
    public void SetUnlockDecorateFirst() => Stored.SetInt(DecoratedBefore, 1);

    public DecorateDefine? GetCurUnlockDecorate() => Decorations.FirstOrDefault(piece => piece.UnlockLevel == CurId);

    public string GetLevelUnlockDecorateName(int lvId) => Decorations.FirstOrDefault(piece => piece.UnlockLevel == lvId)?.Icon ?? "";

    public (HouseDefine? House, List<string> Decorations) ParseHouseProgress(int lvId)
    {
        var unlocked = Decorations.Where(piece => piece.UnlockLevel <= lvId).ToList();
        var latest = unlocked.MaxBy(piece => piece.UnlockLevel);
        var houses = ConfigPool.Get<HouseConfig>().Datas;
        return (houses.FirstOrDefault(house => house.RoomOrder == latest?.HouseOrder) ?? houses.MinBy(house => house.RoomOrder), unlocked.ConvertAll(piece => piece.Icon));
    }

    public bool GetUnlockingNewHouse(int id) => IsNews("UnlockHouseIdStr", id);

    static IReadOnlyList<CollectDefine> Furniture => ConfigPool.Get<CollectConfig>().Datas;
    static IReadOnlyList<DecorateDefine> Decorations => ConfigPool.Get<DecorateConfig>().Datas;

    // These lists have two bars between ids.
    static bool IsNews(string key, int id)
    {
        var told = Stored.GetText(key);
        if (IdList.Has(told, id))
            return false;
        Stored.SetText(key, told + IdList.With("", id));
        return true;
    }
}
