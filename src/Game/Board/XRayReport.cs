/*
 * Reports one use of the X-ray booster at each call.
 */
namespace Game;

static class XRayReport
{
    public static void Send() =>
        VsqAnalyticsMgr.Instance.ReportBoosterUsed(GameData.Instance.CurId, EPropType.kXRay);
}
