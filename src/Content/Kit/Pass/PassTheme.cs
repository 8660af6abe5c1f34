/*
 * Gathers the season's windows, button, key and icon into bundles when Pack is called, nearly all
 * of them under one theme name.
 */
namespace Content;

/// <summary>The usual looks of the season pass.</summary>
sealed class PassTheme : IBundleAuthor
{
    const string Theme = "pass-default";

    public void Pack(Package package)
    {
        OfferWindows.Add(package, Theme, "window", PassPage.Make());
        OfferWindows.Add(package, Theme, "widget", PassButton.Make());
        OfferWindows.Add(package, Theme, "key", PassButton.Key());
        OfferWindows.Add(package, Theme, "info", PassWindows.Info());
        OfferWindows.Add(package, Theme, "start-window", PassWindows.Start());
        OfferWindows.Add(package, Theme, "unclaimed-window", PassWindows.Unclaimed());
        // The same rewards out of a chest.
        OfferWindows.Add(package, "pass-chest", "unclaimed-window", PassWindows.UnclaimedChest());
        package.Bundle(Theme).Add("icon", Art.Sprite("pass"), $"{Theme}/icon");
    }
}
