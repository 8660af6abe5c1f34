using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>One asset on its way, and afterwards the hold on it. It can be awaited; a failed one gives null.</summary>
public sealed class AssetLoad<T> : IPending where T : Asset
{
    Bundle? _hold;
    Download? _download;
    bool _isReleased;

    /// <summary>One that doesn't come from a bundle, or not at all.</summary>
    internal AssetLoad(Task<T?> task, Exception? failure = null) => (Task, Failure) = (task, failure);

    internal AssetLoad(ContentSystem content, string bundle, string name) => Task = Run(content, bundle, name);

    public Task<T?> Task { get; }
    public bool IsDone => Task.IsCompleted;

    /// <summary>Null until it is there, when it failed, and once it was released.</summary>
    public T? Asset => IsDone && !_isReleased ? Task.Result.OrNull() : null;

    /// <summary>Whether nothing in its bundle has proved to be damaged.</summary>
    public bool IsWhole => _hold is not { IsWhole: false };

    /// <summary>Why there is none.</summary>
    public Exception? Failure { get; private set; }

    public float Progress => IsDone ? 1f : _download?.Progress * 0.9f ?? 0f;

    public TaskAwaiter<T?> GetAwaiter() => Task.GetAwaiter();

    /// <summary>Gives up the asset. Also possible while it is on its way; a second time changes nothing.</summary>
    public void Release()
    {
        if (_isReleased)
            return;
        _isReleased = true;
        if (IsDone)
            _hold?.Release();
    }

    async Task<T?> Run(ContentSystem content, string bundle, string name)
    {
        if (!content.IsLoaded(bundle, name) && content.Downloads.SizeOf(bundle) > 0)
        {
            _download = content.Downloads.Fetch(bundle);
            if (!await _download.Task)
            {
                Failure = _download.Failure;
                return null;
            }
        }
        var asset = content.IsLoaded(bundle, name)
            ? content.Load<T>(bundle, name, out _hold)
            : await App.Current.MainThread.Work(() => content.Load<T>(bundle, name, out _hold));
        if (asset == null)
            Failure = new InvalidDataException($"'{name}' of bundle '{bundle}' can't be loaded.");
        if (asset == null || !_isReleased)
            return asset;
        _hold?.Release();
        return null;
    }
}
