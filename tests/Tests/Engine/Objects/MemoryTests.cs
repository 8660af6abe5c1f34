/*
 * Looks for references that keep destroyed components or their objects in memory. LiveAndDie puts
 * each concrete component type of the engine on a canvas, keeps it busy, clicks, destroys
 * everything it made and returns only weak references. The test then lets the app run on, forces a
 * collection and expects none of the traces to be alive. App, camera and canvas stay alive
 * meanwhile, so anything they still hold shows up by name.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Tests;

public class MemoryTests
{
    [Fact]
    public void Nothing_holds_what_was_destroyed()
    {
        using var app = TestApp.New();
        var camera = new SceneObject("camera").Add<Camera>();
        var canvas = new SceneObject("canvas", new RectTransform());
        canvas.Add<Canvas>(c => c._camera = camera);

        // The strong references stay in the locals of a method that is not inlined, so this frame
        // cannot keep the objects alive during the collection.
        var remains = LiveAndDie(app, canvas);
        app.Run(0.1f);
        // An object with a finalizer outlives the first collection; once the finalizers have run,
        // the second one can take it.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();

        Assert.Empty(remains.Where(rest => rest.Trace.IsAlive).Select(rest => rest.Name));
    }

    // Every component that the engine has, used a little.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static List<(string Name, WeakReference Trace)> LiveAndDie(App app, SceneObject canvas)
    {
        var remains = new List<(string, WeakReference)>();
        // Transforms are left out because an object already gets its own when it is made, here a
        // RectTransform.
        var types = typeof(Component).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(Component)) && !type.IsAssignableTo(typeof(Transform)));
        var objects = new List<SceneObject>();
        foreach (var type in types)
        {
            var item = canvas.AddChild(type.Name, new RectTransform());
            objects.Add(item);
            // Keeps the item whose type is ScrollView from getting two of them.
            if (type != typeof(ScrollView))
                item.Add<ScrollView>();
            var component = item.Add(type);
            item.Add<TouchArea>();
            component.StartRoutine(Sleep());
            // The waits of 1000 s and motions of 100 s far outlast the run, so they cannot let go
            // by simply finishing; only the destruction can release them.
            Frames.Seconds(1000, component.Life).Forget();
            item.Transform.MoveTo(Vector3.One, 100).Pause();
            Motion.Sequence().Append(item.Transform.ScaleTo(2, 100)).Bind(item);
            remains.Add((type.Name, new(component)));
            remains.Add(($"{type.Name}'s object", new(item)));
        }
        // Must come before the destruction, so that the input side has dealt with these very
        // objects and could still be holding one.
        Click(app, canvas.Get<Canvas>()!.Camera!.PixelArea.Center);
        foreach (var item in objects)
            item.Destroy();
        return remains;
    }

    static void Click(App app, Vector2 place)
    {
        Input.Current.Move(place);
        app.Run(0.1f);
        Input.Current.Press();
        app.Run(0.1f);
        Input.Current.Release();
        app.Run(0.1f);
        // Proves that the pointer met the interface; a click into the void would make the memory
        // test pass without trying anything.
        Assert.True(TouchDispatcher.Current.IsOverInterface);
    }

    static IEnumerator Sleep()
    {
        yield return Wait.Seconds(1000);
    }
}
