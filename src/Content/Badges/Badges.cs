/*
 * Registers one badge template per feature in the bundle "badges", each built by BadgeLook with
 * its own picture and card. The chained CollectCoins and Collect add a flight of rewards to a
 * finished badge.
 */
namespace Content;

/// <summary>The badges of all live features, at the addresses where these look for them.</summary>
sealed class Badges : IBundleAuthor
{
    public void Pack(Package package)
    {
        var bundle = package.Bundle("badges");
        Add("Bank/badge", BadgeLook.Make("piggy-bank", "card-pink", counts: true).CollectCoins());
        Add("BoxSale/badge", BadgeLook.Make("extra-box", "card-green", closed: "No boxes left here for another pack"));
        Add("Daily-reward/badge", BadgeLook.Make("gift", "card-yellow"));
        Add("DailyLevelStreak/badge", BadgeLook.Make("fire", "card-purple"));
        Add("DailyQuest/Badge", BadgeLook.Make("target", "card-yellow"));
        Add("DynamicBoosterRV/badge", BadgeLook.MakeBoosterOffer());
        Add("LevelRace/badge", BadgeLook.Make("rocket", "card-purple"));
        Add("Stamp/badge", BadgeLook.Make("stamp", "card-blue", counts: true).Collect("stamp-mark"));
        Add("Vip/badge", BadgeLook.Make("no-ads", "card-purple"));
        Add("Weekly-quests/badge", BadgeLook.Make("quest", "card-blue"));

        // The slash becomes a space in the template's name only: "Bank/badge" is named "Bank
        // badge" and keeps its address, capitals included.
        void Add(string address, SceneObject badge) => bundle.AddTemplate(address.Replace('/', ' '), badge, address);
    }
}
