using System.Globalization;
using Toolbox;

namespace Game;

/// <summary>A booster that the player uses by a press, with how many there are; without any, the press offers more.</summary>
public sealed class BoosterButton : Component
{
    [Authored] internal PropUnlockWrapper? _unlock;

    /// <summary>Pulses when it would help.</summary>
    [Authored] internal PropScaleTutorial? _hint;

    [Authored] internal SceneObject? _ring;
    [Authored] internal Text? _number;

    // Without any: an offer, or a mark and a video in place of the name.
    [Authored] internal SceneObject? _buyMark;
    [Authored] internal SceneObject? _emptyMark;
    [Authored] internal SceneObject? _name;
    [Authored] internal SceneObject? _video;

    int _count = -1;

    public PropUnlockWrapper Unlock => _unlock!;
    public PropScaleTutorial Hint => _hint!;
    public Button Button => Unlock.BtnProp;
    public VsqPurchaseInfo? PurchaseInfo => Button.Get<VsqPurchaseInfo>();

    /// <param name="isSold">An empty button leads to the window that sells the booster, instead of straight to a video.</param>
    public void Refresh(int count, bool isSold)
    {
        var (isOpen, hasAny) = (Unlock.IsUnlock, count > 0);
        _ring!.SetActive(isOpen && hasAny);
        _buyMark!.SetActive(isOpen && !hasAny && isSold);
        _emptyMark!.SetActive(isOpen && !hasAny && !isSold);
        _name!.SetActive(isOpen && (hasAny || isSold));
        _video!.SetActive(isOpen && !hasAny && !isSold);
        if (count == _count)
            return;
        _number!.Value = count.ToString(CultureInfo.InvariantCulture);
        if (_count >= 0 && hasAny)
            _ring.Transform.PunchScale(new(0.35f), 0.35f, vibrato: 4);
        _count = count;
    }
}
