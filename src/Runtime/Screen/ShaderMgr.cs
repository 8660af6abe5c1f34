namespace Runtime;

/// <summary>Tells whether there is a shader of some name, for those who want to give it to a material.</summary>
public sealed class ShaderMgr : SingletonSceneBehavior<ShaderMgr>
{
    [Authored] internal Material[] _shaderList = [];

    HashSet<string>? _shaders;

    /// <summary>From here on shaders are found: those of the scene's list, and all that the screen has.</summary>
    public void LoadAndCompilerAllShaders()
    {
        if (_shaders != null)
            return;
        _shaders = [.. _shaderList.Select(static material => material.Shader)];
        foreach (var shader in _shaders)
            Screen?.MakeShader(shader);
    }

    public void ReloadAndCompilerAllShaders()
    {
        _shaders = null;
        LoadAndCompilerAllShaders();
    }

    /// <summary>Its name, or null, with an error in the log unless nothing was loaded yet.</summary>
    public string? FindShader(string name)
    {
        if (_shaders == null)
            return null;
        if (_shaders.Contains(name) || Screen?.MakeShader(name) == true)
            return name;
        Log.Error("Could not find a shader named " + name);
        return null;
    }

    static IScreen? Screen => App.Current.State<Picture>().Screen;
}
