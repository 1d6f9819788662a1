using Quillfen.Packing.Tables;

namespace Quillfen.DevTools;

/// <summary>
/// A new player's way through the story with the first troupe. What was earned until then decides how strong it is, and
/// a quest that is lost too often is practised for. Draws, equipment, friends' heroes and food would make it easier.
/// </summary>
public sealed class NewPlayerCareer
{
    public const double EnoughWins = 0.8;

    private const int Story = 106, Practice = 201, Fabric = 202, Battles = 30, MostRuns = 150;

    private readonly GameData _data;
    private readonly SampleBattles _sample;
    private readonly List<RaisedHero> _troupe = [.. QuestRehearsal.Newcomers.Select(pair => new RaisedHero(pair.Hero, pair.Sidekick))];
    private readonly Dictionary<int, double> _items = [];
    private readonly List<QuestMaster> _open;
    private readonly StaminaPlan _stamina = new();

    /// <param name="data">The packed game.</param>
    /// <param name="sample">Has loaded its master tables already.</param>
    public NewPlayerCareer(GameData data, SampleBattles sample)
    {
        (_data, _sample) = (data, sample);
        _open = [.. QuestMaster.GetAllValues().Where(quest => quest.ChapterId is Practice or Fabric)];
        Take(Rewards(data.Server["new-player"]["rewards"]));
        foreach (var message in data.Server["messages"].Children<JProperty>())
        {
            Take(Rewards(message.Value["rewards"]));
        }
    }

    /// <summary>The story's quests in their order, each with what the player had by then.</summary>
    public IEnumerable<Stage> Play()
    {
        foreach (var quest in QuestMaster.GetAllValues().Where(quest => quest.ChapterId < Story).OrderBy(quest => quest.QuestId))
        {
            var runs = 0;
            var wins = quest.HasBattle ? Rehearse(quest) : 1;
            for (; wins < EnoughWins && runs < MostRuns; runs++)
            {
                var before = Level;
                Run(ChoosePractice());
                wins = Level > before ? Rehearse(quest) : wins;
            }

            yield return new Stage(quest, Level, runs, wins, _stamina.Rank, _stamina.Points, _stamina.Shortages, _stamina.Days);
            Run(quest);
            Take(quest.OriginalRewards);
            _open.Add(quest);
        }
    }

    private int Level => (int)_troupe.Average(hero => hero.Level);

    private double Rehearse(QuestMaster quest) =>
        QuestRehearsal.Play(() => _sample.Create(quest.QuestId, _troupe.Select(hero => hero.ForBattle())), Battles).Wins;

    private void Run(QuestMaster quest)
    {
        _stamina.Spend(quest.OriginalNeedStamina);
        _stamina.Learn((int)_data.Server["quests"][$"{quest.QuestId}"]!["earnings"]!["playerExp"]!);
        Take(FightRewards(quest));
        quest.Drops.ForEach(drop => Keep(drop.ObjectId, drop.Value * drop.Prob / 100));
        Grow();
    }

    /// <summary>What the next rank lacks comes first, then experience.</summary>
    private QuestMaster ChoosePractice()
    {
        var lacking = _troupe.SelectMany(hero => hero.Needs).FirstOrDefault(need => Held(need.ItemId) < need.Value)?.ItemId;
        var within = _open.Where(quest => quest.HasBattle && quest.OriginalNeedStamina > 0 && quest.EnemyLevel <= Level + 2).ToList();
        return within.Where(quest => quest.Drops.Exists(drop => drop.ObjectId == lacking)).MaxBy(quest => PerStamina(quest, quest.Drops
                .Where(drop => drop.ObjectId == lacking).Sum(drop => drop.Value * drop.Prob)))
            ?? within.MaxBy(quest => PerStamina(quest, ExpOf(quest)))!;
    }

    private double ExpOf(QuestMaster quest) => FightRewards(quest).Sum(reward => reward.Type == ResourceObjectType.CardExp ? reward.Value
        : reward.ObjectId == ItemIds.CardExp ? (double)reward.Value / _troupe.Count : 0);

    private static double PerStamina(QuestMaster quest, double gain) => gain / quest.OriginalNeedStamina;

    private List<Reward> FightRewards(QuestMaster quest) =>
        [.. _data.Server["quests"][$"{quest.QuestId}"]!["events"]!.SelectMany(step => Rewards(step["rewards"]))];

    private static List<Reward> Rewards(JToken? json) => json is null ? [] : json.ToObject<List<Reward>>()!;

    private void Take(List<Reward> rewards)
    {
        foreach (var reward in rewards)
        {
            if (reward.Type == ResourceObjectType.CardExp)
            {
                _troupe.ForEach(hero => hero.Learn(reward.Value));
            }
            else if (reward.Type == ResourceObjectType.Item)
            {
                Keep(reward.ObjectId, reward.Value);
            }
        }
    }

    /// <summary>Shares the candy out and buys the ranks that are due.</summary>
    private void Grow()
    {
        foreach (var hero in _troupe.Where(hero => hero.Needs.Count > 0 && hero.Needs.All(need => Held(need.ItemId) >= need.Value)))
        {
            hero.Needs.ToList().ForEach(need => Keep(need.ItemId, -need.Value));
            hero.RankUp();
        }

        var candy = Held(ItemIds.CardExp);
        Keep(ItemIds.CardExp, -candy);
        _troupe.ForEach(hero => hero.Learn(candy / _troupe.Count));
    }

    private double Held(int itemId) => _items.GetValueOrDefault(itemId);

    private void Keep(int itemId, double count) => _items[itemId] = Held(itemId) + count;
}

/// <summary>What a player has who comes to a quest of the story.</summary>
/// <param name="Quest">The quest that is next.</param>
/// <param name="Level">The troupe's average.</param>
/// <param name="Runs">Other quests played since the one before, until this one could be won.</param>
/// <param name="Wins">The share of its battles that are won then.</param>
/// <param name="Rank">The player's.</param>
/// <param name="Stamina">What is left.</param>
/// <param name="Shortages">How often it has run short so far.</param>
/// <param name="Days">Since the first start, by the time that stamina needs.</param>
public sealed record Stage(QuestMaster Quest, int Level, int Runs, double Wins, int Rank, int Stamina, int Shortages, double Days);
