using Runtime;

namespace Game;

public sealed class ProfileView : GameView
{
    [Authored] internal UIUserAvatar _user = null!;

    /// <summary>Takes the place of the name while the player writes.</summary>
    [Authored] internal InputField _name = null!;
    [Authored] internal Button _btnPen = null!;

    /// <summary>By which friends find the player.</summary>
    [Authored] internal Text _tag = null!;
    [Authored] internal Button _btnInvite = null!;

    [Authored] internal Toggle _avatars = null!;
    [Authored] internal Toggle _frames = null!;

    /// <summary>The pictures of the chosen page, in cells with a <see cref="ProfileAvatarItem"/>.</summary>
    [Authored] internal RecyclingGrid _choice = null!;

    [Authored] internal Button _btnClose = null!;
}
