using System.Runtime.Serialization;
using Runtime;

namespace Toolbox;

/// <summary>
/// The file that holds the save. It's written beside the frames, one write at a time, and is always a whole one. A file that
/// can't be read is kept under another name before anything takes its place.
/// </summary>
sealed class SaveFile
{
    readonly string _path = Path.Combine(App.Current.Options.DataFolder, SaveController.SAVE_FILE_NAME);
    readonly Lock _lock = new();
    byte[]? _waiting;
    bool _isUnread;

    /// <summary>Null when there is none, or none that can be read.</summary>
    public GlobalSave? Read()
    {
        lock (_lock)
        {
            Finish();
            if (!File.Exists(_path))
                return null;
            try
            {
                return Serializer.FromBytes<GlobalSave>(File.ReadAllBytes(_path), SaveController.SAVE_SERIALIZE_TYPE);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or SerializationException)
            {
                Log.Error($"[Save Controller]: The save can't be read: {exception.Message}");
                _isUnread = true;
                PutAside();
                return null;
            }
        }
    }

    /// <summary>Told by true when this content, or a newer one, is on the disk.</summary>
    public Task<bool> Write(GlobalSave save)
    {
        // Turned into bytes here and now: the game goes on and changes it.
        Volatile.Write(ref _waiting, Serializer.ToBytes(save, SaveController.SAVE_SERIALIZE_TYPE));
        return App.Current.MainThread.Work(Finish);
    }

    /// <summary>Writes what still waits.</summary>
    public bool Finish()
    {
        lock (_lock)
            return Interlocked.Exchange(ref _waiting, null) is not { } bytes || PutAside() && Replace(bytes);
    }

    public void Delete()
    {
        lock (_lock)
        {
            _waiting = null;
            File.Delete(_path);
        }
    }

    /// <summary>Keeps a copy of a file in which something is damaged.</summary>
    public void KeepCopy()
    {
        lock (_lock)
            if (File.Exists(_path))
                FileHelper.CopyFile(_path, Aside());
    }

    bool PutAside()
    {
        _isUnread = _isUnread && File.Exists(_path) && !FileHelper.MoveFileSync(_path, Aside());
        return !_isUnread;
    }

    string Aside() => $"{_path}.damaged-{Guid.NewGuid():N}";

    bool Replace(byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
            // On the disk before it takes the old one's place: the power may fail in between.
            using (var fresh = File.Create(_path + ".new"))
            {
                fresh.Write(bytes);
                fresh.Flush(flushToDisk: true);
            }
            File.Move(_path + ".new", _path, overwrite: true);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[Save Controller]: The game can't be saved: {exception.Message}");
            return false;
        }
    }
}
