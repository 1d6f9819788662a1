using Quillfen.Game.Home;
using Xunit;

namespace Quillfen.Tests;

public sealed class StoryChangeTests : PlayerTest
{
    private const int CurtainCall = 105007;

    [Fact]
    public void AStoryFlowsIntoTheHome()
    {
        Open("Main_QuestAdv", new JObject { ["questId"] = CurtainCall });
        Driver.Watch("the home", () =>
        {
            Tap("SkipButton");
            Driver.WaitUntil(() => Driver.FindAll<HomeWindow>().Any() && !Driver.FindAll<StillPicture>().Any(), "the home");
        });
    }
}
