/*
 * Puts logins, levels, adverts and the side game into records of a module code, an action code and
 * a row of values. Most methods only arrange their values and go through Write to AnalysisMgr,
 * while RecordToMorvane takes a class name and sends by its own conditions. The values are known
 * by position alone, so a null holds the place of one that is missing and mustn't be dropped.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Writes the records of the studio's own analytics.</summary>
public sealed class MorvaneAnalysis : BaseAnalysis
{
    const string Login = "1000";
    const string Adverts = "2000";
    const string SideGame = "6000";
    const string Levels = "30000";

    /// <summary>
    /// Levels count as drawn unless the authored data says otherwise.
    /// </summary>
    [Authored] internal LevelRandomType _isRandomLevel = LevelRandomType.kRandom;

    public LevelRandomType IsRandomLevel => _isRandomLevel;

    /// <summary>The level that is played in the place of the one with its number; 0 for none.</summary>
    public int LevelId { get; set; }

    /// <summary>Only phones have these records.</summary>
    public void RecordToMorvane(string className, EnumSameClassType kind, params ReadOnlySpan<object?> values)
    {
        // Both must hold, the switch and the phone; otherwise the record is dropped without a
        // word.
        if (_toggle && DeviceInfo.IsMobile)
            AnalysisMgr.RecordDataToServer(className, kind, values);
    }

    public void LoginInit() => Write(Login, "1005");
    public void LoginClick(string bigLv, string smaLv) => Write(Login, "1006", bigLv, smaLv, null, null, LevelText(bigLv));

    public void StartLevel(string bigLv, string smaLv) => Write(Levels, "30001", bigLv, smaLv, "1", null, LevelText(bigLv));
    /// <summary>
    /// The third value is the caller's success text; StartLevel puts a fixed "1" in the same place.
    /// </summary>
    public void FinishLevel(string bigLv, string smaLv, string success) => Write(Levels, "30002", bigLv, smaLv, success, null, LevelText(bigLv));

    public void AdRewardIn(string bigLv, string smaLv, string pageType) => Write(Adverts, "2001", bigLv, smaLv, null, pageType, LevelText(bigLv));
    /// <summary>
    /// Page and button share one place: "shop" and "free" become "shop-free".
    /// </summary>
    public void AdRewardClick(string bigLv, string smaLv, string pageType, string btnType) => Write(Adverts, "2002", bigLv, smaLv, null, $"{pageType}-{btnType}", LevelText(bigLv));
    public void DRVRewardAdDone(string bigLv, string smaLv, string pageType, string btnType) => WriteAdvertDone("2004", bigLv, smaLv, pageType, btnType);
    public void DRVInterstitialAdDone(string bigLv, string smaLv, string pageType, string btnType) => WriteAdvertDone("2005", bigLv, smaLv, pageType, btnType);

    public void InMinorSystem(string systemId, string wall, string floor, string interior) => Write(SideGame, "6001", systemId, wall, floor, interior);

    /// <summary>
    /// With LevelId 57 and bigLv "12" the record says "57"; with LevelId 0 it says "12". The number
    /// given as bigLv is still written in its own place.
    /// </summary>
    string LevelText(string bigLv) => LevelId > 0 ? LevelId.ToString(CultureInfo.InvariantCulture) : bigLv;

    static void WriteAdvertDone(string action, string bigLv, string smaLv, string pageType, string btnType)
    {
        Log.Dev("插屏广告 " + pageType + "播放结束");
        // Here the button has a place of its own after the page, and is the last value.
        Write(Adverts, action, bigLv, smaLv, "1", pageType, btnType);
    }

    static void Write(string module, string action, params ReadOnlySpan<object?> values) => AnalysisMgr.AnalysisServerData(module, action, values);
}
