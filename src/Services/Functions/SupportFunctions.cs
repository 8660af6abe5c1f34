namespace Services;

/// <summary>Find and hand out what the support left for a player among their data.</summary>
static class SupportFunctions
{
    const string Prefix = "op_cs_";
    const string ClaimedFile = "claimed-gifts.json";

    public static void Add(LocalFunctions functions)
    {
        functions.Add("ScanCustomerSupportKeys", _ => new
        {
            data = new Dictionary<string, string>(),
            keys = LocalPlayerData.Read().Keys.Where(key => key.StartsWith(Prefix, StringComparison.Ordinal) && !Claimed().Contains(key)),
            error = "",
        });
        functions.Add("ClaimCustomerSupportKey", arguments => Claim((string?)arguments["key"] ?? ""));
    }

    // Each gift is given once, however often it's asked for.
    static object Claim(string key)
    {
        var claimed = Claimed();
        if (!LocalPlayerData.Read().ContainsKey(key))
            return new { success = false, reason = "unknown" };
        if (!claimed.Add(key))
            return new { success = false, reason = "claimed" };
        OnlineFolder.Write(ClaimedFile, claimed);
        return new { success = true };
    }

    static HashSet<string> Claimed() => OnlineFolder.Read<HashSet<string>>(ClaimedFile) ?? [];
}
