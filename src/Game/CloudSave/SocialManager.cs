using Newtonsoft.Json;
using Runtime;
using Services;

namespace Game;

/// <summary>Keeps a copy of the player's progress in the cloud.</summary>
public sealed class SocialManager : Singleton<SocialManager>
{
    const string CloudGameData = "cloudGameData";
    const float DelayInAdvance = 0.2f;
    const float AutoSaveInterval = 300f;

    SocialManager() { }

    public bool IsAuthenticated => Publisher.Account.IsSignedIn;

    /// <summary>Whether there is something to save, and when it's due, in real time.</summary>
    public bool IsDirty { get; private set; }
    public double SaveDue { get; private set; } = AutoSaveInterval;

    /// <summary>Signs in whoever was signed in before, or else lets the player do it.</summary>
    public async Task<bool> Authenticate() =>
        IsAuthenticated || await Publisher.Account.SignInSilently() == SignInStatus.Success || await Publisher.Account.SignIn() == SignInStatus.Success;

    /// <summary>Takes over what the copy in the cloud is ahead in.</summary>
    /// <param name="tooLate">From then on nothing may change under the player's hands: the copy waits for the next start.</param>
    public async Task<bool> LoadGameDataFromCloud(CancellationToken tooLate = default)
    {
        if (!IsAuthenticated)
        {
            Log.Info("云数据获取失败：未认证");
            return false;
        }
        try
        {
            var text = await Publisher.CloudSaves.Load(CloudGameData);
            tooLate.ThrowIfCancellationRequested();
            GameData.Instance.ApplyGameData(JsonConvert.DeserializeObject<CloudRecord>(text)?.Game);
            return true;
        }
        catch (ServiceException exception)
        {
            Log.Warn("The player's copy in the cloud can't be fetched: " + exception.Message);
            return false;
        }
        catch (JsonException exception)
        {
            Log.Error("解析云数据错误：" + exception.Message);
            return false;
        }
    }

    /// <summary>Asks for a save: soon, or with the next one that comes by itself.</summary>
    public void MarkGameDataDirty(bool isInAdvance)
    {
        var now = App.Current.Clock.RealNow;
        IsDirty = true;
        SaveDue = isInAdvance ? now + DelayInAdvance : Math.Clamp(SaveDue, now + DelayInAdvance, now + AutoSaveInterval);
    }

    sealed record CloudRecord([property: JsonProperty("game")] SaveGameData? Game);
}
