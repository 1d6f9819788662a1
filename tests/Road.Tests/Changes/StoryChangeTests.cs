/*
 * Checks two changes around a story: skipping one must blend into the home, and a story opened
 * from the home must fade in its title card.
 */
using Quillfen.Game.Adv;
using Quillfen.Game.Home;
using Xunit;

namespace Quillfen.Tests;

public sealed class StoryChangeTests : PlayerTest
{
    private const int FirstStory = 101001, CurtainCall = 105007;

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

    [Fact]
    public void AnActsCardAppearsSlowlyAlsoWhenAnotherScreenWasThereBefore()
    {
        StartHome();
        // Not awaited, so that the driver can stop at the first frame with the card, while its
        // opacity is still between 0.01 and 0.5.
        Stage.Open("Main_QuestAdv", new JObject { ["questId"] = FirstStory }).Forget();
        Driver.WaitUntil(() => IsShown<AdvTitleImageView>() && Shown<AdvTitleImageView>().TitleImageObject.IsActive
            && !IsShown<StillPicture>(), "the card");
        Assert.InRange(Shown<AdvTitleImageView>().CanvasGroup.Opacity, 0.01f, 0.5f);
    }
}
