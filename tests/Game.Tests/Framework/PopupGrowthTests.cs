/*
 * Checks that a popup stays at scale zero and silent until its pictures are ready, or for one
 * second at most.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public sealed class PopupGrowthTests : GameTest
{
    [Theory]
    [InlineData(0.4, 0.4)]
    [InlineData(5, 1)]
    public void APopupGrowsAndIsHeardWhenItsPicturesAreThereOrAfterASecond(double load, double growth)
    {
        var sounds = 0;
        using var listening = Messenger.Subscribe<SoundManagementRequest>(_ => sounds++);
        var popup = new SceneObject("Popup").Add<CommonPopupMessageWindow>();
        popup.PopupRect = new SceneObject("Panel", popup.Object).Place;
        var picture = popup.PopupRect.Object.Add<LatePicture>();
        popup.OpenWindowAction().Forget();

        // Looks 0.1 before the expected start. With a load of 5 that is 0.9; the picture is still
        // missing at 1, yet by 1.3 the popup must be full size and heard once.
        Pass(Math.Min(load, growth) - 0.1);
        Assert.Equal((Vector2.Zero, 0), (popup.PopupRect.Scale, sounds));

        Pass(0.1);
        picture.IsThere = load <= growth;
        Pass(0.3);
        Assert.Equal((Vector2.One, 1), (popup.PopupRect.Scale, sounds));
    }

    private sealed class LatePicture : Component
    {
        public bool IsThere { get; set; }

        protected override bool IsPreparing => !IsThere;
    }
}
