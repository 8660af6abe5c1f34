namespace Kit;

/// <summary>A list of pictures for players, as the game packs one, and the kit another.</summary>
public sealed class AvatarListProvider : Asset
{
    public const string USER_PATH = "QuorvinVireo/QvoAvatars";
    public const string BUILTIN_PATH = "BuiltinQvoAvatars";

    /// <summary>Each id stands in one of the two lists, once.</summary>
    [Authored] internal List<SpriteWithId> _orderedIds = [];

    /// <summary>Both lists in one, those of the game first.</summary>
    public static IAvatarProvider Instance => new AvatarsMerged(
        Load(USER_PATH, "User QvoAvatars are not created. Please create them"),
        Load(BUILTIN_PATH, "Builtin QvoAvatars are not found"));

    public IReadOnlyList<SpriteWithId> Sprites => _orderedIds;

    static AvatarListProvider? Load(string path, string complaint)
    {
        var list = new ResourcesPrefabProvider().LoadPrefab<AvatarListProvider>(path);
        if (list == null)
            VireoLogger.LogWarning(complaint);
        return list;
    }
}
