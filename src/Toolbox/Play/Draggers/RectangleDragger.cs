/*
 * Limits x and z separately to half the size on either side of the dragger, and flattens y to 0.
 */
namespace Toolbox;

/// <summary>Drags inside a rectangle around itself.</summary>
public class RectangleDragger : PanelDragger
{
    [Authored] internal Vector2 _rectSize = Vector2.One;

    /// <summary>
    /// A size of 4 by 2 gives (2, 0, 1), so x runs from -2 to 2.
    /// </summary>
    Vector3 Corner => new Vector3(_rectSize.X, 0f, _rectSize.Y) / 2f;

    public override Vector3 ClosestPointInAreaByLocalPosition(Vector3 localPosition) => Vector3.Clamp(localPosition, -Corner, Corner);

    public override Vector3 RandomLocalPositionInArea()
    {
        var random = App.Current.Random;
        return Corner * new Vector3(random.Between(-1f, 1f), 0f, random.Between(-1f, 1f));
    }
}
