namespace Kit;

/// <summary>An offer in a section, and the kind of view that shows it there.</summary>
public sealed record ShopOfferModel(OfferModel OfferModel, string ViewType);
