/*
 * Follows skins out of the windows where they are chosen: one test saves a hero's and a sidekick's
 * skin and reads the file names used in battle, the other checks that the images of offered skins
 * exist.
 */
using Quillfen.Game.Character.Detail.HeroSkin;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What is chosen in the skin windows, as the rest of the game shows it.</summary>
public sealed class ChosenLookTests : BattleScreenTest
{
    private const int Honori = 1016;

    [Fact]
    public void SavedSkinsComeIntoBattle()
    {
        Open("HeroSkinChangeWindow");
        // The second tap on the same button moves on to the group's next skin, hence _skin3 for
        // the hero below and _skin2 for the sidekick, tapped once.
        TapInTurn("衣装2", "衣装2", "CloseButton");
        Open("SidekickSkinChangeWindow");
        TapInTurn("衣装2", "CloseButton");

        StartBattle(101003);
        PlayUntilInput();

        var hero = Battle.TeamList.Single(hero => hero.StockId == UserHeroCard.Find(Honori)!.StockId);
        Assert.EndsWith("_skin3", hero.GetFigureFilename());
        Assert.EndsWith("_skin2", hero.BattleHero.Sidekick!.GetIconFilename());
    }

    [Fact]
    public void EverySkinThatAHeroIsOfferedHasAFigureAndAnIcon()
    {
        Start();
        var addresses =
            from row in CardMaster.GetAllDatas().Values.Where(row => row.Rarity == UserHeroCard.MaxRarity)
            from figure in new[] { VisualType.Stand, VisualType.Still }
            let hero = new UserHeroCard { CardId = row.CardId, VisualType = figure }
            from skinId in new HeroSkinSelectModel(hero).GetSkinGroups().SelectMany(ids => ids)
            from address in new[] { hero.GetFigureFilename(figure, skinId), hero.GetIconFilename(figure, skinId) }
            select address;
        // An empty list would pass the next check without testing a single address.
        Assert.NotEmpty(addresses);
        Assert.DoesNotContain(addresses, address => !AddressableUtility.Exists(address));
    }
}
