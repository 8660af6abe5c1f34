namespace Toolbox;

/// <summary>A bar with marks that fly in from the left, and with a handle that runs along it.</summary>
public sealed class ZynDynamicNodeProg : Component
{
    const float FlightSeconds = 0.5f;

    [Authored] internal RectTransform? nodePrefab;
    [Authored] internal ZynProgressBar? zynProgressBar;
    [Authored] internal EDynamicNodeType eDynamicNodeType;

    /// <summary>The seconds between two marks.</summary>
    [Authored] internal float gap;
    [Authored] internal RectTransform? handle;

    Image Bar => zynProgressBar!.forground!;

    /// <summary>Brings a mark for each value, the last one first.</summary>
    /// <param name="immediately">Has each wait for the one before; otherwise they all come at once.</param>
    /// <param name="initComplete">Called when the last one has set out.</param>
    public void Init(List<float> nodeValues, bool immediately, Action? initComplete = null)
    {
        var wait = 0f;
        for (var i = nodeValues.Count - 1; i >= 0; i--)
        {
            var place = GetNodeOffset(nodeValues[i]);
            Motion.After(wait, () => Bring(place)).Bind(this);
            wait += immediately ? gap : 0f;
        }
        if (initComplete != null)
            Motion.After(wait, initComplete).Bind(this);
    }

    /// <summary>Where a value from 0 to 1 lies on the bar.</summary>
    public Vector3 GetNodeOffset(float value)
    {
        var place = Bar.Rect.LocalPosition;
        return eDynamicNodeType == EDynamicNodeType.kHorizontal
            ? place with { X = (value - 0.5f) * Bar.Rect.Width }
            : place with { Y = (value - 0.5f) * Bar.Rect.Height };
    }

    /// <summary>Runs from the start to the end.</summary>
    public void Runing(float duration) => Motion.Value(0f, 1f, duration, Run).Eased(Ease.Linear).Bind(this);

    public void SetValue(float value) => zynProgressBar!.SetValue(value);
    public float GetValue() => zynProgressBar!.GetValue();
    public void Reset() => SetValue(0f);

    void Bring(Vector3 place)
    {
        var node = nodePrefab!.Object.Copy(Bar.Rect).Transform;
        // From a screen's width aside, so that nobody sees it come up.
        node.LocalPosition = place - new Vector3(Bar.Canvas!.Root.Rect.Width, 0f, 0f);
        node.LocalRotation = Quaternion.Identity;
        node.Object.SetActive(true);
        node.MoveLocalTo(place, FlightSeconds);
    }

    void Run(float value)
    {
        SetValue(value);
        handle!.LocalPosition = GetNodeOffset(value);
    }
}
