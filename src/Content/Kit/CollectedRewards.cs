/*
 * Packs one template: a canvas with a hidden burst of particles and a default target, both handed
 * to a RewardCollectViewer.
 */
using Kit;

namespace Content;

/// <summary>The sheet on which collected rewards fly to their counters: over the windows that give them, and below the thanks for a purchase.</summary>
sealed class CollectedRewards : IBundleAuthor
{
    const int AboveWindows = 1490;

    public void Pack(Package package)
    {
        var sheet = SceneObject.Dormant("CollectEffectCamera", new RectTransform());
        sheet.Layer = Runtime.UIRoot2d.RenderLayer;
        // It takes no touches, so the windows below can still be pressed while rewards fly.
        sheet.Add<Canvas>(canvas => (canvas._sortingOrder, canvas._receivesTouches) = (AboveWindows, false));
        var target = sheet.AddChild("target", RectTransform.At(Alignment.UpperLeft, 60, -60, 0, 0)).Transform;
        var place = RectTransform.At(0, 0, 0, 0);
        // Particle sizes are multiplied by this scale: 0.6 to 0.8 becomes 60 to 80 on the sheet.
        place._scale = new(100);
        var burst = sheet.AddChild("burst", place);
        burst.SetActive(false);
        var particles = burst.Add<Particles>(fx =>
        {
            (fx._playsWhenEnabled, fx._duration, fx._isFlat, fx._isUnscaled) = (false, 0.1f, true, true);
            (fx._speed, fx._drag, fx._size, fx._spin) = (new(2, 7), 3.5f, new(0.6f, 0.8f), new(-90, 90));
            // Pairs of time and size: full at 15% of its life, steady until 85%, then down to 70%.
            fx._sizeOverLife = Curve.Through(0, 0, 0.15f, 1, 0.85f, 1, 1, 0.7f);
        });
        sheet.Add<RewardCollectViewer>(viewer => (viewer._particles, viewer._defaultTarget) = (particles, target));
        package.Bundle("QuorvinVireo").AddTemplate("CollectEffectCamera", sheet, "CollectEffectCamera");
    }
}
