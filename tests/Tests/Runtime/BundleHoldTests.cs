/*
 * Checks that a page stays loaded until its last owner is gone, where one owner was never active
 * and another is destroyed before its load is awaited.
 */
using Runtime;

namespace Tests;

public class BundleHoldTests
{
    [Fact]
    public void A_bundle_is_given_up_with_its_owners_also_those_that_never_came_to_life()
    {
        using var windows = new TestWindows();
        var (sleeper, leaver) = (new SceneObject("sleeper"), new SceneObject("leaver"));
        sleeper.SetActive(false);
        var page = AssetBundleManager.LoadResource<Template>("Pages", "page", sleeper)!;
        var load = AssetBundleManager.LoadResourceAsync<Template>("Pages", "page", leaver);
        leaver.DestroyNow();
        Assert.Same(page, windows.App.Await(load));
        // The interface itself holds it once.
        windows.Pages.Release();
        // Only the sleeper still holds the page now, so this step must not destroy it.
        windows.App.Step();
        Assert.False(page.IsDestroyed);
        sleeper.DestroyNow();
        windows.App.Step();
        Assert.True(page.IsDestroyed);
    }
}
