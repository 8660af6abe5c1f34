namespace Game;

/// <summary>The settings of one feature, which the studio can change from afar. They hold for the whole run.</summary>
/// <param name="key">Without a record under this key, the game's own copy holds, or what was set at the beginning, or the defaults of <typeparamref name="T"/>.</param>
sealed class RemoteSettings<T>(string key) where T : class, new()
{
    bool _isRead;

    /// <summary>Once it has been read, only testers set it.</summary>
    public T Value { get; set; } = new();

    /// <summary>They came from the studio, and not with the game.</summary>
    public bool IsSent => RemoteRecord.IsSent(key);

    /// <summary>Takes over what has come; a second call changes nothing.</summary>
    public void Read()
    {
        if (_isRead)
            return;
        _isRead = true;
        Value = RemoteRecord.Read(key, Value);
    }
}
