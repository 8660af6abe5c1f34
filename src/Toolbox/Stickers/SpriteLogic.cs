namespace Toolbox;

/// <summary>Puts a sticker into the world and gives it to the pointer that presses it.</summary>
public sealed class SpriteLogic : Component
{
    [Authored] internal Sprite? m_sprite;
    [Authored] internal SceneObject? m_prefab;

    /// <summary>Looks what lies below the pointer: a sticker, or one of its corners.</summary>
    public static void CheckvoskSprite()
    {
        if (!Physics.Raycast(Camera.Main!.RayThrough(Input.Current.Position), out var hit))
            return;
        var item = hit.Collider.Object;
        var owner = item.Transform.Parent?.Object.Get<VoskSprite>();
        if (item.Name == "Change")
            owner?.Status = VoskSprite.Changing;
        else if (item.Name == "Remove")
            owner?.Object.Destroy();
        else
            item.Get<VoskSprite>()?.Status = VoskSprite.Moving;
    }

    protected override void OnFirstFrame()
    {
        var sticker = m_prefab!.Copy();
        sticker.SetActive(true);
        sticker.Get<VoskSprite>()!.SetSprite(m_sprite);
    }

    protected override void OnFrame()
    {
        if (Input.Current.WasPressed())
            CheckvoskSprite();
    }
}
