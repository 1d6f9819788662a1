using Quillfen.Game.Tutorial;

namespace Quillfen.LocalServer.Players;

/// <summary>
/// Leads a new player through the story: the first team wins every quest, repeats the last one until it is a match for the next, and
/// grows by what it earns.
/// </summary>
internal sealed class StoryMaker(PlayerGame game)
{
    /// <summary>Of the enemies' level. With this a troupe wins most battles of the later acts, as <c>./bench career</c> shows.</summary>
    private const double EnoughLevel = 0.75;
    private const int MostRepetitions = 100;

    private List<UserHeroCard> Troupe => game.Player.Teams.Find(1)!.Positions.Where(place => place.HeroCardId != 0)
        .Select(place => game.Inventory.RequireHero(place.HeroCardId)).ToList();

    /// <summary>The first quest teaches to fight. The second is reached from the home, which explains itself first.</summary>
    public static TutorialType[] ShownBy(int quests) =>
        quests switch { 0 => [], 1 => [TutorialType.Battle], _ => [TutorialType.Battle, TutorialType.Home] };

    public void Play(int quests)
    {
        var last = 0;
        foreach (var quest in QuestMaster.GetAllValues().Where(quest => quest.Chapter?.GroupType == QuestGroupType.Main)
            .OrderBy(quest => quest.QuestId).Take(quests).ToList())
        {
            for (var times = 0; times < MostRepetitions && Troupe.Average(hero => hero.Level) < quest.EnemyLevel * EnoughLevel; times++)
            {
                Win(last);
            }

            Win(quest.QuestId);
            last = quest.HasBattle ? quest.QuestId : last;
        }
    }

    private void Win(int questId)
    {
        new QuestFlow(game).Win(questId);
        var (troupe, candy) = (Troupe, game.Inventory.Count(ItemIds.CardExp));
        game.Inventory.Spend(ItemIds.CardExp, candy);
        foreach (var hero in troupe)
        {
            game.Growth.AddCardExp(hero, candy / troupe.Count);
            if (hero.IsMaxLv())
            {
                RankUp(hero);
            }
        }
    }

    /// <summary>Other quests bring the materials that the story lacks.</summary>
    private void RankUp(UserHeroCard hero)
    {
        foreach (var need in hero.Master!.RankUpItems)
        {
            game.Inventory.Spend(need.ItemId, Math.Min(need.Value, game.Inventory.Count(need.ItemId)));
        }

        if (hero.Master.GetNextRankCard() is { } next)
        {
            new CardReferences(game).Replace(hero, next);
        }
    }
}
