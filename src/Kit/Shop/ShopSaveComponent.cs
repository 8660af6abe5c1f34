namespace Kit;

public sealed class ShopSaveComponent(string id) : Saveable<ShopSave>
{
    public override string SaveID => "qvoShop." + id;
}
