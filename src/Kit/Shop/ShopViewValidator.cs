/*
 * Loads the window template of the shop's "default" theme and checks the parts that ShopWindowView
 * and its sections need. The faults are gathered in one table before any is logged, so a single
 * run names each part that is missing, not just the first.
 */
namespace Kit;

/// <summary>Looks whether the game has brought a whole shop, and says what is missing.</summary>
static class ShopViewValidator
{
    public static async Task<bool> IsDefaultThemeValid()
    {
        var address = VireoUtil.GetPrefabAddressableName(EFeature.Shop, "default", EViewType.Window);
        // When no template loads, the answer is false and nothing is logged here.
        if (await AddressablesService.LoadAssetAsync<Template>(address) is not { } template)
            return false;
        var window = template.Root.Get<ShopWindowView>();
        // A missing window makes the section null too, and the null-conditional checks below then
        // hold as well: a template without ShopWindowView logs all eight faults.
        var section = window?._sectionTemplate?.Get<ShopSectionView>();
        (bool IsMissing, string Fault)[] parts =
        [
            (window == null, $"Shop prefab with address '{address}' had no ShopView component!"),
            (section == null, "Section prefab is not assigned"),
            (window?._sectionParent == null, "Section parent is not assigned"),
            (section?._headerObject == null, "Header object was not assigned"),
            (section?._headerTexts is not { Length: > 0 }, "Header texts were not assigned or some were null"),
            (section?._parent == null, "Items parent was null for section"),
            (window?._restorePurchaseTemplate == null, "Restore purchase prefab is not assigned"),
            (window?._restorePurchaseTemplate?.GetInChildren<Button>(includeInactive: true) == null, "Restore purchase button is not assigned"),
        ];
        foreach (var (_, fault) in parts.Where(part => part.IsMissing))
            VireoLogger.LogError(fault, TeamType.GameDeveloper);
        return parts.All(part => !part.IsMissing);
    }
}
