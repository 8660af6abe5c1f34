/*
 * Turns a BadgeData into an initialised BadgeView for BadgeSpawner, either by copying a loaded
 * prefab under the parent or by taking the view its model already holds.
 */
using Kit;
using Runtime;

namespace Game;

/// <summary>Makes the views of badges.</summary>
public sealed class BadgeFactory(IPrefabProvider prefabProvider)
{
    /// <returns>Null when it can't be made; the reason is in the log.</returns>
    public async Task<BadgeView?> CreateBadge(BadgeData badgeData, Transform parent)
    {
        // The parent is checked after the await, since it may be destroyed while the prefab loads.
        if (!string.IsNullOrEmpty(badgeData.PrefabAddress))
            return await prefabProvider.LoadPrefabAsync<Template>(badgeData.PrefabAddress) is { } template && parent.Exists()
                ? InsantiateBadgeView(template, badgeData, parent)
                : null;
        var view = badgeData.GetComponentModelByType<ExistingViewComponentModel>()?.View.OrNull();
        view?.Init(badgeData);
        return view;
    }

    static BadgeView? InsantiateBadgeView(Template template, BadgeData badgeData, Transform parent)
    {
        var item = template.Copy(parent);
        if (item.Get<BadgeView>() is not { } view)
        {
            Log.Error($"[BADGE] Failed to insantiate badge. Missing view component on prefab {badgeData.PrefabAddress}");
            // The copy already stands under the parent and would stay there as an orphan.
            item.Destroy();
            return null;
        }
        view.Init(badgeData);
        return view;
    }
}
