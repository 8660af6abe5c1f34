namespace Engine;

/// <summary>A clip's track tied to the object that it drives.</summary>
sealed class ClipBinding(ClipTrack track, ClipMember member, EngineObject target)
{
    readonly float[] _from = new float[4];

    public bool IsLost => target.IsDestroyed;

    /// <summary>Remembers the present value, from which a fade starts.</summary>
    public void Capture() => member.Read(target, _from);

    public void Apply(float time, float weight)
    {
        if (target.IsDestroyed)
            return;
        Span<float> value = stackalloc float[4];
        track.At(time, value);
        if (weight < 1f)
            for (var i = 0; i < track.Width; i++)
                value[i] = float.Lerp(_from[i], value[i], weight);
        member.Write(target, value);
    }

    /// <summary>Finds what the clip drives below this object; what isn't there is left out, with a warning.</summary>
    public static ClipBinding[] Bind(AnimationClip clip, SceneObject root)
    {
        var bindings = new List<ClipBinding>(clip._tracks.Count);
        foreach (var track in clip._tracks)
        {
            var type = track.Component.Length == 0 ? typeof(SceneObject) : KnownTypes.Find(track.Component);
            var item = root.Find(track.Path);
            EngineObject? target = type == typeof(SceneObject) ? item : item?.Components.FirstOrDefault(type!.IsInstanceOfType);
            var member = type == typeof(SceneObject) ? ClipMember.Active : ClipMember.Find(type!, track.Member);
            if (target != null && member != null)
                bindings.Add(new(track, member, target));
            else
                Journal.Warn($"{root}: clip '{clip.Name}' finds no '{track.Member}' at '{track.Path}'.");
        }
        return [.. bindings];
    }
}
