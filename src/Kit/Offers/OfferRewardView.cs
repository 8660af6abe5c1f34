/*
 * Shows one reward and later reports it as given. Init fills picture, texts and shine from the
 * model, and has to run before CreateCollectEffect, which does nothing without a model. That
 * method tells the game through Announce first and only then starts the flying particles, so the
 * report doesn't depend on the animation.
 */
namespace Kit;

/// <summary>One reward of a bundle or of a milestone.</summary>
public class OfferRewardView : Component
{
    [Authored] internal float _extraScale = 1f;
    [Authored] internal SceneObject? _shine;
    [Authored] internal Image? _image;
    [Authored] internal Text[] _titleTexts = [];
    [Authored] internal Text[] _descriptionTexts = [];

    /// <summary>The template's picture, for what the kit has none for.</summary>
    Sprite? _usual;

    public RewardModel? Model { get; private set; }
    public Sprite? Sprite => _image?.Sprite;

    public void Init(RewardModel model, bool enableShine)
    {
        Model = model;
        if (_image != null)
        {
            // Kept from the first Init only, so that a view used again falls back to the
            // template's picture and not to the previous reward's.
            _usual ??= _image.Sprite;
            // An _extraScale of 1.5 and a sprite scale of 2 give 3; the usual picture gets 1.5
            // alone.
            var isKnown = model.TryGetSprite(out var sprite, out var scale);
            (_image.Sprite, _image.Transform.LocalScale) = (isKnown ? sprite : _usual, new(isKnown ? _extraScale * scale : _extraScale));
        }
        var color = model.TryGetTextColor(out var own) ? own : (Color?)null;
        Write(_titleTexts, model.DisplayTitle, color);
        Write(_descriptionTexts, model.Description, color);
        SetShineActive(enableShine);
    }

    public void SetShineActive(bool state) => _shine?.SetActive(state);

    /// <summary>Tells the game what was given, and lets it fly there.</summary>
    public virtual async Task CreateCollectEffect()
    {
        // Announce stands first because it must run even when there is no viewer.
        if (!Announce(out var amount) || RewardCollectViewer.Instance is not { } viewer)
            return;
        // The custom effect gets the full amount; the built-in one is capped by
        // OfferParticleAmount.
        await (QvoOverrides.OffferRewardCustomParticles
            ? viewer.CreateCustomCollectEffect(Model!.SpriteKey, Sprite, amount, Transform.Position)
            : viewer.CreateNewCollectEffect(Sprite, Math.Min(amount, QvoOverrides.OfferParticleAmount), Transform.Position));
    }

    /// <summary>False when nothing is left to be shown.</summary>
    protected bool Announce(out int amount)
    {
        amount = 0;
        // The view may be gone by the time its reward is collected.
        if (!this.Exists() || Model == null)
            return false;
        amount = Model.GetIntegerValue();
        RewardGivenModel[] given = Model.TryGetRewardAction(out var action) ? [new(action, amount, Model.RewardType)] : [];
        // Told even with an amount of 0 or without an action, when the list is empty.
        QuorvinVireo.Api.InvokeOnRewardGiven(Transform.Position, given);
        return amount != 0 && QuorvinVireo.Api.IsBuiltInCollectAnimationEnabled;
    }

    static void Write(Text[] labels, string text, Color? color)
    {
        foreach (var label in labels)
        {
            label.Value = text;
            // Without a colour of the model's own, each label keeps its current one.
            label.Color = color ?? label.Color;
        }
    }
}
