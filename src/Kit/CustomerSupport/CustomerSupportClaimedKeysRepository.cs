using Newtonsoft.Json;
using Runtime;

namespace Kit;

/// <summary>Which gifts this device has taken, and for which it has asked without hearing an answer.</summary>
public sealed class CustomerSupportClaimedKeysRepository(IDataStorage storage)
{
    const string SAVE_KEY = "qvoCustomerSupportClaimedKeys";
    const string OpenClaimsKey = "qvoCustomerSupportOpenClaims";

    public IEnumerable<string> OpenKeys => OpenClaims.Keys;

    // Both are read each time: what was taken back in the storage isn't remembered here.
    HashSet<string> ClaimedKeys => Load<HashSet<string>>(SAVE_KEY);

    /// <summary>By gift, the name under which the device asks for it.</summary>
    Dictionary<string, string> OpenClaims => Load<Dictionary<string, string>>(OpenClaimsKey);

    public bool IsClaimed(string key) => ClaimedKeys.Contains(key);

    /// <summary>
    /// To be called before the server is asked. It gives the same name until there is an answer: by it the server knows
    /// whom it has given the gift already, when the program or the network died before its answer came.
    /// </summary>
    public string OpenClaim(string key)
    {
        var claims = OpenClaims;
        if (claims.TryGetValue(key, out var claim))
            return claim;
        claims[key] = claim = App.Current.Random.GetHexString(32);
        storage.Save(OpenClaimsKey, claims);
        return claim;
    }

    /// <summary>The server has refused it.</summary>
    public void CloseClaim(string key)
    {
        var claims = OpenClaims;
        if (claims.Remove(key))
            storage.Save(OpenClaimsKey, claims);
    }

    public void MarkAsClaimed(string key)
    {
        storage.Save(SAVE_KEY, ClaimedKeys.Append(key).ToHashSet());
        CloseClaim(key);
    }

    T Load<T>(string key) where T : class, new()
    {
        try
        {
            return storage.Load<T>(key) ?? new();
        }
        catch (JsonException exception)
        {
            SavedRecord.PutAside(key, exception.Message);
            return new();
        }
    }
}
