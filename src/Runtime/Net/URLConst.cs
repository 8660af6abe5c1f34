namespace Runtime;

public static class URLConst
{
    /// <summary>Where the studio's back end answers for its games.</summary>
    public static string PERFIX_URL => GameApp.Instance?.BackEnd + "/api/game/";
}
