namespace Engine;

/// <summary>A renderer whose triangles are made by code: interface canvases, texts in space, lines, particles.</summary>
public abstract class BatchRenderer : Renderer
{
    /// <summary>Whether solid things in front of it hide it.</summary>
    public virtual bool IsHiddenByThings => true;

    /// <summary>
    /// The triangles for this camera. Called once a frame by the screen, never without a window;
    /// an unchanged batch keeps its <see cref="VertexBatch.Revision"/> and costs nothing.
    /// </summary>
    public abstract VertexBatch Batch(Camera camera);
}
