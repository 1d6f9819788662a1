using Quillfen.Game.Event.Roguelike;

namespace Quillfen.LocalServer.Rules;

/// <summary>The player's roguelike run: a random map with one battle at every stop.</summary>
public sealed class RoguelikeRules(PlayerGame game)
{
    private const int SkillsOffered = 3;

    private static readonly RogueResultCalculator Calculator = new();

    private RoguelikeRecipe Recipe => game.Content.Roguelike;
    private RoguelikeRun Run => game.Player.Roguelike.Value;
    private RoguelikeSaveData SaveData => Run.SaveData;

    /// <summary>Resumes the current run or starts a new one.</summary>
    public JObject Enter()
    {
        if (!Run.IsUnderWay || Run.Map.Exists(node => Recipe.Find(node.EventId) is null))
        {
            SetOut();
        }

        return new JObject
        {
            ["mapDatas"] = new JArray(new JObject
            {
                ["floorId"] = SaveData.NowFloorId,
                ["nodes"] = DataJson.ToToken(Run.Map),
                ["events"] = new JArray(Run.Map.Select(node => Recipe.Find(node.EventId)!.Record.DeepClone())),
                ["gen"] = Recipe.Stops.Count,
            }),
            ["saveData"] = DataJson.ToToken(SaveData),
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
            ["endAt"] = EventMaster.Find(RoguelikeIds.Event)?.EndTimeString ?? "",
        };
        if (Run.IsUnderWay)
        {
            history["playData"] = new JObject { ["nowGen"] = SaveData.NowGen };
        }

        return history;
    }

    public void ChangeTeam(Team team)
    {
        if (!Run.IsUnderWay)
        {
            throw Refusal.NotNow();
        }

        SaveData.Team = team;
        Save();
    }

    /// <summary>The battle of a reachable node. A battle already started is returned unchanged.</summary>
    public JObject Fight(int nodeId, int eventId)
    {
        if (SaveData.Progress == RogueProgress.Battle && SaveData.NowNodeId == nodeId)
        {
            return Run.Battle!;
        }

        if (!Run.IsUnderWay || SaveData.Progress == RogueProgress.Battle)
        {
            throw Refusal.NotNow();
        }

        var here = Run.Map.Find(node => node.NodeId == SaveData.ClearNodeIds[^1])!;
        if (!here.NextNodeIds.Contains(nodeId) || Run.Map.Find(node => node.NodeId == nodeId)!.EventId != eventId)
        {
            throw Refusal.BadInput();
        }

        var team = FindTeam();
        new TeamValidator(game).Check(team);
        foreach (var hero in team)
        {
            SaveData.CharacterStatus.AddSelectCount(game.Inventory.RequireHero(hero.HeroCardId).StockId, 1);
        }

        (SaveData.NowNodeId, SaveData.Progress) = (nodeId, RogueProgress.Battle);
        Run.Battle = CreateBattle(Recipe.Find(eventId)!, team);
        Save();
        return Run.Battle;
    }

    /// <summary>Whether the node's battle is the last one reported, and no other has been started since.</summary>
    public bool HasJustWon(int nodeId) =>
        SaveData.Progress == RogueProgress.SelectMap && nodeId != RoguelikeMap.Start && SaveData.ClearNodeIds[^1] == nodeId;

    /// <param name="skillId">The skill picked from those offered; 0 for none.</param>
    public void Win(int nodeId, int skillId)
    {
        if (SaveData.Progress != RogueProgress.Battle || SaveData.NowNodeId != nodeId)
        {
            throw Refusal.NotNow();
        }

        var rewards = DataJson.Convert<List<Reward>>(Run.Battle!["rewards"]!)!;
        if (skillId != 0)
        {
            if (!rewards.Exists(reward => reward.Type == ResourceObjectType.RoguelikeSkill && reward.ObjectId == skillId))
            {
                throw Refusal.BadInput();
            }

            SaveData.ObserverSkillIds.Add(skillId);
        }

        BattleRewards.Share(game, rewards, FindTeam());
        game.Missions.Count("roguelike");
        SaveData.ClearNodeIds.Add(nodeId);
        SaveData.NowGen++;
        (SaveData.Progress, Run.Battle) = (RogueProgress.SelectMap, null);
        Save();
    }

    /// <summary>Ends the run and scores it once. Its last state stays readable.</summary>
    public void End()
    {
        if (!Run.IsUnderWay)
        {
            return;
        }

        var score = Calculator.GetTotalScore(SaveData.NowGen);
        (Run.IsUnderWay, Run.Battle, SaveData.Progress) = (false, null, RogueProgress.None);
        Run.TotalScore += score;
        Run.HighScore = Math.Max(Run.HighScore, score);
        Save();
    }

    private void SetOut()
    {
        (Run.IsUnderWay, Run.Battle, Run.Map) = (true, null, RoguelikeMap.Draw(Recipe));
        Run.SaveData = new RoguelikeSaveData { ClearNodeIds = [RoguelikeMap.Start], Progress = RogueProgress.SelectMap, Team = CreateTeam() };
        Save();
    }

    /// <summary>The active team without a support hero.</summary>
    private Team CreateTeam() => new()
    {
        TeamType = TeamType.SystemTeam,
        TeamName = RogueTeam.FixedName,
        SupportPosition = 0,
        Positions = game.Player.Teams.Find(game.Player.Profile.Value.ActiveTeamId)!.Positions.ConvertAll(place => new TeamPlace
        {
            PositionId = place.PositionId,
            PositionType = PositionType.RoguelikeUserCard,
            HeroCardId = place.HeroCardId,
            SidekickCardId = place.SidekickCardId,
            EquipmentSkillIds = place.EquipmentSkillIds,
            UseFanValue = place.UseFanValue,
            UseSealSkillEffect = place.UseSealSkillEffect,
        }),
    };

    private List<ChosenHero> FindTeam() => SaveData.Team.Positions.FindAll(place => place.HeroCardId != 0).ConvertAll(place => place.ToHero());

    private JObject CreateBattle(RoguelikeFight fight, List<ChosenHero> team)
    {
        var battle = (JObject)fight.Battle.DeepClone();
        battle["team"] = new JObject { ["member"] = CreateHeroes(team), ["supportPosition"] = 0 };
        battle["startAt"] = JapanTime.ToText(game.Now);
        battle["isCleared"] = false;
        battle["canNotContinue"] = true;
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
            ["unexploredSaveData"] = DataJson.ToToken(SaveData),
        };
        return battle;
    }

    /// <summary>The support skills won so far act on every hero.</summary>
    private JArray CreateHeroes(List<ChosenHero> team)
    {
        var heroes = new BattleHeroes(game).Create(team, []);
        foreach (var hero in heroes)
        {
            ((JArray)hero["passiveSkillIds"]!).Merge(new JArray(SaveData.ObserverSkillIds));
        }

        return heroes;
    }

    private IEnumerable<int> DrawSkills()
    {
        var skills = UnexploredSupportSkillMaster.GetAllSkills().Select(skill => skill.BaseSkillId).Except(SaveData.ObserverSkillIds).ToArray();
        Luck.Source.Shuffle(skills);
        return skills.Take(SkillsOffered);
    }

    private void Save() => game.Player.Roguelike.Save();
}
