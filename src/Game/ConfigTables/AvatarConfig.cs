using Runtime;

namespace Game.ConfigTables;

/// <summary>A picture for the player's profile, and for opponents in a race.</summary>
public sealed record AvatarDefine
{
    public int Id { get; init; }

    /// <summary>0 a face, 1 a frame. Opponents wear faces.</summary>
    public int AvatarType { get; init; }

    /// <summary>The address of the picture.</summary>
    public string UserAvatar { get; init; } = "";
}

public sealed class AvatarConfig : ConfigTable<AvatarDefine>
{
    public AvatarDefine? GetAvatarByID(int id) => Find(id);
}
