namespace Game;

/// <summary>
/// Plates and blocks on their way out of the board. They turn along with it until they are clear of it,
/// and are put away once they are far enough below.
/// </summary>
sealed class FallingPieces(Transform board)
{
    const float ThrowForce = 7f;
    const float SpinForce = 20f;
    const float ClearDistance = 0.7071f;

    readonly List<(Rigidbody Body, Vector3 Start)> _bodies = [];
    bool _isWon;

    /// <summary>Below this height a piece is gone.</summary>
    public float Floor { get; set; }

    /// <param name="lastHole">The piece is pushed the way the last screw came out.</param>
    public void Add(Rigidbody body, int layer, Hole? lastHole)
    {
        _bodies.Add((body, board.InversePoint(body.Transform.Position)));
        body.Object.FinishMotions();
        foreach (var collider in body.Object.GetAllInChildren<Collider>(includeInactive: true))
            collider.Object.Layer = layer;
        body.IsKinematic = false;
        if (lastHole == null)
            return;
        body.AddImpulse(lastHole.ScrewPoint.Up * ThrowForce);
        body.AddTorqueImpulse(App.Current.Random.InBall() * SpinForce);
    }

    /// <summary>The board's physics stand still from now on; what is in the air falls on without them.</summary>
    public void FallOn() => _isWon = true;

    public void Advance()
    {
        for (var i = _bodies.Count - 1; i >= 0; i--)
        {
            var (body, start) = _bodies[i];
            var node = body.Transform;
            if (_isWon)
                Glide(body, App.Current.Clock.Delta);
            if (node.Parent != null && Vector3.Distance(board.InversePoint(node.Position), start) >= ClearDistance)
                node.SetParent(null);
            if (node.Parent != null || node.Position.Y > board.Position.Y + Floor)
                continue;
            PutAway(body);
            _bodies.RemoveAt(i);
        }
    }

    public void Clear()
    {
        foreach (var (body, _) in _bodies)
            if (body.Exists())
                PutAway(body);
        _bodies.Clear();
        _isWon = false;
    }

    static void Glide(Rigidbody body, float seconds)
    {
        body.Velocity += Physics.Gravity * seconds;
        body.Transform.Position += body.Velocity * seconds;
        var turn = body.AngularVelocity;
        if (turn != Vector3.Zero)
            body.Transform.Rotation = Angles.Around(Vector3.Normalize(turn), turn.Length() * seconds) * body.Transform.Rotation;
    }

    void PutAway(Rigidbody body)
    {
        body.IsKinematic = true;
        body.Object.SetActive(false);
        body.Transform.SetParent(board);
    }
}
