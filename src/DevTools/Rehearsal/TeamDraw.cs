/*
 * Turns place settings into battle heroes, each part either taken from the setting or drawn. Draw
 * fills the places in order and hands the team so far to the hero and sidekick draws, so a choice
 * is checked only against the places before it. Each place uses up random numbers for its hero,
 * then its sidekick, then its equipment; another order would give other teams for the same seed.
 */
namespace Quillfen.DevTools;

/// <summary>Fills the places of a team. It draws no hero and no sidekick who is in the team already.</summary>
public sealed class TeamDraw(Random random)
{
    public List<UserBattleHero> Draw(IEnumerable<DebugBattleCharacterSetting> places)
    {
        var team = new List<UserBattleHero>();
        foreach (var place in places)
        {
            team.Add(SampleCast.CreateHero(
                DrawHero(place, team), place.HeroLv, DrawSidekick(place, team), DrawEquipment(place)));
        }

        return team;
    }

    private CardMaster DrawHero(DebugBattleCharacterSetting place, List<UserBattleHero> team) => place.RandomHero
        ? Pick(SampleCast.GetHeroes(place.HeroLv), card => team.All(hero => hero.StockId != card.StockId))
        : SampleCast.GetHero(place.UserBattleHero!.StockId, place.HeroLv);

    private UserBattleSidekick? DrawSidekick(DebugBattleCharacterSetting place, List<UserBattleHero> team)
    {
        if (!place.RandomSidekick)
        {
            return place.UserBattleHero?.Sidekick;
        }

        var cards = SampleCast.GetSidekicks(place.SidekickLv);
        // A hero without a sidekick compares as null here and so blocks no card.
        return SampleCast.CreateSidekick(
            Pick(cards, card => team.All(hero => hero.Sidekick?.StockId != card.StockId)), place.SidekickLv);
    }

    private List<int> DrawEquipment(DebugBattleCharacterSetting place)
    {
        var offered = Array.ConvertAll(SampleCast.GetSidekicks(place.SidekickLv), SampleCast.GetEquipmentSkillId);
        var worn = new List<int>();
        // A fixed slot without a skill of its own adds nothing, so a skill from the second slot
        // can become the first in the list.
        foreach (var (slot, isRandom) in new[] { place.RandomEquip1, place.RandomEquip2 }.Index())
        {
            if (isRandom)
            {
                worn.Add(Pick(offered, skillId => !worn.Contains(skillId)));
            }
            else if (place.UserBattleHero?.EquipmentSkillIds is { } own && slot < own.Count)
            {
                worn.Add(own[slot]);
            }
        }

        return worn;
    }

    private T Pick<T>(T[] all, Predicate<T> isFree)
    {
        // At least one candidate must be free, or the index below throws.
        var free = Array.FindAll(all, isFree);
        return free[random.Next(free.Length)];
    }
}
