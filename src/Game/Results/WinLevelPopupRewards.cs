using System.Globalization;
using Runtime;
using Toolbox;

namespace Game;

/// <summary>What the player got for the level: the coins, which pour into their counter, what the piggy bank took in, and the look through pieces.</summary>
public sealed class WinLevelPopupRewards : Component
{
    const float CountSeconds = 0.7f;

    /// <summary>Until the multiplier has been stamped on the coins.</summary>
    const float StampSeconds = 0.6f;

    /// <summary>Stamps the multiplier on the coins, and lets them go at the end.</summary>
    [Authored] internal Animator _obtainedGoldAnimator = null!;

    [Authored] internal Text _obtainedGold = null!;
    [Authored] internal Text[] _obtainedGoldMultiplier = [];
    [Authored] internal CoinMultiplierIndicator[] _coinMultiplierIndicators = [];
    [Authored] internal UICurrencyCollect _coins = null!;

    /// <summary>Into which they pour.</summary>
    [Authored] internal PropItem _counter = null!;

    /// <summary>Holds all of them, side by side.</summary>
    [Authored] internal RectTransform _row = null!;
    [Authored] internal float _spacing;

    // What isn't won leaves its place to the others.
    [Authored] internal Animator _piggyBankAnimator = null!;
    [Authored] internal Text _piggyBankIncrease = null!;

    /// <summary>What an event gives for the level.</summary>
    [Authored] internal RewardItem _tokens = null!;

    [Authored] internal Animator _xRayAnimator = null!;
    [Authored] internal string _appearTrigger = "Appear";
    [Authored] internal float _xrayAppearDelay = 0.3f;

    [Authored] internal string _collectTrigger = "Collect";
    [Authored] internal string _coinMultiplierAnimationTrigger = "CoinMultiplier";
    [Authored] internal float _collectAnimationDelay = 1.5f;

    /// <param name="bankIncrease">0 when the piggy bank takes nothing in.</param>
    /// <param name="hasWonXRay">The last win made the row long enough.</param>
    public void Load(int obtainedCoins, int baseCoins, float coinMultiplier, int bankIncrease, bool hasWonXRay)
    {
        foreach (var label in _obtainedGoldMultiplier)
            label.Value = string.Create(CultureInfo.InvariantCulture, $"x{coinMultiplier:0.##}");
        CoinMultiplierIndicator.Choose(_coinMultiplierIndicators, coinMultiplier);
        CountCoins(obtainedCoins, coinMultiplier > 1f ? baseCoins : 0);
        // They are the player's already, and are counted when they have flown in.
        _counter.SetCount(GameData.Instance.GetPropCount(EPropType.kGold) - obtainedCoins);
        _piggyBankAnimator.Object.SetActive(bankIncrease > 0);
        _xRayAnimator.Object.SetActive(hasWonXRay);
        _piggyBankIncrease.Value = string.Create(CultureInfo.InvariantCulture, $"+{bankIncrease}");
        Present(obtainedCoins, coinMultiplier > 1f, bankIncrease > 0, hasWonXRay).Forget();
    }

    /// <summary>Shows the tokens that an event gives for the level, if it gives some.</summary>
    public async Task ShowTokens(int count, string pictureAddress)
    {
        _tokens.Object.SetActive(count > 0);
        if (count < 1)
            return;
        _tokens.Amount!.Value = string.Create(CultureInfo.InvariantCulture, $"+{count}");
        UIUtility.LoadAddressableSprite(_tokens.Icon, pictureAddress);
        await Frames.Next(Life);
        _tokens.Get<Animator>()!.SetTrigger(_appearTrigger);
    }

    /// <summary>Ends when the rewards have gone.</summary>
    public async Task PlayCollectAnimation()
    {
        foreach (var reward in Object.GetAllInChildren<Animator>())
            reward.SetTrigger(_collectTrigger);
        await Frames.RealSeconds(_collectAnimationDelay, Life);
    }

    // Those of the level are seen before they are multiplied.
    void CountCoins(int coins, int before)
    {
        Show(before);
        Motion.Value(before, coins, CountSeconds, Show).Delay(before > 0 ? StampSeconds : 0f).Eased(Ease.OutCubic).Unscaled().Bind(this);

        void Show(float count) => _obtainedGold.Value = GameUtil.Grouped((int)MathF.Round(count));
    }

    // The next frame shows what is still hidden in this one.
    async Task Present(int coins, bool isMultiplied, bool hasFedBank, bool hasWonXRay)
    {
        await Frames.Next(Life);
        FitRow();
        if (isMultiplied)
            _obtainedGoldAnimator.SetTrigger(_coinMultiplierAnimationTrigger);
        _coins.cnt = Math.Min(coins, _coins.maxIcon);
        _coins.PlayCurrencyFly(() => _counter.OrNull()?.RefreshCount());
        if (hasFedBank)
            _piggyBankAnimator.SetTrigger(_appearTrigger);
        if (!hasWonXRay)
            return;
        await Frames.RealSeconds(_xrayAppearDelay, Life);
        _xRayAnimator.SetTrigger(_appearTrigger);
    }

    // On a very good day there is more than the screen is wide.
    void FitRow()
    {
        var width = _row.Children.Where(static reward => reward.Object.IsActive).Sum(reward => ((RectTransform)reward).Width + _spacing);
        _row.LocalScale = new(Math.Min(1f, _row.Width / width));
    }
}
