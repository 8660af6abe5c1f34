namespace Runtime;

/// <summary>The addresses of the studio's back end; each takes the game's key, or a query, at its end.</summary>
public static class UpdateInfo
{
    public static string VERSION_UPDATE_URL => PREFIX_URL + "version?gamekey=";
    public static string CONFIG_UPDATE_URL => PREFIX_URL + "config?gamekey=";
    public static string SERVER_URL => PREFIX_URL + "server?gamekey=";
    public static string ANNOUNCEMENET_URL => PREFIX_URL + "note?gamekey=";
    public static string ACCOUNT_LOGIN_URL => PREFIX_URL + "login?";
    public static string SEVERS_ALREADY_LOGINED => PREFIX_URL + "account_data/get?";
    public static string SERVER_TO_LOGIN => PREFIX_URL + "account_data/append?";
    public static string SWITCH_URL => PREFIX_URL + "switch?gamekey=";
    public static string AD_URL => PREFIX_URL + "gamekey/ad?gamekey=";
    public static string ANALYSIS_HTTP => PREFIX_URL + "analysis/create";

    static string PREFIX_URL => GameApp.Instance?.BackEnd + "/api/game/";
}
