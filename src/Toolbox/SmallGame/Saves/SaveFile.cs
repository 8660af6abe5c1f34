using System.Globalization;
using System.Runtime.Serialization;
using System.Security.Cryptography;
using Runtime;

namespace Toolbox;

/// <summary>
/// The file that holds the save, behind a check of its content. It's written beside the frames, one write at a time, and is
/// always a whole one. A damaged file is copied before anything takes its place.
/// </summary>
sealed class SaveFile
{
    const int CheckSize = SHA256.HashSizeInBytes;

    readonly string _path = Path.Combine(App.Current.Options.DataFolder, SaveController.SAVE_FILE_NAME);
    readonly Lock _lock = new();
    byte[]? _waiting;
    bool _isWorthKeeping;

    public static byte[] BytesOf(GlobalSave save)
    {
        var content = Serializer.ToBytes(save, SaveController.SAVE_SERIALIZE_TYPE);
        return [.. SHA256.HashData(content), .. content];
    }

    /// <summary>What can be read of it; null when there is nothing.</summary>
    public GlobalSave? Read()
    {
        lock (_lock)
        {
            Finish();
            if (!File.Exists(_path))
                return null;
            try
            {
                var stored = File.ReadAllBytes(_path);
                var content = stored[Math.Min(CheckSize, stored.Length)..];
                if (!stored.AsSpan().StartsWith(SHA256.HashData(content)))
                    KeepOld("it was changed or cut off");
                return Serializer.FromBytes<GlobalSave>(content, SaveController.SAVE_SERIALIZE_TYPE);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or SerializationException)
            {
                KeepOld(exception.Message);
                return null;
            }
        }
    }

    /// <summary>Told by true when this content, or a newer one, is on the disk.</summary>
    public Task<bool> Write(GlobalSave save)
    {
        // Turned into bytes here and now: the game goes on and changes it.
        Volatile.Write(ref _waiting, BytesOf(save));
        return App.Current.MainThread.Work(Finish);
    }

    /// <summary>Writes what still waits.</summary>
    public bool Finish()
    {
        lock (_lock)
            return Interlocked.Exchange(ref _waiting, null) is not { } bytes || HasKeptOld() && FileHelper.WriteFile(bytes, _path);
    }

    public void Delete()
    {
        lock (_lock)
        {
            _waiting = null;
            File.Delete(_path);
        }
    }

    /// <summary>Copies what is on the disk, for whoever has to find out what is wrong with it.</summary>
    public void KeepOld(string reason)
    {
        Log.Error($"[Save Controller]: The save can't be read, a copy is kept: {reason}");
        lock (_lock)
        {
            _isWorthKeeping = true;
            HasKeptOld();
        }
    }

    // What can't be copied now may be later; until then nothing is written over it.
    bool HasKeptOld()
    {
        _isWorthKeeping = _isWorthKeeping && File.Exists(_path) && !FileHelper.CopyFile(_path, NameOfCopy());
        return !_isWorthKeeping;
    }

    // By the time of its writing, so that one file is kept once.
    string NameOfCopy() => string.Create(CultureInfo.InvariantCulture, $"{_path}.damaged-{File.GetLastWriteTimeUtc(_path):yyyyMMdd-HHmmssfff}");
}
