namespace Runtime;

/// <summary>The scene object that carries the singletons made on demand.</summary>
public sealed class SingletonSceneObject
{
    const string Name = "SingletonObject";

    SceneObject? _holder;

    public static SceneObject GetObject()
    {
        var state = App.Current.State<SingletonSceneObject>();
        return state._holder = state._holder.OrNull() ?? App.Current.Scenes.FindObject(Name) ?? new SceneObject(Name);
    }
}
