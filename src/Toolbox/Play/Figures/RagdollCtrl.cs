namespace Toolbox;

/// <summary>Lets a figure go limp, and stand up again to its animator.</summary>
public sealed class RagdollCtrl : Component
{
    List<Rigidbody> _allRigidbodys = [];
    List<Collider> _allColliders = [];
    Animator? _ani;

    /// <summary>The body and the collider of the figure as a whole stay as they are.</summary>
    public void UseRagdoll(bool value)
    {
        _ani?.Enabled = !value;
        foreach (var collider in _allColliders)
            if (collider.Object != Object)
                collider.Enabled = value;
        foreach (var body in _allRigidbodys)
            if (body.Object != Object)
                body.IsKinematic = !value;
    }

    /// <summary>Blows the limbs away at the next step of the physics.</summary>
    /// <param name="yModifier">Pushes as if the blast came from that much further down.</param>
    public void AddExplosionForce(Vector3 explosionSource, float explosionRadius, float maxForce, float yModifier) =>
        Explode(explosionSource, explosionRadius, maxForce, yModifier).Forget();

    protected override void OnCreated()
    {
        _allRigidbodys = Object.GetAllInChildren<Rigidbody>();
        _allColliders = Object.GetAllInChildren<Collider>();
        _ani = Get<Animator>();
    }

    protected override void OnFirstFrame() => UseRagdoll(false);

    async Task Explode(Vector3 source, float radius, float force, float lift)
    {
        await Frames.FixedStep(Life);
        foreach (var body in _allRigidbodys)
            if (body.Exists())
                body.AddExplosionImpulse(source, radius, force, lift);
    }
}
