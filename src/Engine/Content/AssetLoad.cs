using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>One asset on its way, and afterwards the hold on it. It can be awaited; a failed one gives null.</summary>
public sealed class AssetLoad<T> : IPending where T : Asset
{
    readonly ContentSystem _content;
    readonly string _bundle = "";
    Download? _download;
    bool _isReleased;

    internal AssetLoad(ContentSystem content)
    {
        _content = content;
        Task = System.Threading.Tasks.Task.FromResult<T?>(null);
    }

    internal AssetLoad(ContentSystem content, string bundle, string name)
    {
        (_content, _bundle) = (content, bundle);
        Task = Run(name);
    }

    public Task<T?> Task { get; }
    public bool IsDone => Task.IsCompleted;

    /// <summary>Null until it is there, when it failed, and once it was released.</summary>
    public T? Asset => IsDone ? Task.Result.OrNull() : null;

    public float Progress => IsDone ? 1f : _download?.Progress * 0.9f ?? 0f;

    public TaskAwaiter<T?> GetAwaiter() => Task.GetAwaiter();

    /// <summary>Gives up the asset. Also possible while it is on its way; a second time changes nothing.</summary>
    public void Release()
    {
        if (_isReleased)
            return;
        _isReleased = true;
        if (IsDone && Task.Result != null)
            _content.Release(_bundle);
    }

    async Task<T?> Run(string name)
    {
        if (_content.IsLoaded(_bundle, name))
            return _content.Load<T>(_bundle, name);
        if (_content.Downloads.SizeOf(_bundle) > 0)
        {
            _download = _content.Downloads.Fetch(_bundle);
            if (!await _download.Task)
                return null;
        }
        var asset = await App.Current.MainThread.Work(() => _content.Load<T>(_bundle, name));
        if (asset == null || !_isReleased)
            return asset;
        _content.Release(_bundle);
        return null;
    }
}
