using Runtime;

namespace Game.ConfigTables;

/// <summary>A name for an opponent in a race.</summary>
public sealed record UsernameDefine
{
    public int Id { get; init; }
    public string UserName { get; init; } = "";
}

public sealed class UsernameConfig : ConfigTable<UsernameDefine>
{
    public UsernameDefine? GetUsernameByID(int id) => Find(id);
}
