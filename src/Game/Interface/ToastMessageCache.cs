namespace Game;

/// <summary>Keeps a text that a template's buttons can show as a toast.</summary>
public sealed class ToastMessageCache : Component
{
    string _cachedText = "";

    public void CacheText(string text) => _cachedText = text;

    public void ShowCachedToast(float closeTime)
    {
        if (IsRunning)
            UIUtility.ShowToast(_cachedText, closeTime);
    }
}
