namespace Engine;

/// <summary>A clip's track tied to the property that it drives.</summary>
readonly record struct ClipBinding(ClipTrack Track, DrivenMember Member)
{
    public void Apply(float time, float weight)
    {
        Span<float> value = stackalloc float[4];
        Track.At(time, value);
        Member.Show(value, weight);
    }

    /// <summary>
    /// Finds what the clip drives below this object; what isn't there is left out, with a warning.
    /// Clips that drive the same property share its entry in <paramref name="members"/>.
    /// </summary>
    public static ClipBinding[] Bind(AnimationClip clip, SceneObject root, List<DrivenMember> members)
    {
        var bindings = new List<ClipBinding>(clip._tracks.Count);
        foreach (var track in clip._tracks)
        {
            var type = track.Component.Length == 0 ? typeof(SceneObject) : KnownTypes.Find(track.Component);
            var item = root.Find(track.Path);
            EngineObject? target = type == typeof(SceneObject) ? item : item?.Components.FirstOrDefault(component => type?.IsInstanceOfType(component) == true);
            var member = type == typeof(SceneObject) ? ClipMember.Active : type == null ? null : ClipMember.Find(type, track.Member);
            if (target == null || member == null)
            {
                Journal.Warn($"{root}: clip '{clip.Name}' finds no '{track.Member}' at '{track.Path}'.");
                continue;
            }
            var driven = members.Find(known => known.Is(member, target));
            if (driven == null)
                members.Add(driven = new(member, target));
            bindings.Add(new(track, driven));
        }
        return [.. bindings];
    }
}
