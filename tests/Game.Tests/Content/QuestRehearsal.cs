using Quillfen.Game.Battle;
using Quillfen.Packing.Tables;
using Quillfen.Tests.Battle;

namespace Quillfen.Tests;

/// <summary>
/// Plays quests of the sample game by themselves, to see how hard they are. Everybody has the rank that the level asks
/// for and knows their sidekick as well as they know their trade.
/// </summary>
public sealed class QuestRehearsal(GameData data)
{
    // Characters of hero and sidekick.
    public static readonly (int Hero, int Sidekick)[] Newcomers = [(101, 201), (111, 208), (121, 202), (115, 999)];
    public static readonly (int Hero, int Sidekick)[] Stars = [(102, 203), (113, 207), (116, 211), (108, 215)];

    private const int RelationSteps = 6;

    /// <summary>How many of the battles are won, from 0 to 1, and how many turns one takes.</summary>
    public (double Wins, double Turns) Play(int questId, (int Hero, int Sidekick)[] troupe, int level, int times)
    {
        var fight = data.Server["quests"][questId.ToString()]!["events"]!
            .Single(step => (int)step["eventType"]! == (int)EventType.Battle);
        var (wins, turns) = (0, 0);
        for (var seed = 1; seed <= times; seed++)
        {
            var battle = (BattleQuestEvent)QuestEvent.CreateEvent((JObject)fight)!;
            battle.EndCondition = []; // To the last one standing, also where the quest counts points.
            battle.Team = new UserBattleTeam
            {
                Member = [.. troupe.Select(pair =>
                Create(pair.Hero, pair.Sidekick, level))]
            };
            var end = new BattleDriver(battle, seed).Run();
            if (end.TeamList.Any(hero => hero.IsAlive))
            {
                wins++;
            }

            turns += end.NowTurn.CurrentValue;
        }

        return ((double)wins / times, (double)turns / times);
    }

    private static UserBattleHero Create(int stock, int sidekickStock, int level)
    {
        var card = CardMaster.GetAllValues().Where(card => card.StockId == stock && card.Rarity * 10 >= level)
            .MinBy(card => card.Rarity)!;
        var hero = SampleBattles.CreateHero(card, level);
        var zone = Math.Clamp(level / 10, 1, RelationSteps);
        var sidekick = SidekickMaster.GetAllValues()
            .Single(one => one.StockId == sidekickStock && one.LevelZone == zone);
        hero.EquipmentSkillIds = [sidekick.EquipmentSkills[zone - 1]!.SkillId];
        hero.Sidekick = new UserBattleSidekick
        {
            CardId = sidekick.CardId,
            CharacterId = sidekick.CharacterId,
            StockId = sidekickStock,
            Name = sidekick.Name,
            ResourceName = sidekick.ResourceName,
            Element = sidekick.Element,
            Level = level,
            Parameter = sidekick.GetParameterByLevel(level)!,
            SkillIds = sidekick.SkillIds,
        };
        hero.NowHp = hero.HP;
        return hero;
    }
}
