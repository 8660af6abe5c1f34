/*
 * Chooses which amount of a Currency CheckCurrencyEnough compares.
 */
namespace Runtime;

public enum ECurrencyType { kGold, kDiamonds }
