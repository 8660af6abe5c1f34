using System.Globalization;

namespace Runtime;

/// <summary>
/// How far the update is, for the window that shows it: the downloads fill most of the bar, the unpacking the rest.
/// There is nothing to show before the first download. Dispose it with the window.
/// </summary>
public sealed class UpdateProgress : IDisposable
{
    const float DownloadShare = 0.8f;

    int _done, _total = 1;

    public UpdateProgress()
    {
        CrossCtxEvtManager.AddEvtListener(CmdConstant.DOWNLOAD_SINGLE_PROGRESS, OnFileDownloaded);
        CrossCtxEvtManager.AddEvtListener(CmdConstant.KEEP_DOWNLOAD, OnDownloading);
        CrossCtxEvtManager.AddEvtListener(CmdConstant.UNZIP_SINGLE_PROGRESS, OnUnpacked);
    }

    public event Action? Changed;

    public bool IsVisible { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Share { get; private set; }

    public string Text => string.Create(CultureInfo.InvariantCulture, $"{(int)(Share * 100f)}%");

    public void Dispose()
    {
        CrossCtxEvtManager.RemoveEvtListener(CmdConstant.DOWNLOAD_SINGLE_PROGRESS, OnFileDownloaded);
        CrossCtxEvtManager.RemoveEvtListener(CmdConstant.KEEP_DOWNLOAD, OnDownloading);
        CrossCtxEvtManager.RemoveEvtListener(CmdConstant.UNZIP_SINGLE_PROGRESS, OnUnpacked);
    }

    void OnFileDownloaded(object? doneOfTotal)
    {
        var numbers = ((string)doneOfTotal!).Split('/');
        _done = int.Parse(numbers[0], CultureInfo.InvariantCulture);
        _total = Math.Max(int.Parse(numbers[1], CultureInfo.InvariantCulture), 1);
        Show(DownloadShare * _done / _total);
    }

    void OnDownloading(object? part) => Show(DownloadShare * (_done + (float)part!) / _total);

    void OnUnpacked(object? part) => Show(DownloadShare + (1f - DownloadShare) * (float)part!);

    void Show(float share)
    {
        (IsVisible, Share) = (true, share);
        Changed?.Invoke();
    }
}
