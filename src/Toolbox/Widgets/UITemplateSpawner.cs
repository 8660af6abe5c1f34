/*
 * Copies an interface template into a target, centres it on its anchor, shows it and destroys it
 * after the delay. If either is missing, destroyed or has no RectTransform, it only warns.
 */
namespace Toolbox;

/// <summary>Puts a decoration on something for a while.</summary>
public sealed class UITemplateSpawner : Component
{
    [Authored] internal SceneObject? _template;
    [Authored] internal Transform? _target;
    [Authored] internal float _destroyDelay = 2f;

    public void SpawnTemplate()
    {
        if (_template is not { IsDestroyed: false, Transform: RectTransform } || _target is not RectTransform { IsDestroyed: false })
        {
            Journal.Warn("UITemplateSpawner needs a template and a target that are parts of the interface.", this);
            return;
        }
        var copy = _template.Copy(_target);
        // The cast holds because the check above let through only a template with a RectTransform.
        var place = (RectTransform)copy.Transform;
        (place.AnchoredPosition, place.LocalRotation, place.LocalScale) = (Vector2.Zero, Quaternion.Identity, Vector3.One);
        copy.SetActive(true);
        Journal.Info($"UITemplateSpawner put {_template.Name} on {_target.Name}.", this);
        Motion.After(_destroyDelay, copy.Destroy).Bind(copy);
    }
}
