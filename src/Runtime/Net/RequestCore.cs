namespace Runtime;

/// <summary>Who asks the studio's back end: the game, and the account for games that have one. Nothing of it is stored.</summary>
public sealed class RequestCore
{
    public const string REQUEST_SERVER_FLAG_ID = "10000";
    public const int PRODUCT_ID = 10000;

    public static RequestCore Current => App.Current.State<RequestCore>();

    /// <summary>As an address takes it.</summary>
    public static string REQUEST_GAMEKEY => Uri.EscapeDataString(GameApp.Instance?.GameKey ?? "");

    public long SERVER_ID { get; set; }
    public string? ACCOUNT_TOKEN { get; set; }
    public string? ACCOUNT { get; set; }
    public string? PASSWORD { get; set; }
    public IReadOnlyList<string> NAME_ID_ARRAY { get; set; } = [];
}
