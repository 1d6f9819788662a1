using Quillfen.Game.Battle;
using Quillfen.Game.Event.Roguelike;
using Quillfen.LocalServer.Content;
using Quillfen.LocalServer.Players;
using Quillfen.LocalServer.Rules;
using Quillfen.LocalServer.Storage;

namespace Quillfen.Bench;

/// <summary>
/// Plays the roguelike by the server's rules, with heroes who act automatically. The seed decides maps, offers and battles.
/// </summary>
internal sealed class RunRehearsal(GameContent content, string players)
{
    /// <summary>A whole run, on a way and with support skills picked by chance.</summary>
    /// <param name="avoided">A kind of battle that is entered only where there is no other.</param>
    /// <returns>How many battles were won, and the experience that each hero got.</returns>
    public (int Wins, int Exp) Play(string player, string changes, int seed, BattleType avoided = BattleType.None)
    {
        Luck.Source = new Random(seed);
        using var store = PlayerStore.OpenInMemory();
        var game = Make(store, player, changes);
        var (rules, run) = (new RoguelikeRules(game), game.Player.Roguelike.Value);
        rules.Enter();
        for (var (wins, exp) = (0, 0); ; wins++)
        {
            var ways = run.Map.FindAll(node => node.BeforeNodeIds().Contains(run.SaveData.ClearNodeIds[^1]));
            var node = Pick(ways.FindAll(way => content.Roguelike.Find(way.EventId)!.Type != avoided)) ?? Pick(ways);
            if (node is null || !IsWon(rules.Fight(node.NodeId, node.EventId), seed))
            {
                return (wins, exp);
            }

            var rewards = run.Battle!.Rewards!;
            exp += rewards.TotalOf(ResourceObjectType.CardExp);
            rules.Win(node.NodeId, Pick(rewards.FindAll(reward => reward.Type == ResourceObjectType.RoguelikeSkill))?.ObjectId ?? 0);
        }
    }

    /// <summary>The share of the last battle's repetitions that are won with these support skills.</summary>
    public double PlayBoss(string player, string changes, IEnumerable<int> skills, int times)
    {
        using var store = PlayerStore.OpenInMemory();
        var game = Make(store, player, changes);
        var (rules, run) = (new RoguelikeRules(game), game.Player.Roguelike.Value);
        rules.Enter();
        var (boss, before) = (run.Map[^1], run.Map[^1].BeforeNodeIds()[0]);
        (run.SaveData.ClearNodeIds, run.SaveData.ObserverSkillIds) = ([RoguelikeMap.Start, before], [.. skills]);
        var battle = rules.Fight(boss.NodeId, boss.EventId);
        return Enumerable.Range(1, times).Average(seed => IsWon(battle, seed) ? 1 : 0);
    }

    private static bool IsWon(BattleQuestEvent fight, int seed)
    {
        var battle = DataJson.Convert<BattleQuestEvent>(DataJson.ToToken(fight))!;
        battle.EndCondition = [];
        return new BattleDriver(battle, seed).Run().TeamList.Any(hero => hero.IsAlive);
    }

    private static T? Pick<T>(List<T> choices) => choices.Count == 0 ? default : choices[Luck.Source.Next(choices.Count)];

    private PlayerGame Make(PlayerStore store, string player, string changes)
    {
        var game = new PlayerGame(new PlayerData(store, store.AddPlayer(PlayerStore.NewKey())), content, DateTimeOffset.UtcNow);
        new PlayerMaker(game, PlayerRecipe.Read(players, player, changes)).Make();
        return game;
    }
}
