/*
 * Checks that a listed shader is found only after loading, and that an unknown name is logged once
 * loading is done but not before.
 */
using Runtime;

namespace Tests;

public class ShaderTests
{
    [Fact]
    public void Shaders_are_found_once_they_were_loaded()
    {
        using var app = TestApp.New(out var log);
        var shaders = new SceneObject("shaders").Add<ShaderMgr>(manager => manager._shaderList = [new("metal", Color.White)]);
        Assert.Null(shaders.FindShader("metal"));
        Assert.Empty(log);

        shaders.LoadAndCompilerAllShaders();

        Assert.Equal(("metal", null), (shaders.FindShader("metal"), shaders.FindShader("wood")));
        Assert.Contains("wood", Assert.Single(log).Text);
    }
}
