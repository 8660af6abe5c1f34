using Runtime;

namespace Kit;

/// <summary>Which gifts this device has taken, and for which it has asked without hearing an answer.</summary>
public sealed class CustomerSupportClaimedKeysRepository
{
    const string SAVE_KEY = "qvoCustomerSupportClaimedKeys";
    const string OpenClaimsKey = "qvoCustomerSupportOpenClaims";

    readonly StoredRecord<HashSet<string>> _claimedKeys = new(SAVE_KEY, static () => []);

    /// <summary>By gift, the name under which the device asks for it.</summary>
    readonly StoredRecord<Dictionary<string, string>> _openClaims = new(OpenClaimsKey, static () => []);

    public IEnumerable<string> OpenKeys => _openClaims.Value.Keys;

    public bool IsClaimed(string key) => _claimedKeys.Value.Contains(key);

    /// <summary>
    /// To be called before the server is asked. It gives the same name until there is an answer: by it the server knows
    /// whom it has given the gift already, when the program or the network died before its answer came.
    /// </summary>
    public string OpenClaim(string key)
    {
        if (_openClaims.Value.TryGetValue(key, out var claim))
            return claim;
        _openClaims.Value[key] = claim = App.Current.Random.GetHexString(32);
        _openClaims.Save();
        return claim;
    }

    /// <summary>The server has refused it.</summary>
    public void CloseClaim(string key)
    {
        if (_openClaims.Value.Remove(key))
            _openClaims.Save();
    }

    public void MarkAsClaimed(string key)
    {
        _claimedKeys.Value.Add(key);
        _claimedKeys.Save();
        CloseClaim(key);
    }
}
