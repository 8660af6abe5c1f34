namespace Services;

/// <summary>Asks for stars on a sheet and writes them among the events.</summary>
public sealed class LocalRatingPrompt : IRatingPrompt
{
    bool _isAsking;

    public static LocalRatingPrompt Current => App.Current.State<LocalRatingPrompt>();

    /// <summary>How often the player was asked.</summary>
    public int RequestCount { get; private set; }

    public void Request()
    {
        RequestCount++;
        if (!_isAsking)
            Ask().Forget();
    }

    async Task Ask()
    {
        _isAsking = true;
        var stars = await RatingSheet.Ask();
        _isAsking = false;
        Publisher.Analytics.RecordCustomEvent("store_rating", new Dictionary<string, object?> { ["stars"] = stars });
    }
}
