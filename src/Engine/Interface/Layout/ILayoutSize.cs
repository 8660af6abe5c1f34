namespace Engine;

/// <summary>Says how much room it would like: a text, a picture, a row of things. A negative value says nothing.</summary>
public interface ILayoutSize
{
    /// <summary>Of several on one object, the highest that says something counts.</summary>
    int Priority => 0;

    /// <summary>Works out the wishes along this axis; the children's are known by then.</summary>
    void Measure(LayoutAxis axis) { }

    /// <summary>At least this much.</summary>
    float Minimum(LayoutAxis axis) => -1;

    float Preferred(LayoutAxis axis) => -1;

    /// <summary>Its share of room that is left over.</summary>
    float Flexible(LayoutAxis axis) => -1;
}
