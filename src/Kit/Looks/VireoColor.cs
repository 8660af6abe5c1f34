/*
 * Pairs a colour with its key, for the list in VireoColorsData.
 */
namespace Kit;

public sealed record VireoColor(string Key, Color Color);
