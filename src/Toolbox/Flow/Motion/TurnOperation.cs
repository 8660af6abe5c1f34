namespace Toolbox;

/// <summary>Turns an object by its angles. Frozen ones keep the value that they have when the operation begins.</summary>
public abstract class TurnOperation : MotionOperation
{
    public Vector3 EulerAngles;
    public TurnKind RMode;

    /// <param name="start">What relative angles count from.</param>
    protected Vector3 Goal(Vector3 current, Vector3 start)
    {
        var goal = IsRelative ? start + EulerAngles : EulerAngles;
        return new(IsFreezeX ? current.X : goal.X, IsFreezeY ? current.Y : goal.Y, IsFreezeZ ? current.Z : goal.Z);
    }
}
