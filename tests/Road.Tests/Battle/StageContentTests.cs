/*
 * Plays real battles and checks what stands on the stage: the crowd, the picture's edges, a
 * giant's place and bar, a model's custom parts, and the step from a lost battle to the next. The
 * tests start a battle by quest number, run it until it waits for input and then read the live
 * scene objects. Waiting comes first, because models and presenters are looked up in the running
 * scene. Time passes only through the driver, so positions are measured after a set number of
 * seconds or frames.
 */
using System.Numerics;
using Quillfen.Engine.Skeletons;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The crowd, the giants, the parts of models and the battle that may be lost.</summary>
public sealed class StageContentTests : BattleEndTest
{
    private const int Street = 101003, LastNight = 105006, StockBattle = 204005;
    private const int Honori = 101, Hat = 605, Embers = 606;

    [Fact]
    public void TheCrowdHopsWhenTheViewRisesAndNotWhenItIsSpent()
    {
        StartBattle(Street);
        PlayUntilInput();
        Driver.Seconds(1);
        var crowd = InScene<BattleCrowd>();

        // A rise of 50 sets the crowd hopping. After 0.13 seconds it must be 6 to 10 pixels up, so
        // a changed length or height of the hop shows here.
        Battle.ViewHolder.SetView(Battle.GetNowView() + 50);
        Driver.Seconds(0.13);
        Assert.True(crowd.Stands.IsActive);
        Assert.Equal(4.01f, crowd.Stands.Place.WorldPosition.Y, 0.01f);
        Assert.InRange(crowd.Crowd!.Position.Y * Screen.PixelsPerUnit, 6, 10);
        Driver.Seconds(1);
        Battle.ViewHolder.SetView(10);
        Driver.Frames(2);

        // Setting the view to 10 must hide the stands within two frames and leave the crowd at
        // zero, not halfway through a hop.
        Assert.Equal((false, Vector2.Zero), (crowd.Stands.IsActive, crowd.Crowd.Position));
    }

    [Fact]
    public void HardHitsUncoverNothingBesideThePlace()
    {
        StartBattle(Street);
        PlayUntilInput();
        for (var frame = 0; frame < 60; frame++)
        {
            // Shakes at frames 0, 12, 24, 36 and 48. A black pixel at the left or right edge in
            // any frame means that the shaken camera looked past the place.
            if (frame % 12 == 0)
            {
                InScene<CutinCamera>().Shake();
            }

            Driver.Frames();
            using var picture = Driver.Picture();
            Assert.NotEqual(SKColors.Black, picture.GetPixel(0, 400));
            Assert.NotEqual(SKColors.Black, picture.GetPixel(picture.Width - 1, 400));
        }
    }

    [Fact]
    public void AGiantHasItsOwnPlaceTouchAreaAndBar()
    {
        StartBattle(LastNight);
        PlayUntilInput();
        var giant = Battle.EnemyList[1];
        var holder = giant.GetSkeletonAnimationWrapper()!.Skeleton.Object.Parent!;
        var presenter = InScene<BattleField>().PresenterOf(giant)!;

        Assert.Equal((BattleField.BigModelTag, new Vector2(-0.95f, 0.5f)), (holder.Tag, holder.Place.Position));
        Assert.Equal(new Vector2(300, 270), presenter.Object.Find<Button>()!.Place.Extent);
        Assert.NotNull(presenter.Object.Find<Stars>());
    }

    [Fact]
    public void TheNameOfAPassiveSkillRisesToABosssBarAndNotAcrossIt()
    {
        StartBattle(LastNight);
        PlayUntilInput();
        var (popups, hero) = (InScene<BattlePopupManager>(), Battle.TeamList[0].Data);
        popups.SetPopup(hero, "くせ");
        popups.ForceEmitPopup(hero.BattleId);
        PlayUntil(() => Driver.Sees("くせ", popups.Object), "the name");
        Driver.Seconds(0.95);

        // The text's upper edge must lie between the top of the screen, 0, and the bar's corner,
        // measured 0.95 seconds after the name appears, when it has risen.
        var top = GameDriver.ScreenPoint(Driver.WaitFor("くせ", popups.Object), Vector2.One).Y;
        Assert.InRange(top, 0, GameDriver.ScreenPoint(PresenterOf(Battle.EnemyList[1]).HPBar!.Object, Vector2.Zero).Y);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAddedPartAndAnEffectShowOnlyWhileSelected(bool isSelected)
    {
        EnsureStarted();
        var card = UserHeroCard.GetAllValues().Single(hero => hero.StockId == Honori);
        // The choice is saved before the battle starts, and the model is then read from the
        // running battle.
        Run(() => CardAPIConnector.SaveSpineCustom(card.CardId, isSelected ? [Hat, Embers] : []));

        StartBattle(Street);
        PlayUntilInput();

        var model = Battle.TeamList.Single(hero => hero.StockId == Honori).GetSkeletonAnimationWrapper()!;
        Assert.Equal(isSelected ? SlotState.CustomAdd : SlotState.CustomRemove, model.Skeleton.SlotOf("extraHat"));
        Assert.Equal(isSelected, model.Skeleton.Object.Find<ParticleEmitter>() is not null);
    }

    [Fact]
    public void ALostStockBattleLeadsOnToTheNextFight()
    {
        Start(changes: Beginner);
        StartBattle(StockBattle, auto: true);
        // Battle stands for the next fight once this one is over, so the lost one is kept here to
        // look at its team.
        var lost = Battle;
        Driver.Patience = 120;

        ForNextBattle(PlayToEnd);

        Assert.DoesNotContain(lost.TeamList, hero => hero.IsAlive);
        Assert.Equal(2, Battle.StartEnemyCount);
        Assert.All(Battle.TeamList, hero => Assert.True(hero.IsAlive));
    }
}
