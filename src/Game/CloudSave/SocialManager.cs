using System.Globalization;
using Newtonsoft.Json;
using Runtime;
using Services;

namespace Game;

/// <summary>Signs the player in, and keeps the copy of their progress in the cloud, from which their other devices go on.</summary>
public sealed class SocialManager : Singleton<SocialManager>
{
    const string SaveName = "cloudGameData";
    const float DelayInAdvance = 0.2f;
    const float AutoSaveInterval = 300f;
    const float RetrySaveInterval = 30f;

    /// <summary>A service that hasn't answered by then counts as out of order.</summary>
    const float Patience = 30f;

    /// <summary>When the next save begins, in real time.</summary>
    double _saveDue = double.PositiveInfinity;

    /// <summary>Something has changed since the last save began. So each change is tried twice, whatever became of the one before.</summary>
    bool _mayRetry;

    bool _isBusy;
    bool _isSaveWanted;

    SocialManager() { }

    public bool IsAuthenticated => Publisher.Account.IsSignedIn;

    /// <summary>Signs in whoever was signed in before, or else lets the player do it.</summary>
    public async Task<bool> Authenticate() =>
        IsAuthenticated || await Publisher.Account.SignInSilently() == SignInStatus.Success || await Publisher.Account.SignIn() == SignInStatus.Success;

    /// <summary>Gives the player what they have achieved on their other devices.</summary>
    /// <param name="tooLate">From then on nothing may change under the player's hands: what comes is kept for the next start.</param>
    public async Task<bool> LoadGameDataFromCloud(CancellationToken tooLate = default)
    {
        if (!IsAuthenticated)
        {
            Log.Info("云数据获取失败：未认证");
            return false;
        }
        try
        {
            if (Read(await Publisher.CloudSaves.Load(SaveName)) is not { } copy)
                return false;
            GameData.Instance.SyncGameData(copy, Publisher.Account.PlayerId!);
            if (tooLate.IsCancellationRequested)
                return false;
            GameData.Instance.ApplyGameData();
            return true;
        }
        catch (ServiceException exception)
        {
            Log.Warn("The player's copy in the cloud can't be fetched: " + exception.Message);
            return false;
        }
    }

    /// <summary>Asks for a save: soon, or some minutes later together with what changes until then.</summary>
    public void MarkGameDataDirty(bool isInAdvance)
    {
        _mayRetry = true;
        PlanSave(isInAdvance ? DelayInAdvance : AutoSaveInterval);
    }

    /// <summary>Forgets what the player has in the cloud.</summary>
    public async Task<bool> RemoveGameDataFromCloud()
    {
        if (!IsAuthenticated || _isBusy)
        {
            Log.Info(IsAuthenticated ? "云数据移除失败：无法频繁操作" : "云数据移除失败：未认证");
            return false;
        }
        return await Reach(async () =>
        {
            await Publisher.CloudSaves.Delete(SaveName);
            return true;
        });
    }

    void PlanSave(float seconds)
    {
        var due = App.Current.Clock.RealNow + seconds;
        if (due < _saveDue)
            SaveAt(_saveDue = due, seconds).Forget();
    }

    async Task SaveAt(double due, float seconds)
    {
        await Frames.RealSeconds(seconds);
        // Otherwise an earlier one has taken its place.
        if (due != _saveDue)
            return;
        _saveDue = double.PositiveInfinity;
        if (!IsAuthenticated)
        {
            Log.Info("云数据保存失败：未认证");
            return;
        }
        if (_isBusy)
        {
            _isSaveWanted = true;
            return;
        }
        var mayRetry = _mayRetry;
        _mayRetry = false;
        if (!await Reach(Save) && mayRetry)
            PlanSave(RetrySaveInterval);
    }

    /// <summary>One call at a time, which ends whatever the service does.</summary>
    async Task<bool> Reach(Func<Task<bool>> call)
    {
        _isBusy = true;
        try
        {
            var answer = call();
            return await Task.WhenAny(answer, Frames.RealSeconds(Patience)) == answer && await answer;
        }
        catch (ServiceException exception)
        {
            Log.Warn("The player's copy in the cloud can't be changed: " + exception.Message);
            return false;
        }
        finally
        {
            _isBusy = false;
            if (_isSaveWanted)
                MarkGameDataDirty(isInAdvance: true);
            _isSaveWanted = false;
        }
    }

    // Another device may have written meanwhile, so that each save begins with what is there.
    static async Task<bool> Save()
    {
        var stored = await Publisher.CloudSaves.Load(SaveName);
        var copy = Read(stored);
        if (copy == null)
            await Publisher.CloudSaves.Save(string.Create(CultureInfo.InvariantCulture, $"{SaveName}.damaged-{App.Current.Clock.UtcNow.ToUnixTimeSeconds()}"), stored);
        var text = JsonConvert.SerializeObject(GameData.Instance.SyncGameData(copy ?? new(), Publisher.Account.PlayerId!));
        if (text != stored)
            await Publisher.CloudSaves.Save(SaveName, text);
        return true;
    }

    /// <summary>Null when it's damaged.</summary>
    static CloudGameData? Read(string text)
    {
        var problem = "it makes no sense";
        try
        {
            if (text == "")
                return new();
            if (StoredJson.Read<CloudGameData>(text, out _) is { MakesSense: true } copy)
                return copy;
        }
        catch (JsonException exception)
        {
            problem = exception.Message;
        }
        Log.Error("解析云数据错误：" + problem);
        return null;
    }
}
