/*
 * Loads a skin's template at its first request and remembers the answer, even null, so a missing
 * skin isn't looked for again.
 */
using Runtime;

namespace Game;

/// <summary>The screws' models, each loaded once.</summary>
sealed class ScrewSkins
{
    readonly Dictionary<string, SceneObject?> _templates = [];

    public SceneObject? Find(string skin)
    {
        if (!_templates.TryGetValue(skin, out var template))
            _templates.Add(skin, template = AssetBundleManager.LoadResource<Template>("Prop", skin)?.Root);
        return template;
    }
}
