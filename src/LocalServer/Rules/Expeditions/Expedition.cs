/*
 * Runs the expedition that is kept in the player's data, as a small state machine over
 * Journey.Progress. Enter resumes the stored run or draws a new map, then Fight and Win alternate:
 * Fight steps to a neighbouring place and stores the battle it built, and Win pays out that stored
 * battle and goes back to choosing a place. End turns the progress into score and closes the run,
 * after which Enter sets out anew. The methods change the shared Run in place and then call Save,
 * so a request that comes twice meets the state left by the first.
 */
using Quillfen.Game.Event.Roguelike;

namespace Quillfen.LocalServer.Rules;

/// <summary>The player's tour over a map that is drawn anew each time, one battle at every stop.</summary>
public sealed class Expedition(PlayerGame game)
{
    /// <summary>
    /// An upper bound: DrawSkills gives fewer when the run has nearly exhausted the skills.
    /// </summary>
    private const int SkillsOffered = 3;

    private static readonly RogueResultCalculator Calculator = new();

    private ExpeditionRecipe Recipe => game.Content.Expedition;
    private ExpeditionRun Run => game.Player.Expedition.Value;
    private Journey Journey => Run.Journey;

    /// <summary>Goes on where the player stopped, or sets out.</summary>
    public JObject Enter()
    {
        // A stored map may name an event that the recipe no longer has. Such a run is replaced as
        // a whole, since the lookup of each node's record below relies on finding one. Its
        // progress isn't scored, because only End does that.
        if (!Run.IsUnderWay || Run.Map.Exists(node => Recipe.Find(node.EventId) is null))
        {
            SetOut();
        }

        // The events stand in the order of the nodes, one record for each, even if two nodes share
        // an event.
        return new JObject
        {
            ["mapDatas"] = new JArray(new JObject
            {
                ["floorId"] = Journey.NowFloorId,
                ["nodes"] = DataJson.ToToken(Run.Map),
                ["events"] = new JArray(Run.Map.Select(node => Recipe.Find(node.EventId)!.Record.DeepClone())),
                ["gen"] = Recipe.Stops.Count,
            }),
            ["saveData"] = DataJson.ToToken(Journey),
            ["backGroundAddress"] = Recipe.Background,
        };
    }

    public JObject Describe()
    {
        var history = new JObject
        {
            ["totalScore"] = Run.TotalScore,
            ["highScore"] = Run.HighScore,
            ["maxScore"] = Calculator.GetTotalScore(Recipe.Stops.Count + 1),
            ["endAt"] = "",
        };
        // After End the journey is still stored, so the flag decides whether there is progress to
        // show, not the presence of a journey.
        if (Run.IsUnderWay)
        {
            history["playData"] = new JObject { ["nowGen"] = Journey.NowGen };
        }

        return history;
    }

    public void ChangeTeam(Team team)
    {
        if (!Run.IsUnderWay)
        {
            throw Refusal.NotNow();
        }

        // The team is only stored here. Fight checks it when the next battle begins.
        Journey.Team = team;
        Save();
    }

    /// <summary>The battle at a place that the way has reached. A battle that has begun is given again.</summary>
    public JObject Fight(int nodeId, int eventId)
    {
        // A repeated request gets the stored battle, so the offered skills aren't drawn again and
        // the heroes aren't counted twice.
        if (Journey.Progress == JourneyProgress.Battle && Journey.NowNodeId == nodeId)
        {
            return Run.Battle!;
        }

        if (!Run.IsUnderWay || Journey.Progress == JourneyProgress.Battle)
        {
            throw Refusal.NotNow();
        }

        // The last cleared node is where the player stands. With [1, 3] the next fight must be
        // among the NextNodeIds of node 3. SetOut puts the start into the list, so there is a last
        // entry even before the first win.
        var here = Run.Map.Find(node => node.NodeId == Journey.ClearNodeIds[^1])!;
        // The neighbour test comes first: an id that passes it is on the map, so the lookup after
        // it finds a node.
        if (!here.NextNodeIds.Contains(nodeId) || Run.Map.Find(node => node.NodeId == nodeId)!.EventId != eventId)
        {
            throw Refusal.BadInput();
        }

        var team = FindTeam();
        new TeamJudge(game).Check(team);
        foreach (var hero in team)
        {
            // Counted by StockId, not by card, so a character keeps one count when its card
            // changes rank.
            CountHero(game.Bag.RequireHero(hero.HeroCardId).StockId);
        }

        (Journey.NowNodeId, Journey.Progress) = (nodeId, JourneyProgress.Battle);
        // Must follow the change of node and progress, because the battle embeds the journey as it
        // is at this moment.
        Run.Battle = CreateBattle(Recipe.Find(eventId)!, team);
        Save();
        return Run.Battle;
    }

    /// <param name="skillId">The skill taken along from those offered; 0 for none.</param>
    public void Win(int nodeId, int skillId)
    {
        // The first Win leaves the Battle state, so a second one for the same node is refused and
        // pays nothing.
        if (Journey.Progress != JourneyProgress.Battle || Journey.NowNodeId != nodeId)
        {
            throw Refusal.NotNow();
        }

        // Read from the stored battle, so the player is paid what was offered when the fight
        // began. Later steps clear Run.Battle.
        var rewards = DataJson.Convert<List<Reward>>(Run.Battle!["rewards"]!)!;
        if (skillId != 0)
        {
            // Only a skill that CreateBattle put among this battle's rewards can be taken.
            if (!rewards.Exists(reward => reward.Type == ResourceObjectType.RoguelikeSkill && reward.ObjectId == skillId))
            {
                throw Refusal.BadInput();
            }

            // DrawSkills leaves out the skills in this list, so later battles of the run don't
            // offer it again.
            Journey.ObserverSkillIds.Add(skillId);
        }

        Spoils.Share(game, rewards, FindTeam());
        // This node becomes the place from which the next Fight starts.
        Journey.ClearNodeIds.Add(nodeId);
        Journey.NowGen++;
        (Journey.Progress, Run.Battle) = (JourneyProgress.SelectMap, null);
        Save();
    }

    /// <summary>Counts what was reached, once. The last state can still be read.</summary>
    public void End()
    {
        if (!Run.IsUnderWay)
        {
            return;
        }

        // NowGen grows only in Win, so a battle broken off by End adds nothing to the score.
        var score = Calculator.GetTotalScore(Journey.NowGen);
        (Run.IsUnderWay, Run.Battle, Journey.Progress) = (false, null, JourneyProgress.None);
        Run.TotalScore += score;
        Run.HighScore = Math.Max(Run.HighScore, score);
        Save();
    }

    private void SetOut()
    {
        (Run.IsUnderWay, Run.Battle, Run.Map) = (true, null, ExpeditionMap.Draw(Recipe));
        // The start counts as cleared although nobody fights there. The new journey drops the
        // skills and hero counts of the last run, while the total and high scores stay, as they
        // belong to Run.
        Run.Journey = new Journey { ClearNodeIds = [ExpeditionMap.Start], Progress = JourneyProgress.SelectMap, Team = CreateTeam() };
        Save();
    }

    /// <summary>The active team, in which nobody is borrowed.</summary>
    private Team CreateTeam() => new()
    {
        TeamType = TeamType.SystemTeam,
        TeamName = "探索チーム",
        SupportPosition = 0,
        Positions = game.Player.Teams.Find(game.Player.Profile.Value.ActiveTeamId)!.Positions.ConvertAll(place => new TeamPlace
        {
            PositionId = place.PositionId,
            PositionType = PositionType.UserFree,
            HeroCardId = place.HeroCardId,
            SidekickCardId = place.SidekickCardId,
            EquipmentSkillIds = place.EquipmentSkillIds,
        }),
    };

    /// <summary>
    /// Places with card id 0 are empty and are left out.
    /// </summary>
    private List<ChosenHero> FindTeam() => Journey.Team.Positions.FindAll(place => place.HeroCardId != 0).ConvertAll(place => place.ToHero());

    private JObject CreateBattle(ExpeditionFight fight, List<ChosenHero> team)
    {
        // The recipe's battle serves every run, so the changes below are made to a copy.
        var battle = (JObject)fight.Battle.DeepClone();
        battle["team"] = new JObject { ["member"] = new Combatants(game).Create(team, []), ["supportPosition"] = 0 };
        battle["startAt"] = JapanTime.ToText(game.Now);
        battle["isCleared"] = false;
        battle["canNotContinue"] = true;
        // Skills are offered only where the fight has rewards of its own. They join the same list,
        // where Win looks for the chosen one.
        if (battle["rewards"] is JArray { Count: > 0 } rewards)
        {
            foreach (var skill in DrawSkills())
            {
                rewards.Add(DataJson.ToToken(new Reward(ResourceObjectType.RoguelikeSkill, skill, 1)));
            }
        }

        battle["unexploredEntity"] = new JObject
        {
            ["questName"] = fight.Record["questName"],
            ["questSubNameKey"] = fight.Record["questSubName"],
            ["unexploredSaveData"] = DataJson.ToToken(Journey),
        };
        return battle;
    }

    private IEnumerable<int> DrawSkills()
    {
        // With two skills left the result has two, and with none it is empty. The array is needed
        // because Shuffle works in place.
        var skills = UnexploredSupportSkillMaster.GetAllSkills().Select(skill => skill.BaseSkillId).Except(Journey.ObserverSkillIds).ToArray();
        Random.Shared.Shuffle(skills);
        return skills.Take(SkillsOffered);
    }

    /// <summary>
    /// Counts battles begun, whether or not they are won.
    /// </summary>
    private void CountHero(int stockId)
    {
        var counts = Journey.CharacterStatus.CharacterStatus;
        if (counts.Find(one => one.StockId == stockId) is { } count)
        {
            count.SelectCount++;
        }
        else
        {
            counts.Add(new CharacterCount { StockId = stockId, SelectCount = 1 });
        }
    }

    private void Save() => game.Player.Expedition.Save();
}
