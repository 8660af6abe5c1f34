namespace Game;

/// <summary>Spare bodies that serve as the fixed end on which a plate swings.</summary>
public sealed class JointBodyPool
{
    readonly List<Rigidbody> _free = [];
    SceneObject _template = null!;

    /// <summary>Forgets the bodies of the scene before and copies from this one now.</summary>
    public void Init(SceneObject template)
    {
        foreach (var body in _free)
            body.OrNull()?.Object.Destroy();
        _free.Clear();
        _template = template;
    }

    public Rigidbody PopJointBody()
    {
        Rigidbody body;
        if (_free.Count == 0)
        {
            body = _template.Copy(_template.Transform.Parent).Get<Rigidbody>()!;
        }
        else
        {
            body = _free[0];
            _free.RemoveAt(0);
        }
        body.Object.SetActive(true);
        return body;
    }

    public void PushJointBody(Rigidbody? body)
    {
        if (body.IsMissing() || _free.Contains(body))
            return;
        body.Transform.SetParent(_template.Transform.Parent);
        body.Object.SetActive(false);
        body.IsKinematic = true;
        _free.Add(body);
    }
}
