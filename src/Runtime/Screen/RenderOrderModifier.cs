namespace Runtime;

/// <summary>
/// Gives each pair of a mesh and a material a place of its own in the drawing order. Pairs that share a material get
/// copies of it, one a pair, for as long as somebody shows them.
/// </summary>
public sealed class RenderOrderModifier : Component
{
    /// <summary>When the order is given.</summary>
    public enum EMoment { Awake, Start, Update, Manual }

    /// <summary>Whether the place is the next free one of the material's band, or one that was set.</summary>
    public enum EMode { Auto, Custom }

    [Authored] internal EMoment _moment = EMoment.Start;
    [Authored] internal EMode _mode;
    [Authored] internal int _order = 2000;

    /// <summary>Asks the shader to draw many of the mesh at once; one that can't takes no notice.</summary>
    [Authored] internal bool _instance;

    readonly List<Pair> _pairs = [];

    public bool IsModified { get; private set; }

    /// <summary>Chooses the way, as long as the order hasn't been given.</summary>
    public void Set(EMode mode, int order = 2000, bool instance = false)
    {
        if (!IsModified)
            (_mode, _order, _instance) = (mode, order, instance);
    }

    public void Modify()
    {
        if (IsModified || Get<SurfaceRenderer>() is not { } renderer)
            return;
        IsModified = true;
        var mesh = renderer switch
        {
            MeshRenderer stiff => stiff.Mesh,
            SkinnedRenderer skinned => skinned.Mesh,
            _ => null,
        };
        renderer.Materials = [.. renderer.Materials.Select(material => material == null ? null : Take(mesh, material))];
    }

    /// <summary>Starts counting anew, for another level say.</summary>
    public static void Clear() => App.Current.SetState(new Register());

    protected override void OnCreated()
    {
        if (_moment == EMoment.Awake)
            Modify();
    }

    protected override void OnFirstFrame()
    {
        if (_moment is EMoment.Start or EMoment.Update)
            Modify();
    }

    protected override void OnDestroyed()
    {
        foreach (var pair in _pairs)
            App.Current.State<Register>().Release(pair);
        _pairs.Clear();
    }

    Material Take(Mesh? mesh, Material material)
    {
        var pair = App.Current.State<Register>().Take(mesh, material, _mode, _order);
        _pairs.Add(pair);
        if (_instance)
            pair.Shown.Set("instancing", 1f);
        return pair.Shown;
    }

    sealed class Pair(Mesh? mesh, Material source, Material shown)
    {
        public Mesh? Mesh => mesh;
        public Material Source => source;
        public Material Shown => shown;
        public int Users { get; set; }
    }

    sealed class Register
    {
        const int BandWidth = 500;
        const int FirstInBand = 50;

        readonly Dictionary<Material, List<Pair>> _pairs = [];
        readonly int[] _last = [.. Enumerable.Repeat(FirstInBand, 10)];

        public Pair Take(Mesh? mesh, Material source, EMode mode, int order)
        {
            if (!_pairs.TryGetValue(source, out var pairs))
                _pairs[source] = pairs = [];
            var pair = pairs.Find(known => known.Mesh == mesh);
            if (pair == null)
            {
                pair = new(mesh, source, pairs.Count == 0 ? source : source.Copy());
                pair.Shown.Order = mode == EMode.Auto ? NextIn(source.Order / BandWidth) : order > 0 ? order : source.Order + pairs.Count;
                pairs.Add(pair);
            }
            pair.Users++;
            return pair;
        }

        public void Release(Pair pair)
        {
            if (--pair.Users > 0 || !_pairs.TryGetValue(pair.Source, out var pairs))
                return;
            pairs.Remove(pair);
            if (pairs.Count == 0)
                _pairs.Remove(pair.Source);
        }

        int NextIn(int band)
        {
            band = Math.Clamp(band, 0, _last.Length - 1);
            return band * BandWidth + ++_last[band];
        }
    }
}
