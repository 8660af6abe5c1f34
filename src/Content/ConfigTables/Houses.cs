/*
 * Lists the houses that decorations belong to.
 */
namespace Content.ConfigTables;

static class Houses
{
    /// <summary>
    /// Decorations store these as HouseOrder, matching RoomOrder below.
    /// </summary>
    public const int Cottage = 1, Lodge = 2;

    public static HouseDefine[] Rows { get; } =
    [
        new() { Id = 1, RoomOrder = Cottage, Name = "Cottage", Icon = "area-village" },
        new() { Id = 2, RoomOrder = Lodge, Name = "Lodge", Icon = "area-snow" },
    ];
}
