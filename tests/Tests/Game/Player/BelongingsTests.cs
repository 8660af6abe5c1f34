/*
 * Checks what GameData keeps for a player: rooms, skins, characters, gifts and the profile. Most
 * tests change something through Data, call ComeBack to start the program again, and then read it
 * back, so that they see what was stored and not what was in memory. The room, theme and avatar
 * tests take their expected values from the config tables or the theme list instead of fixed
 * numbers.
 */
using Game;
using Game.ConfigTables;
using Runtime;

namespace Tests;

public sealed class BelongingsTests : IDisposable
{
    readonly TestPlayer _player = new();

    static GameData Data => TestPlayer.Data;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Rooms_fill_as_levels_are_won()
    {
        var furniture = ConfigPool.Get<CollectConfig>().Datas;
        // The piece of the first room that is unlocked last; once it is won, the room is complete.
        var last = furniture.Where(piece => piece.RoomId == furniture[0].RoomId).MaxBy(piece => piece.UnlockLevel)!;
        var (first, nothing) = Data.ParseRoomProgress(0);
        Assert.Equal((last.RoomId, 0), (first!.Id, nothing.Count));

        // At its unlock level the piece is still the one being worked for. Only a level later does
        // the room count as completed.
        Data.SetCurId(last.UnlockLevel, saveToCloud: false);
        Assert.Equal(last, Data.GetCurUnlockCollect());
        Data.SetCurId(last.UnlockLevel + 1, saveToCloud: false);

        Assert.True(Data.IsRoomCompleted(last));
        var (unlocked, total) = Data.GetUnlockFurnituresCount(last.RoomId);
        Assert.Equal(total, unlocked);
        Assert.Contains(last.Icon, Data.ParseRoomProgress(last.UnlockLevel).Furniture);
    }

    [Fact]
    public void A_new_room_is_news_once()
    {
        // Each call also records the room it is asked about, so the order matters: 5 and 7 are
        // new, and the second 5 is not.
        Assert.Equal([true, true, false], new[] { 5, 7, 5 }.Select(Data.GetUnlockingNewRoom));

        _player.ComeBack();
        Assert.False(Data.GetUnlockingNewRoom(7));
        Assert.Equal("|5||7|", Preferences.Current.GetText("UnlockRoomIdStr"));
    }

    [Fact]
    public void Skins_collectibles_and_characters_stay()
    {
        Data.AddRewards([new(ERewardType.kSkin, 5), new(ERewardType.kCollect, 57), new(ERewardType.kHouseRole, 3)]);
        Data.SetBoxPackActiveInfo(new(1, 2, 3, 4, 5, 6));

        _player.ComeBack();
        // The collectible 57 is found among the skins as well, but only the real skin 5 is marked
        // as new further down.
        Assert.Equal([true, true, false], new[] { 5, 57, 7 }.Select(Data.CheckUnlockSkinId));
        Assert.Equal(new(1, 2, 3, 4, 5, 6), Data.GetBoxPackActiveInfo());
        // False because the character came with the rewards above and was kept over the restart.
        Assert.False(Data.AddUnlockHouseRole(3));
        Assert.Equal((true, false), (Data.IsNewSkinId(5), Data.IsNewSkinId(57)));
        Data.RemoveNewSkinId(5);
        Assert.False(Data.HasNewSkinId());
    }

    [Fact]
    public void Characters_of_a_theme_stay_a_secret_until_it_begins()
    {
        var theme = ThemeMgr.Instance.Attributes.GetAllRuntimeActivities().Last(static activity => activity.IsSeasonal);
        bool IsShown() => Data.GetUnlockHouseRoleList().Exists(role => role.UnlockType == 8 && role.UnlockValue == theme.Config.Gp);

        // Stops one second short of the start, so the next second alone makes the difference.
        _player.Wait(theme.StartDate - TestApp.Start - TimeSpan.FromSeconds(1));
        Assert.False(IsShown());
        _player.Wait(TimeSpan.FromSeconds(1));
        Assert.True(IsShown());
    }

    /// <summary>
    /// The gift lies at the next multiple of 10, the level itself included: 10 stays 10, and 11
    /// leads to 20. Three gifts alternate, so 30 brings the one from 0 again.
    /// </summary>
    [Theory]
    [InlineData(0, 0, ERewardType.kPropAddHole)]
    [InlineData(10, 10, ERewardType.kPropRefreshScrews)]
    [InlineData(11, 20, ERewardType.kPropCleanScrews)]
    [InlineData(30, 30, ERewardType.kPropAddHole)]
    public void The_gifts_on_the_way_take_turns(int level, int giftLevel, ERewardType gift)
    {
        Assert.Equal(gift, Data.FindNextUnlockItemByNormal(level, out var interval, out var next).type);
        Assert.Equal((10, giftLevel), (interval, next));
    }

    [Fact]
    public void The_profile_tells_of_changes_only()
    {
        var changes = 0;
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.USER_NAME_CHANGED, () => changes++);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.USER_AVATAR_CHANGED, () => changes++);
        var faces = Data.FindIconsFromAvatarConfig(0);

        Data.SetUserName("Player");
        Data.SetUserAvatar(0);
        // Both values are what a new player already has, so setting them tells nobody.
        Assert.Equal(0, changes);
        Data.SetUserName("Zoë");
        Data.SetUserAvatar(faces[^1].Id);

        _player.ComeBack();
        Assert.Equal(2, changes);
        Assert.Equal(("Zoë", faces[^1].UserAvatar), (Data.GetUserName(), Data.GetUserAvatarIcon()));
        // An avatar that is not in the table falls back to the first picture.
        Assert.Equal(faces[0].UserAvatar, Data.GetUserAvatarIcon(999));
    }
}
