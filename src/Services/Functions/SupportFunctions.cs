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
        functions.Add("ClaimCustomerSupportKey", arguments => Claim((string?)arguments["key"] ?? "", (string?)arguments["claimId"]));
    }

    // Each gift is given once, however often it's asked for. Who asks again under the same name hasn't heard the answer.
    static object Claim(string key, string? claim)
    {
        var claimed = Claimed();
        if (claim != null && claimed.Contains($"{key} {claim}"))
            return new { success = true };
        if (!LocalPlayerData.Read().ContainsKey(key))
            return new { success = false, reason = "unknown" };
        if (!claimed.Add(key))
            return new { success = false, reason = "claimed" };
        if (claim != null)
            claimed.Add($"{key} {claim}");
        OnlineFolder.Write(ClaimedFile, claimed);
        return new { success = true };
    }

    static HashSet<string> Claimed() => OnlineFolder.Read<HashSet<string>>(ClaimedFile) ?? [];
}
