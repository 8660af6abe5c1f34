namespace Engine;

/// <summary>Catches touches in its rectangle and shows nothing.</summary>
public sealed class TouchArea : Graphic
{
    internal override bool IsVisible => false;

    protected override void MakeMesh(FlatMesh mesh, float pixelsPerUnit)
    {
    }
}
