/*
 * Checks that the sound of a button does not hang on its Clicked listeners: they are all removed
 * after ZynAudio is added, and a tap must still start exactly one source.
 */
using Runtime;

namespace Tests;

public class ButtonSoundTests
{
    [Fact]
    public void A_button_goes_on_sounding_when_its_listeners_are_replaced()
    {
        using var sheet = new Sheet();
        var clip = AudioClip.Of("click", 48000, 1, new short[4800]);
        var item = sheet.Add("button", 0, 0, 100, 100);
        var button = item.Add<Button>();
        item.Add<ZynAudio>(audio => audio._clip = clip);
        button.Clicked.RemoveAll();

        sheet.Tap(item);

        Assert.Equal(clip, Assert.Single(sheet.App.Scenes.FindAll<AudioSource>(), source => source.IsPlaying).Clip);
    }
}
