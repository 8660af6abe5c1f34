/*
 * Finds the group of a level by its id; an empty or unknown id is logged as an error and gives
 * null, which callers must handle.
 */
using Newtonsoft.Json;

namespace Kit;

/// <summary>How many keys a level brings, by the group that the game puts it in.</summary>
public sealed record ConfigPassLevelGroups
{
    [JsonProperty("levelGroups")] public IReadOnlyList<ConfigPassLevelGroup> LevelGroups { get; init; } = [];

    public ConfigPassLevelGroup? GetLevelGroup(string? groupId)
    {
        if (string.IsNullOrEmpty(groupId))
        {
            VireoLogger.LogError("GroupId was empty or null", TeamType.GameDeveloper);
            return null;
        }
        // The comparison is case-sensitive, and of two groups with the same id the first in the
        // settings counts.
        var group = LevelGroups.FirstOrDefault(candidate => candidate.GroupId == groupId);
        if (group == null)
            VireoLogger.LogError($"Could not find level group with id '{groupId}'", TeamType.RemoteConfigTeamOrGameDeveloper);
        return group;
    }
}

public sealed record ConfigPassLevelGroup
{
    /// <summary>
    /// 0 when the settings leave it out.
    /// </summary>
    [JsonProperty("keyRewards")] public int BarRewards { get; init; }
    [JsonProperty("groupId")] public string GroupId { get; init; } = "";
    [JsonProperty("description")] public string Description { get; init; } = "";
}
