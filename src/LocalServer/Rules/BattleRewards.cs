/*
 * Sends each reward where its type belongs, experience to the team's own heroes, one whose object
 * is not found to the message box and the rest to the inventory, and returns only what the
 * inventory reports.
 */
namespace Quillfen.LocalServer.Rules;

/// <summary>Grants a quest's rewards: experience to the heroes who fought, the rest to the player.</summary>
public static class BattleRewards
{
    /// <returns>What the player got.</returns>
    public static List<Reward> Share(PlayerGame game, IEnumerable<Reward> rewards, IEnumerable<ChosenHero> team)
    {
        // A support card marks a borrowed hero, who earns nothing here.
        var own = game.Inventory.FindPresent(team.Where(hero => hero.SupportCard is null));
        var got = new List<Reward>();
        foreach (var reward in rewards)
        {
            switch (reward.Type)
            {
                case ResourceObjectType.CardExp:
                    foreach (var hero in own)
                    {
                        // Each hero gets the full amount, not a share: 100 for three heroes adds
                        // 100 to each.
                        game.Growth.AddCardExp(game.Inventory.RequireHero(hero.HeroCardId), reward.GetBonusIncludeValue());
                    }
                    break;
                case ResourceObjectType.RelationExp:
                    // Id 0 means that the hero fought without a sidekick, so there is no pair to
                    // grow.
                    foreach (var hero in own.Where(hero => hero.SidekickCardId != 0))
                    {
                        game.Growth.AddRelationExp(
                            game.Inventory.RequireHero(hero.HeroCardId), game.Inventory.RequireSidekick(hero.SidekickCardId),
                            reward.GetBonusIncludeValue());
                    }
                    break;
                case var type when !type.HasObject(reward.ObjectId):
                    game.MessageBox.Keep(reward);
                    break;
                default:
                    got.AddRange(game.Inventory.Add(reward));
                    break;
            }
        }

        return got;
    }
}
