namespace Quillfen.LocalServer.Rules;

/// <summary>Grants battle rewards: experience to the heroes who fought, the rest to the player.</summary>
public static class BattleRewards
{
    public static void Share(PlayerGame game, IEnumerable<Reward> rewards, IEnumerable<ChosenHero> team)
    {
        var own = team.Where(hero => hero.SupportCard is null).ToList();
        foreach (var reward in rewards)
        {
            switch (reward.Type)
            {
                case ResourceObjectType.CardExp:
                    foreach (var hero in own)
                    {
                        game.Growth.AddCardExp(game.Inventory.RequireHero(hero.HeroCardId), reward.GetBonusIncludeValue());
                    }
                    break;
                case ResourceObjectType.RelationExp:
                    foreach (var hero in own.Where(hero => hero.SidekickCardId != 0))
                    {
                        game.Growth.AddRelationExp(
                            game.Inventory.RequireHero(hero.HeroCardId), game.Inventory.RequireSidekick(hero.SidekickCardId),
                            reward.GetBonusIncludeValue());
                    }
                    break;
                default:
                    game.Inventory.Add(reward);
                    break;
            }
        }
    }
}
