using Newtonsoft.Json;
using Runtime;

namespace Toolbox;

/// <summary>
/// Keeps objects of the game from run to run, all in one file. Whoever changes one says so; it is written half a minute
/// later at most, and when the program ends.
/// <code>
/// var coins = SaveController.GetSaveObject&lt;SimpleIntSave&gt;("coins");
/// coins.Value += 5;
/// SaveController.MarkAsSaveIsRequired();
/// </code>
/// </summary>
public static class SaveController
{
    public const Serializer.SerializeType SAVE_SERIALIZE_TYPE = Serializer.SerializeType.Binary;
    public const string SAVE_FILE_NAME = "save";

    /// <summary>Seconds from one automatic save to the next.</summary>
    public const float SAVE_DELAY = 30f;

    public static event Action? OnSaveLoaded
    {
        add => Present.Loaded += value;
        remove => Present.Loaded -= value;
    }

    public static bool IsSaveLoaded => Present.Save != null;

    /// <summary>How many seconds were played, in all runs together.</summary>
    public static float GameTime => Present.Save?.GameTimeAt(Now) ?? 0f;

    /// <summary>When the game was last saved.</summary>
    public static DateTimeOffset LastExitTime => Present.Save?.LastExitTime ?? default;

    public static int LevelId
    {
        get => Present.Save?.LevelId ?? 0;
        set
        {
            if (Loaded() is not { } save)
                return;
            save.LevelId = value;
            MarkAsSaveIsRequired();
        }
    }

    static State Present => App.Current.State<State>();
    static float Now => (float)App.Current.Clock.Now;

    /// <summary>Loads what was saved; a damaged save is kept beside the new one.</summary>
    /// <param name="clearSave">Begins anew instead.</param>
    /// <param name="overrideTime">From when on playing counts, in seconds since the start; -1 for now.</param>
    public static void Initialise(bool useAutoSave, bool clearSave = false, float overrideTime = -1f)
    {
        var state = Present;
        state.Save = clearSave ? new() : state.File.Read() ?? new();
        state.Save.Init(overrideTime < 0f ? Now : overrideTime);
        Log.Info(clearSave ? "[Save Controller]: Created clear save!" : "[Save Controller]: Save is loaded!");
        state.SavesItself = useAutoSave;
        if (useAutoSave)
            state.Rounds ??= SaveRegularly(state);
        state.Loaded?.Invoke();
    }

    /// <summary>The one object of this name, from the last run or new.</summary>
    public static T? GetSaveObject<T>(string uniqueName) where T : class, ISaveObject, new() => GetSaveObject<T>(HashOf(uniqueName));

    public static T? GetSaveObject<T>(int hash) where T : class, ISaveObject, new()
    {
        if (Loaded() is not { } save)
            return null;
        try
        {
            return save.GetSaveObject<T>(hash);
        }
        catch (JsonException exception)
        {
            Present.File.KeepOld($"{typeof(T)}: {exception.Message}");
            return save.GetSaveObject<T>(hash);
        }
    }

    /// <summary>The number under which a name is stored, the same in every run.</summary>
    public static int HashOf(string uniqueName)
    {
        var hash = 2166136261u;
        foreach (var letter in uniqueName)
            hash = (hash ^ letter) * 16777619u;
        return (int)hash;
    }

    /// <summary>Something changed. The next automatic save takes it along.</summary>
    public static void MarkAsSaveIsRequired() => Present.IsSaveRequired = true;

    /// <summary>Saves now, beside the frames.</summary>
    public static void Save()
    {
        if (Loaded() is not { } save)
            return;
        save.Flush(Now);
        Present.IsSaveRequired = false;
        SaveCustom(save);
    }

    public static void ForceSave() => Save();

    /// <summary>Saves this instead of what the game has.</summary>
    public static void SaveCustom(GlobalSave globalSave) => Write(Present, globalSave).Forget();

    /// <summary>Writes the present state into a file of its own. In the place of the save, the game begins with it.</summary>
    public static void PresetsSave(string fullFileName)
    {
        if (Loaded() is not { } save)
            return;
        save.Flush(Now);
        FileHelper.WriteFile(SaveFile.BytesOf(save), Path.Combine(App.Current.Options.DataFolder, fullFileName));
    }

    public static void DeleteSaveFile() => Present.File.Delete();

    /// <summary>What is stored by now, apart from what the game has.</summary>
    public static GlobalSave GetGlobalSave() => Present.File.Read() ?? new();

    /// <summary>Writes what there is to save into the log.</summary>
    public static void Info()
    {
        foreach (var stored in Loaded()?.SaveObjects ?? [])
            Log.Info($"[Save Controller]: {stored.Hash} {stored.SaveObject?.GetType().Name} {stored.Json}");
    }

    static GlobalSave? Loaded()
    {
        if (Present.Save == null)
            Log.Error("Save controller has not been initialized");
        return Present.Save;
    }

    static async Task SaveRegularly(State state)
    {
        while (true)
        {
            await Frames.RealSeconds(SAVE_DELAY);
            if (state is { SavesItself: true, IsSaveRequired: true })
                App.Current.Journal.Guard(Save);
        }
    }

    static async Task Write(State state, GlobalSave save)
    {
        if (await state.File.Write(save))
            Log.Info("[Save Controller]: Game is saved!");
        else
            state.IsSaveRequired = true;
    }

    sealed class State : IDisposable
    {
        public SaveFile File { get; } = new();
        public GlobalSave? Save { get; set; }
        public bool IsSaveRequired { get; set; }
        public bool SavesItself { get; set; }
        public Task? Rounds { get; set; }
        public Action? Loaded { get; set; }

        // The last half minute counts, too.
        public void Dispose()
        {
            if (SavesItself)
                App.Current.Journal.Guard(SaveController.Save);
            File.Finish();
        }
    }
}
