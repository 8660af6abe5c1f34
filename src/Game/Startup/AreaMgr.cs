using Runtime;

namespace Game;

/// <summary>Decides what the play scene opens with, the lobby or a level, and keeps the play table while no level screen has it.</summary>
public sealed class AreaMgr : SingletonSceneBehaviorAutoCreateNoDestroy<AreaMgr>
{
    /// <summary>New players begin in the level; the lobby opens with this one.</summary>
    const int FirstLevelWithLobby = 3;

    /// <summary>Far from everything that a camera shows.</summary>
    static readonly Vector3 s_storage = new(0, 1500, 0);

    public EAreaEnterType CurrentEnterType { get; private set; }

    /// <summary>The play scene stands for the first time.</summary>
    public void OnAppStartup()
    {
        var player = GameData.Instance;
        CurrentEnterType = player.CurId < FirstLevelWithLobby ? EAreaEnterType.Level : EAreaEnterType.Home;
        if (CurrentEnterType == EAreaEnterType.Level)
            player.SetFlowParams(player.CurId, ELevelMode.kNormal, VsqSource.main_screen, triggeredBy: null);
        SetDesktopLocation(AssetBundleManager.Create("Level", "Desktop")?.Transform);
    }

    public void SetDesktopLocation(Transform? desktop)
    {
        if (desktop == null)
            return;
        desktop.CustomSetParent(Transform);
        desktop.LocalPosition = s_storage;
    }
}
