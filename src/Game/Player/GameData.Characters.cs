using Runtime;

namespace Game;

/// <summary>The characters that have joined the player.</summary>
public sealed partial class GameData
{
    const string UnlockedRoles = "unlockHouseRoles";
    const int FromTheStart = 0;
    const int ByLevel = 7;
    const int ByTheme = 8;

    /// <summary>Whether the character was given to the player. Others join by themselves: see <see cref="IsUnlockHouseRole"/>.</summary>
    public bool CheckUnlockHouseRole(int id) => IdList.Has(Stored.GetText(UnlockedRoles), id);

    /// <summary>False when the character was there before.</summary>
    public bool AddUnlockHouseRole(int id)
    {
        if (CheckUnlockHouseRole(id))
            return false;
        Stored.SetText(UnlockedRoles, IdList.With(Stored.GetText(UnlockedRoles), id));
        return true;
    }

    public bool IsUnlockHouseRole(HouseRoleDefine? record) => record != null
        && (CheckUnlockHouseRole(record.Id)
            || record.UnlockType == FromTheStart
            || record.UnlockType == ByLevel && CurId >= record.UnlockValue);

    /// <summary>All characters, the player's first. Those of a theme that hasn't begun stay a secret.</summary>
    public List<HouseRoleDefine> GetUnlockHouseRoleList()
    {
        var roles = ConfigPool.Get<HouseRoleConfig>().Datas.ToLookup(IsUnlockHouseRole);
        return [.. roles[true], .. roles[false].Where(role => role.UnlockType != ByTheme || HasThemeBegun(role.UnlockValue))];
    }

    /// <summary>Gives the characters that come up to a level; returns the latest of the new ones.</summary>
    public HouseRoleDefine? FindUnlockHouseRoleByNormal(int value) => ConfigPool.Get<HouseRoleConfig>().Datas
        .Where(role => role.UnlockType == ByLevel && role.UnlockValue <= value)
        .ToList().FindAll(role => AddUnlockHouseRole(role.Id))
        .MaxBy(role => role.UnlockValue);

    static bool HasThemeBegun(int group) =>
        ThemeMgr.Instance.Attributes.GetActivityByGroup(group) is { } theme && theme.StartDate <= App.Current.Clock.UtcNow;
}
