/*
 * Pairs an id with a province's name and finds the pair by that id.
 */
using Runtime;

namespace Game.ConfigTables;

/// <summary>A province for the login.</summary>
public sealed record LoginDefine
{
    public int Id { get; init; }
    public string Province { get; init; } = "";
}

public sealed class LoginConfig : ConfigTable<LoginDefine>
{
    public LoginDefine? GetLoginByID(int id) => Find(id);
}
