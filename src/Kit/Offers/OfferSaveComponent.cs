/*
 * Keeps each offer's counts under a key made from its id.
 */
namespace Kit;

public sealed class OfferSaveComponent(string id) : Saveable<OfferSave>
{
    public override string SaveID => "qvoOffer." + id;
}
