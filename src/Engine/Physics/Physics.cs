namespace Engine;

/// <summary>
/// The physics of the current application: steps, layers, and questions about what stands where.
/// Questions see every collider where it is now, moved since the last step or not. Masks have one bit a layer.
/// </summary>
public static class Physics
{
    public static Vector3 Gravity
    {
        get => World.Gravity;
        set => World.Gravity = value;
    }

    /// <summary>Whether each fixed step moves the bodies; a game that switches it off calls <see cref="Simulate"/>.</summary>
    public static bool IsAutomatic
    {
        get => World.IsAutomatic;
        set => World.IsAutomatic = value;
    }

    static PhysicsWorld World => App.Current.State<PhysicsWorld>();
    internal static ColliderSet Colliders => World.Colliders;

    /// <summary>Moves the bodies by this much time.</summary>
    public static void Simulate(float seconds) => World.Simulate(seconds);

    /// <summary>Lets the colliders of two layers touch, as all do at first, or pass through each other.</summary>
    public static void SetTouching(int layer, int other, bool touching) => World.SetTouching(layer, other, touching);

    public static bool AreTouching(int layer, int other) => World.AreTouching(layer, other);

    /// <summary>The nearest collider on the ray. A ray doesn't hit a collider in which it starts.</summary>
    public static bool Raycast(Ray ray, out PhysicsHit hit, float distance = 10000f, int mask = -1) =>
        Colliders.Nearest(new RayProbe(ray, distance), mask, out hit);

    /// <summary>Fills the list with a hit for every collider on the ray, nearest first.</summary>
    public static int RaycastAll(Ray ray, List<PhysicsHit> hits, float distance = 10000f, int mask = -1) =>
        Colliders.AllHits(new RayProbe(ray, distance), mask, hits);

    /// <summary>The first collider that a ball meets on its way. What it touches at its start only counts when it lies right ahead.</summary>
    public static bool SphereCast(Ray ray, float radius, out PhysicsHit hit, float distance = 10000f, int mask = -1) =>
        Colliders.Nearest(new BallProbe(ray, radius, distance), mask, out hit);

    /// <summary>Fills the list with a hit for every collider that the ball meets, nearest first.</summary>
    public static int SphereCastAll(Ray ray, float radius, List<PhysicsHit> hits, float distance = 10000f, int mask = -1) =>
        Colliders.AllHits(new BallProbe(ray, radius, distance), mask, hits);
}
