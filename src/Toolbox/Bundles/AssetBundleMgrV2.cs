using Runtime;

namespace Toolbox;

/// <summary>
/// Loads things by their address alone, in capitals or not, at once or one after the other beside the frames. What was
/// loaded stays until it is given up as often.
/// </summary>
public sealed class AssetBundleMgrV2 : Singleton<AssetBundleMgrV2>
{
    readonly Dictionary<string, Stack<Action>> _holds = new(StringComparer.OrdinalIgnoreCase);
    readonly List<LoadTask> _waiting = [];
    int _nextTask;
    bool _isWorking;

    AssetBundleMgrV2() { }

    static ContentSystem Content => App.Current.Content;

    /// <summary>Null, with an error in the log, when there is none.</summary>
    public T? Load<T>(string path) where T : Asset
    {
        if (Find(path) is not { } entry || Content.Load<T>(entry.Bundle, entry.Name, out var hold) is not { } asset)
            return null;
        Keep(path, hold!.Release);
        return asset;
    }

    /// <summary>Everything of a kind in the bundle that holds this.</summary>
    public IReadOnlyList<T> LoadAll<T>(string path) where T : Asset
    {
        if (Find(path) is not { } entry || Content.Open(entry.Bundle) is not { } bundle)
            return [];
        Keep(path, bundle.Release);
        return bundle.LoadAll<T>();
    }

    /// <summary>Gives up one load, or all of them.</summary>
    public void UnloadAsset(string path, bool isForceUnload = false)
    {
        if (!_holds.TryGetValue(path, out var holds))
            return;
        do
            holds.Pop()();
        while (isForceUnload && holds.Count > 0);
        if (holds.Count == 0)
            _holds.Remove(path);
    }

    public void UnloadAllAsset()
    {
        foreach (var path in _holds.Keys.ToArray())
            UnloadAsset(path, isForceUnload: true);
    }

    /// <summary>The addresses below a folder, or only those whose last part begins with a text.</summary>
    public static IReadOnlyList<string> GetAssets(string folder, string beginning = "") =>
    [
        .. Content.Catalogue.Addresses.Select(entry => entry.Address).Where(address =>
            address.StartsWith(folder + "/", StringComparison.OrdinalIgnoreCase)
            && address[(address.LastIndexOf('/') + 1)..].StartsWith(beginning, StringComparison.OrdinalIgnoreCase)),
    ];

    /// <summary>Loads it when those asked for before are there. Gives the task's number, or -1 when there is no such thing.</summary>
    public int AsyncLoad<T>(string path, Action<T?> callback) where T : Asset
    {
        if (Find(path) is not { } entry)
            return -1;
        var number = _nextTask++;
        _waiting.Add(new(number, async () =>
        {
            var load = Content.LoadInBackground<T>(entry.Bundle, entry.Name);
            var asset = await load;
            if (asset != null)
                Keep(path, load.Release);
            callback(asset);
        }));
        if (!_isWorking)
            WorkOff().Forget();
        return number;
    }

    /// <summary>Loads each of them once.</summary>
    /// <param name="progress">Gets how many have come, and of how many.</param>
    /// <param name="complete">Gets all by their addresses; those that don't exist are null.</param>
    public IReadOnlyList<int> AsyncLoad(IEnumerable<string> paths, Action<int, int>? progress, Action<IReadOnlyDictionary<string, Asset?>>? complete)
    {
        var all = paths.Distinct().ToArray();
        var arrived = new Dictionary<string, Asset?>();
        if (all.Length == 0)
            App.Current.MainThread.Post(() => complete?.Invoke(arrived));
        return [.. all.Select(path =>
        {
            var number = AsyncLoad<Asset>(path, asset => Arrive(path, asset));
            if (number < 0)
                App.Current.MainThread.Post(() => Arrive(path, null));
            return number;
        })];

        void Arrive(string path, Asset? asset)
        {
            arrived[path] = asset;
            progress?.Invoke(arrived.Count, all.Length);
            if (arrived.Count == all.Length)
                complete?.Invoke(arrived);
        }
    }

    /// <summary>Drops a task that hasn't begun; nobody is called back.</summary>
    public void LoadCancel(int number) => _waiting.RemoveAll(task => task.Number == number);

    public void LoadAllCancel() => _waiting.Clear();

    static AssetAddress? Find(string path)
    {
        var catalogue = Content.Catalogue;
        var entry = catalogue.Find(path) ?? catalogue.Addresses.FirstOrDefault(entry => entry.Address.Equals(path, StringComparison.OrdinalIgnoreCase));
        if (entry == null)
            Log.Error("资源不存在:" + path);
        return entry;
    }

    void Keep(string path, Action release)
    {
        if (!_holds.TryGetValue(path, out var holds))
            _holds[path] = holds = new();
        holds.Push(release);
    }

    async Task WorkOff()
    {
        _isWorking = true;
        // Whoever has asked may still think better of it in this frame.
        await Frames.Next();
        while (_waiting.Count > 0)
        {
            var task = _waiting[0];
            _waiting.RemoveAt(0);
            try
            {
                await task.Run();
            }
            catch (Exception exception)
            {
                Journal.Error(exception);
            }
        }
        _isWorking = false;
    }

    sealed record LoadTask(int Number, Func<Task> Run);
}
