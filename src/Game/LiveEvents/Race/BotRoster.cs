/*
 * Makes a race's opponents from its settings, both when a season begins and when it moves on to
 * its next race.
 */
using Runtime;

namespace Game;

/// <summary>Draws the opponents of a race, with names and faces.</summary>
static class BotRoster
{
    public static List<BotData> Draw(LevelRaceConfig race)
    {
        // A copy, so that the shuffle leaves the table in its order.
        var names = ConfigPool.Get<UsernameConfig>().Datas.ToList();
        var faces = GameData.Instance.FindIconsFromAvatarConfig(0);
        faces.RemoveAll(static face => face.UserAvatar == GameData.Instance.GetUserAvatarIcon());
        GameUtil.Shuffle(names);
        // With 3 faces left, the fourth opponent wears the first one again.
        GameUtil.Shuffle(faces);
        List<BotData> bots = [.. race.Bots.Select(Make)];
        // Mixes the lanes only: BotIndex is set by now and still leads to the bot's settings.
        GameUtil.Shuffle(bots);
        return bots;

        // Whatever the tables lack, a race needs its opponents.
        BotData Make(Bot bot, int index) => new()
        {
            BotIndex = index,
            BotName = names.ElementAtOrDefault(index)?.UserName ?? FormattableString.Invariant($"Player {index + 1}"),
            BotAvatar = faces.Count > 0 ? faces[index % faces.Count].Id : 0,
            LevelTargetMultiplier = (float)GameUtil.GetRandomNumber(bot.MinEffort, bot.MaxEffort),
            FunctionModifier = bot.FunctionModifier,
        };
    }
}
