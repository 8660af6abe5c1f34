/*
 * Registers six functions under one module name with LocalFunctions, which runs them when a call
 * names them. Five go through Change, which loads the JSON file, finds or creates the calling
 * user's record, lets the handler alter it and writes everything back. The search only reads, so
 * asking creates nobody. No record stays in memory between calls: the file holds the state.
 */
using Newtonsoft.Json.Linq;

namespace Services;

/// <summary>Give each player a tag, a name and an avatar that others can find.</summary>
static class IdentityFunctions
{
    const string Module = "VireoCore";
    const string File = "identities.json";
    const string TagLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    static readonly string[] s_first = ["Brave", "Calm", "Clever", "Happy", "Lucky", "Quick", "Quiet", "Shiny", "Sunny", "Witty"];
    static readonly string[] s_second = ["Badger", "Falcon", "Fox", "Heron", "Koala", "Lynx", "Otter", "Panda", "Robin", "Tiger"];

    public static void Add(LocalFunctions functions)
    {
        functions.Add($"{Module}/SetAvatarPool", Change((all, player, arguments) =>
        {
            // Replaces the whole pool. Only the caller may get an avatar here, and only if they
            // have none; other players keep theirs, even if the new pool lacks it.
            all.Avatars = arguments["ids"]?.ToObject<List<string>>() ?? [];
            if (player.AvatarId == "")
                player.AvatarId = all.Avatars.FirstOrDefault() ?? "";
            return new { error = "" };
        }));
        functions.Add($"{Module}/GetOrCreatePlayerTag", Change((_, player, arguments) =>
        {
            // Once a tag is stored, later calls return it and ignore the prefix.
            var isNew = player.PlayerTag == "";
            if (isNew)
                player.PlayerTag = $"{(string?)arguments["prefix"]}-{new string(App.Current.Random.GetItems<char>(TagLetters, 6))}";
            return new { playerTag = player.PlayerTag, isNew, error = "" };
        }));
        functions.Add($"{Module}/GetProfile", Change((_, player, _) => Profile(player)));
        functions.Add($"{Module}/SetProfile", Change((_, player, arguments) =>
        {
            // A missing or null value leaves the old one; an empty string replaces it.
            player.DisplayName = (string?)arguments["displayName"] ?? player.DisplayName;
            player.AvatarId = (string?)arguments["avatarId"] ?? player.AvatarId;
            return Profile(player);
        }));
        functions.Add($"{Module}/RegenerateRandomName", Change((_, player, _) =>
        {
            var old = player.DisplayName;
            // A caller without a record has just been named by Change, so that name is replaced
            // too.
            while (player.DisplayName == old)
                player.DisplayName = RandomName();
            return Profile(player);
        }));
        functions.Add($"{Module}/SearchByPlayerTag", arguments =>
        {
            // Players who never asked for a tag hold an empty one, and are skipped so that an
            // empty search doesn't find them.
            var found = Read().Players.Values.FirstOrDefault(player => player.PlayerTag != "" && player.PlayerTag == (string?)arguments["playerTag"]);
            return new { found = found != null, player = found == null ? null : Profile(found), error = "" };
        });
    }

    static Func<JObject, object?> Change(Func<Identities, Identity, JObject, object?> function) => arguments =>
    {
        var all = Read();
        var id = (string?)arguments["userId"] ?? "";
        if (!all.Players.TryGetValue(id, out var player))
            all.Players[id] = player = new() { DisplayName = RandomName(), AvatarId = all.Avatars.FirstOrDefault() ?? "" };
        // The handler runs before the write, so one that throws leaves the file as it was.
        var answer = function(all, player, arguments);
        OnlineFolder.Write(File, all);
        return answer;
    };

    static Identities Read() => OnlineFolder.Read<Identities>(File) ?? new();

    static object Profile(Identity player) =>
        new { playerTag = player.PlayerTag, displayName = player.DisplayName, avatarId = player.AvatarId, error = "" };

    static string RandomName()
    {
        var random = App.Current.Random;
        // The upper bound is exclusive: the number runs from 10 to 99, as in "Calm Otter 42".
        return $"{s_first[random.Next(s_first.Length)]} {s_second[random.Next(s_second.Length)]} {random.Next(10, 100)}";
    }

    sealed class Identities
    {
        public List<string> Avatars { get; set; } = [];
        public Dictionary<string, Identity> Players { get; init; } = [];
    }

    sealed class Identity
    {
        public string PlayerTag { get; set; } = "";
        public string DisplayName { get; set; } = "";
        public string AvatarId { get; set; } = "";
    }
}
