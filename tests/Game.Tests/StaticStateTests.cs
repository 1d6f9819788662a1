/*
 * Fills tables, caches and switches that belong to the whole process, then calls Restore on the
 * snapshot that TestSetup takes when the module loads, and checks that they are empty, null or off
 * again, as they were before any test.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests;

public sealed class StaticStateTests : GameTest
{
    [Fact]
    public void TablesCachesAndSettingsReturnToTheirStart()
    {
        UserItem.Load("""{ "1": { "itemId": 1, "value": 3 } }""");
        UserProfile.CreateUserProfile(new JObject { ["playerName"] = "ほのか" }, true);
        UserSalesSlotCondition.Load("[1]");
        BattleMode.Instance.SetAutoMode(true);
        LoadingOverlay.RaiseForScene();

        TestSetup.Untouched.Restore();

        Assert.Empty(UserItem.GetAllValues());
        Assert.Null(UserProfile.Instance);
        Assert.Empty(UserSalesSlotCondition.Instance.UnlockedSalesSlotBuyIds);
        Assert.False(BattleMode.Instance.AutoMode);
        Assert.False(LoadingOverlay.IsRaised);
    }
}
