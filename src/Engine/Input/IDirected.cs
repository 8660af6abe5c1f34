namespace Engine;

/// <summary>May be moved along some ways only, like a list in a list: the other ways belong to what lies around it.</summary>
public interface IDirected
{
    bool Follows(Vector2 way) => true;
}
