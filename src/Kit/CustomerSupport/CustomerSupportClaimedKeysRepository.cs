using Runtime;

namespace Kit;

/// <summary>Which gifts this device has taken, and for which it has asked without hearing an answer.</summary>
public sealed class CustomerSupportClaimedKeysRepository
{
    const string SAVE_KEY = "qvoCustomerSupportClaimedKeys";
    const string OpenClaimsKey = "qvoCustomerSupportOpenClaims";

    readonly HashSet<string> _claimedKeys = SavedRecord.Load(SAVE_KEY, static () => new HashSet<string>());

    /// <summary>By gift, the name under which the device asks for it.</summary>
    readonly Dictionary<string, string> _openClaims = SavedRecord.Load(OpenClaimsKey, static () => new Dictionary<string, string>());

    public IEnumerable<string> OpenKeys => _openClaims.Keys;

    public bool IsClaimed(string key) => _claimedKeys.Contains(key);

    /// <summary>
    /// To be called before the server is asked. It gives the same name until there is an answer: by it the server knows
    /// whom it has given the gift already, when the program or the network died before its answer came.
    /// </summary>
    public string OpenClaim(string key)
    {
        if (_openClaims.TryGetValue(key, out var claim))
            return claim;
        _openClaims[key] = claim = App.Current.Random.GetHexString(32);
        SavedRecord.Save(OpenClaimsKey, _openClaims);
        return claim;
    }

    /// <summary>The server has refused it.</summary>
    public void CloseClaim(string key)
    {
        if (_openClaims.Remove(key))
            SavedRecord.Save(OpenClaimsKey, _openClaims);
    }

    public void MarkAsClaimed(string key)
    {
        _claimedKeys.Add(key);
        SavedRecord.Save(SAVE_KEY, _claimedKeys);
        CloseClaim(key);
    }
}
