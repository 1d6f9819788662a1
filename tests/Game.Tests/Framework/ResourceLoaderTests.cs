/*
 * Checks how ResourceLoader shares, counts and releases assets by owner, where an owner is a scene
 * name. Releases are counted through the log lines that end in " is Release!", and SetAside gives
 * access to what an owner holds.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class ResourceLoaderTests : GameTest
{
    public ResourceLoaderTests() => Mount(("picture", "P"), ("icon", "I"));

    private IEnumerable<string> Released => Logged.Where(line => line.EndsWith(" is Release!"));

    [Fact]
    public void AnAssetThatAnOwnerHoldsIsNotLoadedAgain()
    {
        Run(() => ResourceLoader.Load<string>("picture", "Add_Home"));
        // The task must be complete on return, without a frame passing. The count below stays at
        // 1, so a repeated load by the same owner adds no reference.
        Assert.True(ResourceLoader.Load<string>("picture", "Add_Home").IsCompletedSuccessfully);

        Assert.Equal(1, ResourceLoader.SetAside("Add_Home")!.GetRefCount<string>("picture"));
    }

    [Fact]
    public void WhatIsNeverUnloadedServesEveryOwnerUntilAllIsReleased()
    {
        Run(() => ResourceLoader.Load<string>("icon", "Add_Home", neverUnload: true));
        Run(() => ResourceLoader.Load<string>("icon", "Add_Shop"));
        ResourceLoader.Unload("Add_Home");
        ResourceLoader.Unload("Add_Shop");
        Assert.Empty(Released);

        ResourceLoader.UnloadAll();
        Assert.Single(Released);
    }

    [Fact]
    public void ALoadThatEndsAfterItsOwnerHasGoneIsGivenBack()
    {
        Run(() => ResourceLoader.Load<string>("picture", "Add_Home"));
        // Deliberately not awaited, so the owner is unloaded while the load is pending. Its end
        // must not bring the owner back.
        var late = ResourceLoader.Load<string>("icon", "Add_Home");
        ResourceLoader.Unload("Add_Home");
        Run(() => late);

        Assert.Null(ResourceLoader.SetAside("Add_Home"));
    }

    [Fact]
    public void AFailedLoadIsLoggedAndTriedAgainNextTime()
    {
        Assert.ThrowsAny<Exception>(() => Run(() => ResourceLoader.Load<string>("late", "Add_Home")));
        ExpectError("Resource load failed. resource = late, stack trace = ");

        // The asset exists only now, so the second load succeeds only if the failure was not
        // remembered.
        Mount(("late", "L"));
        Assert.Equal("L", Run(() => ResourceLoader.Load<string>("late", "Add_Home")));
    }
}
