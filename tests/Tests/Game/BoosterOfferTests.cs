/*
 * Reads the booster offers from the setting propBoosterConfig, one JSON text per case in a fresh
 * app, and checks that empty, null or negative entries yield no offer and a null entry doesn't
 * hide the valid one after it.
 */
using Game;
using Services;

namespace Tests;

public sealed class BoosterOfferTests
{
    [Theory]
    [InlineData("", EPropType.kCleanScrews, 0, 0)]
    [InlineData("{\"prop_booster_configs\":null}", EPropType.kCleanScrews, 0, 0)]
    [InlineData("{\"prop_booster_configs\":[null,{\"booster_type\":\"brush\",\"bundle_amount\":2,\"price_coins\":450}]}", EPropType.kCleanScrews, 2, 450)]
    [InlineData("{\"prop_booster_configs\":[{\"booster_type\":\"brush\",\"bundle_amount\":2,\"price_coins\":450}]}", EPropType.kAddHole, 0, 0)]
    [InlineData("{\"prop_booster_configs\":[{\"booster_type\":\"hammer\",\"bundle_amount\":-1,\"price_coins\":450}]}", EPropType.kAddHole, 0, 0)]
    [InlineData("{\"prop_booster_configs\":[{\"booster_type\":\"hammer\",\"bundle_amount\":1,\"price_coins\":-450}]}", EPropType.kAddHole, 0, 0)]
    public void The_studio_can_change_a_price_but_neither_take_coins_for_nothing_nor_give_them_away(string settings, EPropType type, int amount, int price)
    {
        using var app = TestApp.New();
        LocalConfig.Current.Set("propBoosterConfig", settings);
        // An amount of 0 in the case data means that no offer is expected, so null is compared.
        // The same brush entry answers for kCleanScrews but not for kAddHole.
        Assert.Equal(amount == 0 ? null : (amount, price), PropBoostersConfig.Read().Find(type));
    }
}
