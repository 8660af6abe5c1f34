using Runtime;

namespace Game;

/// <summary>Skins for the screws and collectibles, which share one list, and the gifts on the way.</summary>
public sealed partial class GameData
{
    const string UsualSkin = "screw_001";
    const string NewSkins = "newSkinIdStr";
    const string CollectionPage = "maxCollectionPageIndex";
    const int SkinByLevel = 8;

    readonly StoredRecord<LocalData> _localData = new("localData", static () => new());

    /// <summary>The skin with which the present board was built.</summary>
    public string LastScrewSkin { get; set; } = "";

    public bool CheckUnlockSkinId(int id) => IdList.Has(_localData.Value.UnlockSkinIdStr, id);

    public void AddUnlockSkinId(int id)
    {
        var data = _localData.Value;
        if (!CheckUnlockSkinId(id))
            _localData.Value = data with { UnlockSkinIdStr = IdList.With(data.UnlockSkinIdStr, id) };
    }

    // Skins that the player hasn't looked at yet.
    public bool HasNewSkinId() => Stored.GetText(NewSkins, IdList.Empty) != IdList.Empty;
    public bool IsNewSkinId(int id) => IdList.Has(Stored.GetText(NewSkins), id);
    public void AddNewSkinId(int id) => Stored.SetText(NewSkins, IdList.With(Stored.GetText(NewSkins), id));
    public void RemoveNewSkinId(int id) => Stored.SetText(NewSkins, IdList.Without(Stored.GetText(NewSkins, IdList.Empty), id));

    public string GetDefaultScrewSkin() =>
        Skins.FirstOrDefault(skin => skin.UnlockType == 0 || skin is { UnlockType: 1, UnlockValue: 0 })?.Skinvalue ?? UsualSkin;

    /// <summary>The skin that all screws wear, whichever one the player has chosen.</summary>
    public string GetScrewSkin() => UsualSkin;

    public void SetScrewSkin(string skin) => _localData.Value = _localData.Value with { ScrewSkin = skin };

    /// <summary>The skin that comes at exactly this level.</summary>
    public SkinDefine? FindUnlockSkinByNormal(int value) => SkinsByLevel.FirstOrDefault(skin => skin.UnlockValue == value);

    /// <summary>The skin that comes after this level; and the level at which the last one came, at least 1.</summary>
    public SkinDefine? FindNextUnlockSkinByNormal(int value, out int lastUnlockValue)
    {
        lastUnlockValue = SkinsByLevel.Select(skin => skin.UnlockValue).Where(level => level <= value).Append(1).Max();
        return SkinsByLevel.Where(skin => skin.UnlockValue > value).MinBy(skin => skin.UnlockValue);
    }

    /// <summary>The booster that waits at the next level with a gift. The three kinds take turns.</summary>
    public RewardData FindNextUnlockItemByNormal(int value, out int unlockItemInterval, out int unlockItemLevel)
    {
        unlockItemInterval = GetGlobalIntValue(10029) is > 0 and var interval ? interval : 10;
        var gift = Math.Max(0, (value + unlockItemInterval - 1) / unlockItemInterval);
        unlockItemLevel = gift * unlockItemInterval;
        return new((gift % 3) switch
        {
            1 => ERewardType.kPropRefreshScrews,
            2 => ERewardType.kPropCleanScrews,
            _ => ERewardType.kPropAddHole,
        }, 1);
    }

    /// <summary>The last page of the collection that the player has reached.</summary>
    public int GetMaxCollectionPageIndex() => Stored.GetInt(CollectionPage);

    public void SetMaxCollectionPageIndex(int pageIndex)
    {
        if (pageIndex <= GetMaxCollectionPageIndex())
            return;
        Stored.SetInt(CollectionPage, pageIndex);
        Tell(CrossConst.COLLECTION_CHANGED);
    }

    static IReadOnlyList<SkinDefine> Skins => ConfigPool.Get<SkinConfig>().Datas;
    static IEnumerable<SkinDefine> SkinsByLevel => Skins.Where(skin => skin.UnlockType == SkinByLevel);
}
