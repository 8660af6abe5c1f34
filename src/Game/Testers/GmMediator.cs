/*
 * Registers its lines with the debug panel at start, in a level section and a player section, the
 * latter shared with GameManagerMediator. The level actions first look up the scopes they need and
 * do nothing if the game isn't in a fitting state. The player actions change the stored player
 * data directly and mostly answer with a text that tells the tester how it went.
 */
using Kit;
using Runtime;

namespace Game;

/// <summary>Gives testers what players earn, and any level and its end.</summary>
static class GmMediator
{
    static GameData Player => GameData.Instance;

    [StartHook]
    internal static void AddLines()
    {
        DebugPanel.AddLines("Level", AddLevelLines);
        DebugPanel.AddLines("Player", AddPlayerLines);
        DebugPanel.AddLines("Player", GameManagerMediator.AddLines);
    }

    /// <summary>Leaves whatever is played and begins this main level.</summary>
    public static void GoToLevel(int level)
    {
        // On its way to the first screen the game can't be led elsewhere.
        if (!ScopeRegistry.Instance.HasScope(GameplayInstaller.SCOPE_NAME))
            return;
        // Only a main level that has begun and isn't over is reported as failed, and that happens
        // before the player's level number changes.
        if (ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(ProjectInstaller.SCOPE_NAME, out var context)
            && context is { IsStarted: true, IsOver: false, Mode: ELevelMode.kNormal })
            VantorSdkCenter.Instance.AnalysisMgr.FailMission();
        Player.SetCurId(level, saveToCloud: true);
        DebugPanel.Instance?.CloseDebugWindow();
        // Published last, when the new level number is already set.
        GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_NEXT, null);
    }

    static void AddLevelLines(IDebugPanel panel)
    {
        panel.CreateNumberButton("Go to level", static () => Player.CurId, GoToLevel);
        panel.CreateDebugButton("Win level", static () => EndLevel(success: true));
        panel.CreateDebugButton("Lose level", static () => EndLevel(success: false));
    }

    static void AddPlayerLines(IDebugPanel panel)
    {
        AddProp("Add coins", EPropType.kGold, 1000);
        AddProp("Add tickets for videos", EPropType.kAdRoll, 10);
        AddProp("Add tickets for revival", EPropType.kReviveRoll, 10);
        panel.Add("Unlock skin", static () => 1, UnlockSkin);
        panel.Add("Unlock character", static () => 1, UnlockCharacter);
        panel.Add("Send reminder in a minute", static () => NotifyMgr.Instance.FireTestNotify() ? "FireTestNotify Success" : null);
        panel.CreateDebugButton("Forget this player and quit", static () => ClearData().Forget());

        // A negative number is raised to 0, so these lines can only give: -5 adds nothing and
        // still answers that it's done.
        void AddProp(string label, EPropType type, int usual) => panel.Add(label, () => usual, count =>
        {
            Player.AddPropCount(type, Math.Max(0, count));
            return TesterLines.Done;
        });
    }

    static void EndLevel(bool success)
    {
        // The board behind the lobby isn't played.
        if (!ScopeRegistry.Instance.TryResolveInScope<ILevelManager>(GameplayInstaller.SCOPE_NAME, out var levels)
            || !ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(ProjectInstaller.SCOPE_NAME, out var context) || !context.IsEntered)
            return;
        TesterLines.ShowGame();
        levels.Over(success);
    }

    /// <summary>
    /// The number is a position in the configured list counted from 1, not a skin id; 0, negative
    /// numbers and those past the end find nothing.
    /// </summary>
    static string UnlockSkin(int number)
    {
        if (ConfigPool.Get<SkinConfig>().Datas.ElementAtOrDefault(number - 1) is not { } skin)
            return "Invalid Skin Id";
        // Skins of type 0, or of type 1 with value 0, count as unlocked without being stored for
        // the player.
        if (skin is { UnlockType: 0 } or { UnlockType: 1, UnlockValue: 0 } || Player.CheckUnlockSkinId(skin.Id))
            return "The skin had been unlocked.";
        Player.AddUnlockSkinId(skin.Id);
        Player.AddNewSkinId(skin.Id);
        return TesterLines.Done;
    }

    static string UnlockCharacter(int number)
    {
        // Here, too, the number is a position counted from 1; the id that gets stored comes from
        // the entry found there.
        if (Player.GetUnlockHouseRoleList().ElementAtOrDefault(number - 1) is not { } role)
            return "Invalid Capybara Id";
        if (Player.IsUnlockHouseRole(role))
            return "The capybara had been unlocked.";
        Player.AddUnlockHouseRole(role.Id);
        return TesterLines.Done;
    }

    static async Task ClearData()
    {
        // The cloud copy goes first; if that fails, the local data stays and the game runs on.
        if (!await SocialManager.Instance.RemoveGameDataFromCloud())
        {
            UIUtility.ShowToast("Fail to clean cloud data");
            return;
        }
        // Some store what they have when they hear of the end, so it's told first.
        App.Current.Quit();
        Preferences.Current.DeleteAll();
    }
}
