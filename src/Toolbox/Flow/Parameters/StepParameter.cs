namespace Toolbox;

/// <summary>A named value of a flowchart. Only the field of its type counts.</summary>
public sealed class StepParameter
{
    /// <summary>The values are stored in content.</summary>
    public enum ParameterType { String, Integer, Float, Boolean, Vector2, Vector3, Color, GameObject, Texture, AudioClip, Material }

    public ParameterType Type;
    public string Name = "参数名称";
    public string? StringValue;
    public int IntegerValue;
    public float FloatValue;
    public bool BooleanValue;
    public Vector2 Vector2Value;
    public Vector3 Vector3Value;
    public Color ColorValue;
    public SceneObject? GameObjectValue;
    public Texture? TextureValue;
    public AudioClip? AudioClipValue;
    public Material? MaterialValue;

    internal bool Is(string name, ParameterType type) => Name == name && Type == type;
}
