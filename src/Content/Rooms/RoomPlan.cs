using Game;

namespace Content.Rooms;

/// <summary>A room in the making.</summary>
/// <param name="Shell">What is there from the start.</param>
sealed record RoomPlan(string Name, Model Shell, params Furnishing[] Furniture)
{
    public SceneObject Make()
    {
        var room = SceneObject.Dormant(Name);
        var shell = room.AddChild("base");
        // All around it lies open air, on which no shadow falls.
        Shell.ShowOn(shell, throwsShadow: false);
        var furniture = Furniture.Select(piece => piece.AddTo(room)).ToList();
        room.Add<RoomBuilder>(builder =>
        {
            (builder._baseObj, builder._furnitureObjs, builder._nextMat) = (shell, furniture, Art.Once(Looks.Ghost));
            // Long enough to read that the room is complete, before a window covers it.
            builder._showDuration = 2.4f;
        });
        return room;
    }
}
