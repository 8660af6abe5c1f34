/*
 * Lists games with their name, icon, tags and unlock level, and finds one by its id. Text and tags
 * start out empty, so a row that leaves them out holds no nulls.
 */
using Runtime;

namespace Game.ConfigTables;

/// <summary>Another game of the studio.</summary>
public sealed record NewgameDefine
{
    public int Id { get; init; }
    public int Type { get; init; }
    public string Name { get; init; } = "";
    public string Track { get; init; } = "";
    public IReadOnlyList<string> TagsArray { get; init; } = [];
    public string Icon { get; init; } = "";
    public string Game { get; init; } = "";
    public int UnlockLevel { get; init; }
}

public sealed class NewgameConfig : ConfigTable<NewgameDefine>
{
    public NewgameDefine? GetNewgameByID(int id) => Find(id);
}
