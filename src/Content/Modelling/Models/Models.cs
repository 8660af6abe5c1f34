namespace Content;

/// <summary>
/// The things of the board and the table. Whatever carries a screw stands upright: the screw's seat is the origin, its
/// head is one unit wide and points up. Grey tones are left for the material to colour; the rest is painted.
/// </summary>
public static class Models
{
    public static readonly Catalogue<Mesh> All = Catalogue<Mesh>.Of(new Dictionary<string, Func<Shape>>
    {
        ["screw"] = ScrewModels.Cross,
        ["screw_star"] = ScrewModels.Star,
        ["hole"] = ScrewModels.Hole,
        ["waiting_hole"] = TableModels.WaitingHole,
        ["box"] = TableModels.Box,
        ["box_lid"] = TableModels.BoxLid,
        ["basket"] = TableModels.Basket,
        ["ice_1"] = () => ObstacleModels.Ice(1),
        ["ice_2"] = () => ObstacleModels.Ice(2),
        ["ice_3"] = () => ObstacleModels.Ice(3),
        ["cover_frame"] = ObstacleModels.CoverFrame,
        ["cover_lid"] = ObstacleModels.CoverLid,
        ["cover_closed"] = () => ObstacleModels.Cover(0),
        ["cover_open"] = () => ObstacleModels.Cover(ObstacleModels.CoverOpenAngle),
        ["chain_link"] = ObstacleModels.ChainLink,
        ["anchor_block"] = ObstacleModels.AnchorBlock,
        ["lock"] = TokenModels.Lock,
        ["key"] = TokenModels.Key,
        ["hammer"] = TokenModels.Hammer,
        ["star"] = TokenModels.Star,
        ["coin"] = TokenModels.Coin,
    }, (shape, name) => shape.ToMesh(name));
}
