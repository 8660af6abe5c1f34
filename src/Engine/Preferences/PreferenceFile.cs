using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// The preferences on the disk: a file that only grows, by one checked record for each change. Once it holds much more
/// history than values, a fresh one takes its place and the last one stays as a spare. A damaged file is set aside,
/// and what can still be read of it goes on.
/// </summary>
sealed class PreferenceFile : IDisposable
{
    const int SmallEnough = 1 << 20;

    /// <summary>At most this much is lost when the power fails.</summary>
    const int MillisecondsBetweenFlushes = 1000;

    /// <summary>A program that ends, or starts another one, may hold the file a moment longer.</summary>
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(1);

    readonly Journal _journal;
    readonly Dictionary<string, PreferenceValue> _values;
    readonly string _path;
    readonly PreferenceRecord _record = new();

    // By the machine's time: the disk knows no other, and a paused game's changes count too.
    readonly Timer _flush;
    SafeFileHandle? _handle;
    long _end;
    long _endWhenFresh;
    volatile bool _isFlushDue;

    public PreferenceFile(App app, Dictionary<string, PreferenceValue> values)
    {
        (_journal, _values, _flush) = (app.Journal, values, new(_ => Flush()));
        _path = Path.Combine(app.Options.DataFolder, "preferences");
        try
        {
            Directory.CreateDirectory(app.Options.DataFolder);
            FinishReplacing();
            Open();
            AskForRoom();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // What couldn't be read is still there, and nothing may be written over it.
            _handle?.Dispose();
            _handle = null;
            Obstacle = exception.Message;
            _journal.Write(JournalLevel.Error, $"The preferences can't be stored, this run's changes will be lost: {exception.Message}");
        }
    }

    // Windows lets an open file be renamed only when it's shared for that; nobody else may write to it all the same.
    static FileShare Alone => OperatingSystem.IsWindows() ? FileShare.Delete : FileShare.None;

    /// <summary>Why nothing can be stored in this run; null when it can.</summary>
    public string? Obstacle { get; }

    /// <summary>Why the latest changes aren't stored yet; null when they are.</summary>
    public string? Delay { get; private set; }

    /// <summary>Whether all changes are written; a second copy of the program has none of its own there.</summary>
    public bool IsComplete => _handle != null && Delay == null;

    string Spare => _path + ".spare";
    string Fresh => _path + ".fresh";

    /// <summary>Writes the present values of the changed keys as one record.</summary>
    public void Append(List<(string Key, PreferenceValue Before)> changes)
    {
        if (_handle == null)
            return;
        FlushSoon();
        try
        {
            if (Delay != null || _end > SmallEnough + 4 * _endWhenFresh)
            {
                Replace(Spare);
                return;
            }
            _record.Begin();
            foreach (var (key, _) in changes)
                _record.Add(key, _values.GetValueOrDefault(key));
            var record = _record.End();
            RandomAccess.Write(_handle, record, _end);
            _end += record.Length;
            FlushSoon();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The next change tries again, with everything that is missing.
            if (Delay == null)
                _journal.Write(JournalLevel.Error, $"The preferences can't be stored at the moment: {exception.Message}");
            Delay = exception.Message;
        }
    }

    /// <summary>Tries again to write what is missing.</summary>
    public void CatchUp()
    {
        if (Delay != null)
            Append([]);
    }

    public void Dispose()
    {
        CatchUp();
        _flush.Dispose();
        if (_isFlushDue)
            Flush();
        _handle?.Dispose();
        _handle = null;
    }

    // Called after the writing: a flush that has begun by then may miss it.
    void FlushSoon()
    {
        if (_isFlushDue)
            return;
        _isFlushDue = true;
        _flush.Change(MillisecondsBetweenFlushes, Timeout.Infinite);
    }

    // The system keeps what was written when the program is killed, the disk only what was flushed.
    public bool Flush()
    {
        _isFlushDue = false;
        try
        {
            if (_handle is { } file)
                RandomAccess.FlushToDisk(file);
            return true;
        }
        catch (ObjectDisposedException)
        {
            // A fresh file has taken its place, and is flushed in its turn.
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            _journal.Write(JournalLevel.Warning, $"The disk doesn't keep the preferences: {exception.Message}");
        }
        return false;
    }

    // The program may have ended between the two steps that put a fresh file, by then complete, into place.
    void FinishReplacing()
    {
        if (File.Exists(_path))
            return;
        if (File.Exists(Fresh))
            File.Move(Fresh, _path);
        else if (File.Exists(Spare))
            WholeFile.Write(_path, File.ReadAllBytes(Spare));
    }

    // A full disk still opens files, and takes nothing into them.
    void AskForRoom() =>
        File.OpenHandle(_path + ".room", FileMode.Create, FileAccess.Write, options: FileOptions.DeleteOnClose, preallocationSize: SmallEnough).Dispose();

    void Open()
    {
        // Nobody else may write meanwhile, a second copy of the program say.
        SpinWait.SpinUntil(TryOpen, s_patience);
        _handle ??= OpenAlone();
        var stored = new byte[RandomAccess.GetLength(_handle)];
        RandomAccess.Read(_handle, stored, 0);
        _end = PreferenceRecord.ReadAll(stored, _values, out var damage);
        // A file that has a spare began with a whole record; without one it's damaged, whatever it looks like.
        if (damage != null || _end == 0 && File.Exists(Spare))
            SetAside(stored, isBeginningLost: damage == 0 || _end == 0);
        else
            RandomAccess.SetLength(_handle, _end);
    }

    bool TryOpen()
    {
        try
        {
            _handle = OpenAlone();
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    SafeFileHandle OpenAlone() => File.OpenHandle(_path, FileMode.OpenOrCreate, FileAccess.ReadWrite, Alone);

    void SetAside(byte[] stored, bool isBeginningLost)
    {
        // A fresh file begins with what the spare ends with.
        if (isBeginningLost && File.Exists(Spare))
        {
            PreferenceRecord.ReadAll(File.ReadAllBytes(Spare), _values, out _);
            PreferenceRecord.ReadAll(stored, _values, out _);
        }
        var aside = $"{_path}.damaged-{Guid.NewGuid():N}";
        // The fresh file has no history that would outlive the next damage.
        WholeFile.Write(Spare, RecordAll());
        Replace(aside);
        _journal.Write(JournalLevel.Error,
            $"The preferences were damaged. {_values.Count} values could be read; the damaged file is kept as {aside}.");
    }

    /// <summary>Puts a file that holds nothing but the present values in the place of the old one, which keeps this other name.</summary>
    void Replace(string oldName)
    {
        var record = RecordAll();
        var fresh = File.OpenHandle(Fresh, FileMode.Create, FileAccess.ReadWrite, Alone);
        try
        {
            RandomAccess.Write(fresh, record, 0);
            // An attempt that failed may have moved it already.
            if (File.Exists(_path))
                File.Move(_path, oldName, overwrite: true);
            File.Move(Fresh, _path);
        }
        catch
        {
            fresh.Dispose();
            throw;
        }
        _handle?.Dispose();
        (_handle, Delay) = (fresh, null);
        _end = _endWhenFresh = record.Length;
        FlushSoon();
    }

    ReadOnlySpan<byte> RecordAll()
    {
        _record.Begin();
        foreach (var (key, value) in _values)
            _record.Add(key, value);
        return _record.End();
    }
}
