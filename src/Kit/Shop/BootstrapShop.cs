namespace Kit;

/// <summary>What the game asks of the shop: <c>QuorvinVireo.Api.Shop().OpenShopWindow("coins")</c>.</summary>
public static class BootstrapShop
{
    public static Shop Shop(this QuorvinVireo sdk) => Kit.Shop.Current;

    /// <param name="triggeredBy">What led the player there.</param>
    public static void OpenShopWindow(this Shop shop, string? triggeredBy)
    {
        if (string.IsNullOrEmpty(triggeredBy))
            VireoLogger.LogError("Empty 'triggeredBy' passed to OpenShopWindow, opening the shop as a widget click.");
        QuorvinVireo.Api.RunOnlyAfterInitOrThrow(() =>
            shop.OpenShopWindow(string.IsNullOrEmpty(triggeredBy) ? ETriggeredBy.WidgetClick : ETriggeredBy.Custom, triggeredBy));
    }
}
