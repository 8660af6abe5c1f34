namespace Game;

public static class SafeAreaUtils
{
    /// <summary>The share of the screen's height, from below, that lies under the band beside a cut-out at the top.</summary>
    /// <param name="safeArea">In shares of the screen.</param>
    public static float GetSafeHeightRatio(Rect safeArea) => 1f - CrossConst.SAFE_AREA_TOP_INSET_SCALE * (1f - safeArea.Max.Y);
}
