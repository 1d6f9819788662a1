/*
 * Checks that messages switch picture effects on and off, that unknown names are ignored, and that
 * effects end with their presenter.
 */
using Quillfen.Game.Quest;
using Quillfen.Game.UI.View;
using Xunit;

namespace Quillfen.Tests.UI;

public class VideoEffectTests : WidgetTest
{
    [Theory]
    [InlineData("OldTv", "NoiseAnalog VHSNoise")]
    [InlineData("VHSNoise", "")]
    [InlineData("All", "")]
    public void StoriesSwitchEffectsOnTheWholePicture(string removed, string left)
    {
        var presenter = new SceneObject("camera").Add<CameraVideoEffectPresenter>();
        Frame();
        foreach (var name in new[] { "OldTv", "NoiseAnalog", "VHSNoise", "Nonsense" })
        {
            Messenger.Publish(new VellumVideoEffectMessage(name, true));
        }

        // Removing "OldTv" leaves the other two, but removing "VHSNoise" clears them all, just as
        // "All" does.
        Messenger.Publish(new VellumVideoEffectMessage(removed, false));
        Assert.Equal(left, string.Join(" ", Host.PictureEffects.Active));
        presenter.Object.Destroy();
        Frame();
        Assert.Empty(Host.PictureEffects.Active);
    }
}
