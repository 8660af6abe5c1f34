using System.Globalization;
using Runtime;
using Toolbox;

namespace Game;

/// <summary>
/// The screen over the board while a level is played. It decides nothing: it tells what was pressed and shows what it is
/// told to.
/// </summary>
public sealed partial class LevelView : Component
{
    const float TipSeconds = 1.5f;

    /// <summary>Comes and goes by "Appear" and "Hide".</summary>
    [Authored] internal AniWrapper? _animator;

    [Authored] internal PlayModePanel? _plGameInfo;
    [Authored] internal Button? _btnSet;
    [Authored] internal Text? _lblLevel;

    /// <summary>Where the shop's own button stands while there is a shop.</summary>
    [Authored] internal Transform? _shopPlace;

    [Authored] internal PropItem? _propGold;

    /// <summary>Where the play table lies.</summary>
    [Authored] internal Transform? _desktopPoint;

    [Authored] internal SceneObject? _plPropTip;
    [Authored] internal Text? _lblPropTip;
    [Authored] internal ShowTimer? _plHard;
    [Authored] internal ShowTimer? _plOneHole;
    [Authored] internal ThemeBarWrapper? _themePbWrapper;

    /// <summary>Where the level stands among its neighbours. Off unless somebody shows it.</summary>
    [Authored] internal StepRow? _plStepNode;

    /// <summary>What a row of wins brings: a finger that rests on a piece looks through it.</summary>
    [Authored] internal SceneObject? _plProp;
    [Authored] internal Transform? _imgXRayTarget;

    /// <summary>The effects of boards, by their names.</summary>
    [Authored] internal Transform? _effects;

    Motion? _propTipTween;

    public event Action? SettingsPressed;
    public event Action? AddHolePressed;

    /// <summary>The one that shuffles colours.</summary>
    public event Action? RemoveBlockPressed;

    public event Action? CleanScrewsPressed;
    public event Action? CloseHammerPressed;
    public event Action<EGamePlayMode>? PlayModePressed;

    public Transform DesktopAnchor => _desktopPoint!;
    public Transform ShopPlace => _shopPlace!;
    public StepRow Steps => _plStepNode!;

    /// <summary>What a level begins with, before its board is known.</summary>
    public void ApplyInitialState()
    {
        foreach (var booster in Boosters)
            booster.Unlock.SetUnlock(false);
        SetZoomSlider(0f);
        _plZoomTit!.Object.SetActive(false);
        SetZoomVisible(false);
        _desktopPoint!.Object.SetActive(true);
        _plCleanScrews!.Object.SetActive(false);
        _imgBlock!.SetActive(false);
        RefreshXRayPanel(false);
        HideThemeProgressBar();
        HideUnlockRole();
        HideRoomPreview();
        _plHard!.Object.SetActive(false);
        _plOneHole!.Object.SetActive(false);
        ShowPropTry(false);
        ShowGameInfo(false);
    }

    /// <summary>The shop has its own button. Without it the coins say that there is more.</summary>
    public void ShowShop(bool isAvailable) => _propGold!.ShowAdd(!isAvailable);

    public void SetLevelNumber(int level) => _lblLevel?.Value = string.Create(CultureInfo.InvariantCulture, $"Level {level}");

    /// <summary>For a level that players don't know by a number.</summary>
    public void SetLevelName(string name) => _lblLevel?.Value = name;

    public void PlayAppear()
    {
        Object.SetActive(true);
        _animator!.Play("Appear");
    }

    /// <summary>Leaves the board alone; the table goes with the screen.</summary>
    public void PlayHide() => _animator!.Play("Hide", () => Object.SetActive(false));

    public void ShowGameInfo(bool show) => _plGameInfo!.Object.SetActive(show);

    public void RefreshDifficultyButtons(EGamePlayMode mode, string text) => _plGameInfo!.Refresh(mode, text);

    /// <summary>Says something in a few words, for a moment.</summary>
    public void ShowPropTip(string msg, float seconds = TipSeconds)
    {
        _propTipTween?.Stop();
        _lblPropTip!.Value = msg;
        // Off first, so that it pops up anew.
        _plPropTip!.SetActive(false);
        _plPropTip.SetActive(true);
        _propTipTween = Motion.After(seconds, () => _plPropTip.SetActive(false)).Unscaled().Bind(this);
    }

    /// <param name="onComplete">Called once when the banner has gone.</param>
    public void ShowHardTimer(Action onComplete) => _plHard!.Show(onComplete);

    public void ShowOneHoleTimer() => _plOneHole!.Show();

    public void ShowThemeProgressBar(RuntimeActivity? activity, int areaId) => _themePbWrapper?.Refresh(activity, areaId);
    public void UpdateThemeProgress(float progress) => _themePbWrapper?.SetProgress(progress, tween: true);
    public void HideThemeProgressBar() => _themePbWrapper?.Object.SetActive(false);

    public void RefreshXRayPanel(bool isActive) => _plProp!.SetActive(isActive);

    public Transform? GetXRayTarget() => _imgXRayTarget.OrNull();

    /// <summary>Shows one of the effects that boards ask for.</summary>
    public void PlayEffect(string fxName, float duration)
    {
        if (_effects!.Object.Find(fxName) is not { } template)
        {
            Log.Error("未配置关卡特效：" + fxName);
            return;
        }
        var effect = template.Copy(template.Transform.Parent);
        effect.SetActive(true);
        Motion.After(duration, effect.Destroy).Unscaled().Bind(effect);
    }

    /// <summary>Ends what was begun for the level that is left.</summary>
    public void KillAllTweens()
    {
        _cleanScrewsTween?.Stop();
        _propTipTween?.Stop();
        _plPropTip!.SetActive(false);
        _plZoomTit!.Object.StopMotions();
        _themePbWrapper?.KillProgress();
    }

    protected override void OnCreated()
    {
        _btnSet!.Clicked.Add(() => SettingsPressed?.Invoke());
        _addHole!.Button.Clicked.Add(() => AddHolePressed?.Invoke());
        _refresh!.Button.Clicked.Add(() => RemoveBlockPressed?.Invoke());
        _cleanScrews!.Button.Clicked.Add(() => CleanScrewsPressed?.Invoke());
        _btnCloseHammer!.Clicked.Add(() => CloseHammerPressed?.Invoke());
        _plGameInfo!.Chosen += mode => PlayModePressed?.Invoke(mode);
        ListenToZoom();
    }
}
