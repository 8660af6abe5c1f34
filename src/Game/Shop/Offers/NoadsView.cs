/*
 * Gives NoadsMediator a view type of its own; card and refusals are inherited.
 */
namespace Game;

public sealed class NoadsView : ProductOfferView;
