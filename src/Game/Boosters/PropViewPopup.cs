using System.Globalization;
using Runtime;
using Toolbox;

namespace Game;

/// <summary>Presents a booster with what it does and costs. Once it's bought, it flies to its button.</summary>
public sealed class PropViewPopup : Component
{
    /// <summary>Where boosters land: this, and the name of their type.</summary>
    public const string TargetId = "booster_";

    [Authored] internal PropIconChanger _boosterImage = null!;
    [Authored] internal Text _popupTitle = null!;
    [Authored] internal Text _amountText = null!;
    [Authored] internal SceneObject _amount = null!;
    [Authored] internal Text _descriptionText = null!;
    [Authored] internal Text _price = null!;
    [Authored] internal Button _buyButton = null!;
    [Authored] internal Button _closeButton = null!;
    [Authored] internal VsqPurchaseInfo _purchaseInfo = null!;
    [Authored] internal Dictionary<EPropType, string> _descriptions = [];

    /// <summary>All that goes at once when something is bought.</summary>
    [Authored] internal SceneObject[] _contents = [];

    [Authored] internal AtoB _aToB = null!;
    [Authored] internal float _duration = 0.8f;

    EPropType _type;

    public event Action? CloseButtonPressed;
    public event Action? BuyButtonPressed;

    /// <summary>What the analytics say of it.</summary>
    public VsqPurchaseInfo PurchaseInfo => _purchaseInfo;

    /// <param name="count">How many are sold together.</param>
    public void Init(EPropType type, int count, int cost)
    {
        _type = type;
        _purchaseInfo.Describe(type.GetBoosterName(), RewardData.CreatePropReward(type, count));
        _popupTitle.Value = PropTerms.Of(type)?.Title ?? "";
        _descriptionText.Value = _descriptions.GetValueOrDefault(type, "");
        _amount.SetActive(count > 1);
        _amountText.Value = string.Create(CultureInfo.InvariantCulture, $"x{count}");
        _price.Value = GameUtil.Grouped(cost);
        _boosterImage.ChangeIcon(type);
    }

    /// <summary>Leaves the stage to the booster, which flies to its button.</summary>
    /// <param name="landed">Called once, also when there is nowhere to fly or the flight is cut short.</param>
    public void ItemBought(Action landed)
    {
        foreach (var part in _contents)
            part.SetActive(false);
        var id = TargetId + _type;
        if (!ScopeRegistry.Instance.TryResolveInScope<AToBAggregator>(ClientInstaller.SCOPE_NAME, out var targets) || !targets.TryGetTargetById(id, out var target))
        {
            landed();
            return;
        }
        var from = _boosterImage.Transform.Position;
        _aToB.Object.SetActive(true);
        _aToB.Transform.Position = from;
        _aToB.Get<PropIconChanger>()?.ChangeIcon(_type);
        _aToB.Play(_aToB.Transform, from, target.Position, _duration, () =>
        {
            targets.FireAToBCompleted(id);
            landed();
        });
    }

    protected override void OnCreated()
    {
        _buyButton.Clicked.Add(() => BuyButtonPressed?.Invoke());
        _closeButton.Clicked.Add(() => CloseButtonPressed?.Invoke());
    }
}
