using Runtime;

namespace Toolbox;

/// <summary>Loading beside the frames: one thing after the other, and several of its bundles at once.</summary>
partial class AssetBundleMgrV2
{
    const int ASYNC_TASK_NUM = 5;

    readonly List<LoadTask> _waiting = [];
    int _nextTask;
    bool _isWorking;

    /// <summary>Loads it when those asked for before are there. Gives the task's number, or -1 when there is no such thing.</summary>
    public int AsyncLoad<T>(string path, Action<T?> callback) where T : Asset
    {
        if (Config.GetAssetBundleData(typeof(T), path) is not { } item)
            return -1;
        var number = _nextTask++;
        _waiting.Add(new(number, async () => callback(await LoadBesideFrames<T>(item))));
        if (!_isWorking)
            WorkOff().Forget();
        return number;
    }

    /// <summary>Loads each of them once.</summary>
    /// <param name="progress">Gets how many have come, and of how many.</param>
    /// <param name="complete">Gets all by their paths; those that don't exist are null.</param>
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

    async Task<T?> LoadBesideFrames<T>(AssetBundleItem item) where T : Asset
    {
        var missing = new Queue<string>(Config.GetBundles(item).Distinct(StringComparer.OrdinalIgnoreCase).Where(name => !_bundles.ContainsKey(name)));
        await Task.WhenAll(Enumerable.Range(0, ASYNC_TASK_NUM).Select(_ => OpenEach(missing)));
        var isInAtlas = Config.IsInAtlas(item);
        return _bundles.TryGetValue(item.AssetBundlePath, out var bundle) ? await App.Current.MainThread.Work(() => bundle.Load<T>(item, isInAtlas)) : null;
    }

    async Task OpenEach(Queue<string> missing)
    {
        while (missing.TryDequeue(out var name))
        {
            var isThere = Content.Downloads.SizeOf(name) is not > 0 || await Content.Downloads.Fetch(name).Task;
            if (isThere && await App.Current.MainThread.Work(() => Content.Open(name)) is { } opened)
                AddAssetBundle(name, opened);
            else
                Log.Error("【LoadGroup】ab资源为空:" + name);
        }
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
