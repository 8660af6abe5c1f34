/*
 * Packs a token-collecting event into a package: sprites, templates and popups, under addresses
 * built from the theme's name. Pack runs the steps and hands the theme and token names to the room
 * window and the shop, which add their own popups to the same package. The order of the garden's
 * things ties the pieces together: AddThings numbers them as slots, and the window's island has
 * its anchors in that same order. AddTokenCounter is shared by the window and the shop.
 */
using Game;

namespace Content.Decoration;

/// <summary>The sky garden: all that an event of this theme shows, from the counter in the level to the last reward.</summary>
sealed class DecorationGarden : IBundleAuthor
{
    public const string Theme = "decoration-garden";

    const string Token = "flower-token";

    public void Pack(Package package)
    {
        var bundle = package.Bundle(Theme);
        bundle.Add("garden_token", Art.Sprite(Token), $"{Theme}/garden_token");
        bundle.AddTemplate("badge", BadgeLook.Make(Token, "card-green"), $"{Theme}/badge");
        bundle.AddTemplate("widget_counter", CollectedCounter.Make(Token, "card-green"), $"{Theme}/widget_counter");
        AddThings(bundle);
        RoomWindow.Pack(package, Theme, Token);
        DecorationShop.Pack(package, Theme, Token);
        AddFinalReward(package);
        AddOutOfTokens(package);
        package.AddInfoPopup(Theme, "How it works",
            ("box-1", "Fill boxes in the levels and find tokens."),
            ("", "Bring the tokens here and choose what to build."),
            ("gift", "Finish a tier, and a reward is yours!"));
    }

    static void AddThings(BundleDraft bundle)
    {
        // AsOrdered keeps the parallel results in the order of SkyGarden.Things; without it, index
        // i could pair a thing with another's sticker or slot. Several makers may run at once, so
        // none may rely on another having finished.
        var things = SkyGarden.Things.AsParallel().AsOrdered().Select(static place => place.Make()).ToArray();
        var stickers = things.AsParallel().AsOrdered().Select(static thing => thing.ToSticker()).ToArray();
        var looks = new DecorationEventIconsContainer { Name = "image_addresses" };
        foreach (var (i, thing) in things.Index())
        {
            // Slots count from 1, as the island's anchors do: the first thing, i = 0, gets slot 1
            // and belongs to "place 1". The addresses in this record are reused below to add the
            // icon and the template, so both sides agree.
            var look = new DecorationEventItemInfo { Icon = $"{Theme}/icon-{thing.Name}", SlotGameobject = $"{Theme}/{thing.Name}", DesiredSlot = i + 1 };
            bundle.Add($"icon-{thing.Name}", stickers[i], look.Icon);
            bundle.AddTemplate(thing.Name, thing.Make(), look.SlotGameobject);
            looks._info.Add(thing.Name, look);
        }
        bundle.Add(looks.Name, looks, DecorationEventIconsContainer.AddressOf(Theme));
    }

    static void AddFinalReward(Package package)
    {
        var popup = WindowFrame.Popup("rewards_popup");
        popup.AddRays(1400, Color.Hex("#C9F59A").WithAlpha(0.8f));
        popup.AddConfetti();
        var stage = popup.AddStage(spacing: 56);
        stage.AddRibbon("Your garden is complete!", Paint.Green);
        stage.AddTitle("What a wonderful place!", 36);
        RewardPopups.AddRewards<RewardsPopup>(package, $"{Theme}/rewards_popup", popup, stage, RewardWidgets.Shining, "Claim");
    }

    static void AddOutOfTokens(Package package)
    {
        var popup = WindowFrame.Popup("out_of_tokens_popup");
        var panel = popup.AddPanel();
        panel.AddRibbon("Out of tokens!", Paint.Green);
        panel.AddClose();
        var picture = panel.AddCard(542, 250, "card-green").AddPicture(Token, 200);
        panel.AddText("They are hidden in the boxes of the levels. Win a level, and its tokens are yours!", 34, 500);
        var more = panel.AddButton("Find more", width: 320, height: 116).Invite();
        package.AddPopup<DecorationEventOOTPopup>($"{Theme}/out_of_tokens_popup", popup, view => (view._tokenImage, view._getMore) = (picture, more));
    }

    /// <summary>What the player has of the event's tokens.</summary>
    public static void AddTokenCounter(SceneObject parent, string token)
    {
        // The icon is found through the label's parent by its child name, so AddResource must keep
        // that shape, or packing stops here on a null.
        var amount = parent.AddResource(token, "0", 170);
        var icon = amount.Transform.Parent!.Object.Find("icon")!.Get<Image>()!;
        amount.Transform.Parent!.Object.Add<DecorationEventTokenCounter>(counter => (counter._amount, counter._icon) = (amount, icon));
    }
}
