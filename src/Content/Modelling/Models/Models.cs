using Content.Painting;

namespace Content;

/// <summary>
/// The things of the board and the table. Whatever carries a screw stands upright: the screw's seat is the origin, its
/// head is one unit wide and points up. Grey tones are left for the material to colour; the rest is painted.
/// </summary>
public static class Models
{
    public static readonly Catalogue<Mesh> All = new(new(ScrewSlot.All.Select(slot => KeyValuePair.Create(slot.Mesh, Of(() => ScrewModels.Screw(slot.Outline), () => ScrewModels.FromAfar(slot.Plain)))))
    {
        ["sweet"] = Of(CollectibleModels.Sweet),
        ["blossom"] = Of(CollectibleModels.Blossom),
        ["hole"] = Of(ScrewModels.Hole, ScrewModels.HoleFromAfar),
        ["waiting_hole"] = Of(TableModels.WaitingHole),
        ["box"] = Of(TableModels.Box),
        ["box_lid"] = Of(TableModels.BoxLid),
        ["box_star"] = Of(TableModels.BoxStar),
        ["bench"] = Of(TableModels.Bench),
        ["socket"] = Of(TableModels.Socket),
        ["basket"] = Of(TableModels.Basket),
        ["ice_1"] = Of(() => ObstacleModels.Ice(1)),
        ["ice_2"] = Of(() => ObstacleModels.Ice(2)),
        ["ice_3"] = Of(() => ObstacleModels.Ice(3)),
        ["cover_frame"] = Of(ObstacleModels.CoverFrame),
        ["cover_lid"] = Of(ObstacleModels.CoverLid),
        ["cover_closed"] = Of(() => ObstacleModels.Cover(0)),
        ["cover_open"] = Of(() => ObstacleModels.Cover(ObstacleModels.CoverOpenAngle)),
        ["chain_link"] = Of(ObstacleModels.ChainLink),
        ["anchor_block"] = Of(ObstacleModels.AnchorBlock),
        ["lock"] = Of(TokenModels.Lock),
        ["key"] = Of(TokenModels.Key),
        ["hammer"] = Of(TokenModels.Hammer),
        ["star"] = Of(TokenModels.Star),
        ["coin"] = Of(TokenModels.Coin),
    });

    static Func<string, Mesh> Of(Func<Shape> shape) => name => shape().ToMesh(name);

    static Func<string, Mesh> Of(Func<Shape> shape, Func<Shape> fromAfar) => name =>
    {
        var mesh = shape().ToMesh(name);
        mesh._fromAfar = fromAfar().ToMesh(name);
        return mesh;
    };
}
