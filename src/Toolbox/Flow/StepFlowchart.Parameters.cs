/*
 * Reads and writes the flowchart's shared values by name. Typed getters and setters go through
 * GetParameter, which searches `_parameters` from the front and hands the result to Found, where a
 * miss is logged. After a miss a getter returns its fallback and a setter changes nothing, so the
 * flow carries on. Nothing here adds or removes entries; a parameter must already be in the list
 * before it can be set.
 */
using Runtime;
using static Toolbox.StepParameter;

namespace Toolbox;

// The values that the operations share. Of several with the same name and type, the first counts.
public sealed partial class StepFlowchart
{
    /// <summary>
    /// This is the list itself behind a read-only interface, not a copy, so later changes to it
    /// show here.
    /// </summary>
    public IReadOnlyList<StepParameter> Parameters => _parameters;

    /// <summary>
    /// Leaves no line in the log, so it suits asking for a parameter that may be absent.
    /// </summary>
    public bool IsExistParameter(string name, ParameterType type) => _parameters.Exists(parameter => parameter.Is(name, type));
    /// <summary>
    /// True for a name of whatever type: with only an Integer "speed" it holds, yet
    /// GetFloatParameter("speed") logs a miss and returns 0.
    /// </summary>
    public bool IsExistParameter(string name) => _parameters.Exists(parameter => parameter.Name == name);

    /// <summary>
    /// The list is new on each call, but its entries are the flowchart's own objects, so setting a
    /// value on one changes the shared value.
    /// </summary>
    public List<StepParameter> GetParameters(ParameterType type) => _parameters.FindAll(parameter => parameter.Type == type);

    /// <summary>Null, with a line in the log, when there is none.</summary>
    public StepParameter? GetParameter(string name, ParameterType type) => Found(name, _parameters.Find(parameter => parameter.Is(name, type)));

    /// <inheritdoc cref="GetParameter(string, ParameterType)"/>
    public StepParameter? GetParameter(string name) => Found(name, _parameters.Find(parameter => parameter.Name == name));

    /// <summary>
    /// The fallback also replaces a null StringValue in a parameter that exists, and that case
    /// isn't logged.
    /// </summary>
    public string GetStringParameter(string name) => GetParameter(name, ParameterType.String)?.StringValue ?? "";
    public int GetIntegerParameter(string name) => GetParameter(name, ParameterType.Integer)?.IntegerValue ?? 0;
    public float GetFloatParameter(string name) => GetParameter(name, ParameterType.Float)?.FloatValue ?? 0f;
    public bool GetBooleanParameter(string name) => GetParameter(name, ParameterType.Boolean)?.BooleanValue ?? false;
    public Vector2 GetVector2Parameter(string name) => GetParameter(name, ParameterType.Vector2)?.Vector2Value ?? default;
    public Vector3 GetVector3Parameter(string name) => GetParameter(name, ParameterType.Vector3)?.Vector3Value ?? default;
    /// <summary>
    /// A miss gives white here, not default as for the vectors.
    /// </summary>
    public Color GetColorParameter(string name) => GetParameter(name, ParameterType.Color)?.ColorValue ?? Color.White;
    /// <summary>
    /// Null can mean a missing parameter, which is logged, or one that holds null, which isn't.
    /// </summary>
    public SceneObject? GetGameObjectParameter(string name) => GetParameter(name, ParameterType.GameObject)?.GameObjectValue;
    public Texture? GetTextureParameter(string name) => GetParameter(name, ParameterType.Texture)?.TextureValue;
    public AudioClip? GetAudioClipParameter(string name) => GetParameter(name, ParameterType.AudioClip)?.AudioClipValue;
    public Material? GetMaterialParameter(string name) => GetParameter(name, ParameterType.Material)?.MaterialValue;

    public void SetStringParameter(string name, string? value) => GetParameter(name, ParameterType.String)?.StringValue = value;
    public void SetIntegerParameter(string name, int value) => GetParameter(name, ParameterType.Integer)?.IntegerValue = value;
    public void SetFloatParameter(string name, float value) => GetParameter(name, ParameterType.Float)?.FloatValue = value;
    public void SetBooleanParameter(string name, bool value) => GetParameter(name, ParameterType.Boolean)?.BooleanValue = value;
    public void SetVector2Parameter(string name, Vector2 value) => GetParameter(name, ParameterType.Vector2)?.Vector2Value = value;
    public void SetVector3Parameter(string name, Vector3 value) => GetParameter(name, ParameterType.Vector3)?.Vector3Value = value;
    public void SetColorParameter(string name, Color value) => GetParameter(name, ParameterType.Color)?.ColorValue = value;
    public void SetGameObjectParameter(string name, SceneObject? value) => GetParameter(name, ParameterType.GameObject)?.GameObjectValue = value;
    public void SetTextureParameter(string name, Texture? value) => GetParameter(name, ParameterType.Texture)?.TextureValue = value;
    public void SetAudioClipParameter(string name, AudioClip? value) => GetParameter(name, ParameterType.AudioClip)?.AudioClipValue = value;
    public void SetMaterialParameter(string name, Material? value) => GetParameter(name, ParameterType.Material)?.MaterialValue = value;

    /// <summary>
    /// Returns its argument unchanged, so lookups can wrap their search in it.
    /// </summary>
    static StepParameter? Found(string name, StepParameter? parameter)
    {
        // Each failed lookup writes its own line, so one repeated every frame fills the log.
        if (parameter == null)
            Log.Error($"未获取到参数[{name}]！");
        return parameter;
    }
}
