/*
 * Checks which caller may take the loading overlay down, following its state through the load
 * messages.
 */
using Xunit;

namespace Quillfen.Tests;

public sealed class LoadingOverlayTests : GameTest
{
    private bool _isShown;

    public LoadingOverlayTests() =>
        Messenger.Subscribe<LoadMessage>(message => _isShown = !message.LoadIsComplete, new SceneObject("screen"));

    [Fact]
    public void AScopeLeavesTheOverlayUpForTheSceneThatItLeadsTo()
    {
        using (LoadingOverlay.Raise())
        {
            // This hands the overlay to the coming scene, so the end of the scope no longer lowers
            // it.
            LoadingOverlay.RaiseForScene();
        }

        Assert.True(_isShown);
        LoadingOverlay.Lower();
        Assert.False(_isShown);
    }

    [Fact]
    public void AScopeThatEndsLateDoesNotLowerAnothersOverlay()
    {
        var late = LoadingOverlay.Raise();
        // The first scope's hold ends here, so its later Dispose must not affect the second one.
        LoadingOverlay.Lower();
        using (LoadingOverlay.Raise())
        {
            late.Dispose();
            Assert.True(_isShown);
        }

        Assert.False(_isShown);
    }
}
