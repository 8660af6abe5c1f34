/*
 * Joins the prefix from URLConst with fixed paths, which begin without a slash, so the prefix has
 * to end with one.
 */
namespace Runtime;

/// <summary>The addresses of the studio's back end; each takes the game's key, or a query, at its end.</summary>
public static class UpdateInfo
{
    public static string VERSION_UPDATE_URL => URLConst.PERFIX_URL + "version?gamekey=";
    public static string CONFIG_UPDATE_URL => URLConst.PERFIX_URL + "config?gamekey=";
    public static string SERVER_URL => URLConst.PERFIX_URL + "server?gamekey=";
    public static string ANNOUNCEMENET_URL => URLConst.PERFIX_URL + "note?gamekey=";
    /// <summary>
    /// Ends with a bare question mark, so the caller appends whole name=value pairs, not just the
    /// key.
    /// </summary>
    public static string ACCOUNT_LOGIN_URL => URLConst.PERFIX_URL + "login?";
    public static string SEVERS_ALREADY_LOGINED => URLConst.PERFIX_URL + "account_data/get?";
    public static string SERVER_TO_LOGIN => URLConst.PERFIX_URL + "account_data/append?";
    public static string SWITCH_URL => URLConst.PERFIX_URL + "switch?gamekey=";
    public static string AD_URL => URLConst.PERFIX_URL + "gamekey/ad?gamekey=";
    /// <summary>
    /// Has no question mark, so a query must bring its own.
    /// </summary>
    public static string ANALYSIS_HTTP => URLConst.PERFIX_URL + "analysis/create";
}
