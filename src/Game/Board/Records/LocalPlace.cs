namespace Game;

static class LocalPlace
{
    /// <summary>Puts a node where a board's record says: below its parent, with its angles in degrees.</summary>
    public static void PutAt(this Transform node, Vector3 position, Vector3 angles, Vector3 scale)
    {
        node.LocalPosition = position;
        node.LocalAngles = angles;
        node.LocalScale = scale;
    }
}
