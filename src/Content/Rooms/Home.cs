using Content.ConfigTables;

namespace Content.Rooms;

/// <summary>Packs the rooms that players furnish, and the pictures of what they win for them.</summary>
sealed class Home : IBundleAuthor
{
    static readonly Func<RoomPlan>[] s_rooms = [LivingRoom.Plan, Bedroom.Plan, Kitchen.Plan, Bathroom.Plan, Garden.Plan];

    /// <summary>One after the other.</summary>
    public static IReadOnlyList<RoomPlan> Rooms { get; } = [.. s_rooms.AsParallel().AsOrdered().Select(static plan => plan())];

    public void Pack(Package package)
    {
        var (scenes, pictures) = (package.Bundle("Scenes"), package.Bundle("Customer"));
        foreach (var room in Rooms)
            scenes.AddTemplate(room.Name, room.Make());
        var stickers = Rooms.SelectMany(room => room.Furniture).AsParallel().AsOrdered().Select(piece => piece.ToSticker()).ToArray().ToDictionary(sticker => sticker.Name);
        foreach (var (name, sticker) in stickers)
            pictures.Add(name, sticker);
        // Friends who have no room yet.
        foreach (var friend in Characters.Rows.Select(character => character.Role))
            stickers.TryAdd(friend, Art.Sprite(friend.Replace("role_", "friend-", StringComparison.Ordinal)));
        pictures.Add("rooms", new SpriteSet { Name = "rooms", _sprites = stickers });
    }
}
