namespace Content.Painting;

/// <summary>
/// The pictures that are loaded in every level and in the lobby, whatever else goes on, and those of the windows that come with
/// every level: the settings, the win and the loss. Together they take less than half of the memory that the pages of their families
/// would. One that is missing here costs only memory; <c>Bench memory</c> tells which.
/// </summary>
internal static class Everyday
{
    const string Names = """
        avatar-bear avatar-cat avatar-dog avatar-fox avatar-frame avatar-frog avatar-panda avatar-penguin avatar-rabbit
        awning badge banner broom burst check clock coin coin-bag coin-heap coin-pile crown dot-on extra-box extra-hole
        bar-fill-blue bar-fill-green bar-fill-orange bar-fill-pink bar-fill-purple bar-fill-yellow bar-track resource-bar
        button-blue button-green button-grey button-purple button-red button-yellow
        button-round-blue button-round-green button-round-purple button-round-red
        button-small-blue button-small-green button-small-orange button-small-pink button-small-purple button-small-red button-small-yellow
        card card-blue card-green card-pink card-purple card-yellow panel panel-dark panel-inner panel-purple input-field tooltip tooltip-tail
        chest-blue-open chest-gold chest-gold-front chest-gold-open confetti confetti-curl confetti-round dial dial-pointer
        gift glow hammer hand heart-broken hint-bulb lock lock-open map no-ads pass piggy-bank rays ring shadow-round sparkle white-round
        offer-blue offer-gold offer-green offer-pink offer-purple
        particle-heart particle-petal particle-snow particle-star
        ribbon ribbon-blue ribbon-gold ribbon-green ribbon-purple screw screw-1 screw-gold shop shuffle star star-empty trophy
        sign-close sign-copy sign-home sign-minus sign-next sign-plus sign-refresh sign-settings sign-video
        sign-music-off sign-music-on sign-sound-off sign-sound-on sign-vibration-off sign-vibration-on
        slider-fill slider-track toggle-knob toggle-off toggle-on
        theme-clover theme-easter theme-flowers theme-valentine timed-box timed-hole xray-glasses
        """;

    static readonly HashSet<string> s_names = [.. Names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];

    public static bool Has(Artwork picture) => s_names.Contains(picture.Name);
}
