/*
 * Loses a battle with four heroes and a borrowed one in reserve, continues it, and checks that the
 * reserve's second entry gives it a new presenter and leaves no skeleton over from the first.
 */
using Quillfen.Engine.Skeletons;
using Quillfen.Game.Battle;
using Quillfen.Game.Support;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The fifth member, who is a friend's hero.</summary>
public sealed class ReserveTests : BattleEndTest
{
    private const int Storm = 303001;
    private const string Beginners = """{ "teams": { "1": [{ "hero": 112 }, { "hero": 123 }, { "hero": 122 }, { "hero": 107 }] } }""";

    [Fact]
    public void AReserveThatEntersAgainAfterAContinueStandsOnTheFieldOnce()
    {
        Start(changes: Beginners);
        // A fixed seed makes the rolls drawn from this source the same on each run.
        BattleChance.Source = new Random(1);
        Open("Main_QuestTeamselect", new JObject { ["questId"] = Storm });
        Driver.Tap(Driver.RowOf<BattleSupportBanner>("みかん箱"));
        Driver.Settle();
        ForNextBattle(() => Driver.Tap("BattleButton"));
        // Peek leaves the reserve in its list, so the battle can still send it in.
        var reserve = Battle.SubTeamList.Peek();
        Driver.Tap("AutoButton");
        PlayTo<BattleLoseWindow>();
        var first = PresenterOf(reserve);

        Tap("ContinueButton");
        PlayUntil(() => reserve.IsSub, "the continue");
        Driver.Frames(2);
        Assert.False(first.Body.IsActive || reserve.GetSkeletonAnimationWrapper()!.Skeleton.IsActive);
        PlayUntil(() => PresenterOf(reserve) != first && PresenterOf(reserve).Body.IsActive, "the second entry");

        var model = reserve.GetSkeletonAnimationWrapper()!.Skeleton;
        Assert.Equal((true, BattlePositionConstants.Instance.GetTransform(reserve.PositionId)), (model.IsActive, model.Place.Position));
        // Hidden skeletons count too, so one merely switched off after the first entry would fail
        // here.
        Assert.Equal(Battle.BattleCharacterDict.Count, InScene<BattleField>().SpineArea.FindAll<Skeleton>(includeHidden: true).Count);
        Assert.False(first.IsAlive);
    }
}
