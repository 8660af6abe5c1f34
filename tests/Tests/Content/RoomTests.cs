using Content.ConfigTables;
using Content.Rooms;
using Game;

namespace Tests;

public sealed class RoomTests
{
    /// <summary>What the player wins must stand in its room, and nowhere else by the same name.</summary>
    [Fact]
    public void Every_piece_that_is_won_has_a_place()
    {
        using var app = TestApp.New();
        var places = Home.Rooms.SelectMany(room => room.Furniture.Select(piece => (room.Name, piece.Name))).ToArray();
        var won = Furniture.Rows.Select(piece => (Content.ConfigTables.Rooms.Rows.Single(room => room.Id == piece.RoomId).Value, piece.Icon)).ToArray();
        Assert.Equal(places.Order(), won.Order());
        Assert.DoesNotContain(won, piece => won.Any(other => other != piece && other.Icon.Contains(piece.Icon)));
    }
}
