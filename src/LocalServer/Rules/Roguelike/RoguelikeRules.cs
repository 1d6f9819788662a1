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
    public RogueData Enter()
    {
        if (Run.IsUnderWay && !HasWholeWay())
        {
            End();
            game.MessageBox.TellOfEnd("探索");
        }

        if (!Run.IsUnderWay)
        {
            SetOut();
        }

        var map = new RogueMapData
        {
            FloorId = SaveData.NowFloorId,
            Nodes = Run.Map,
            Events = Run.Map.ConvertAll(RogueEvent (node) => Recipe.Find(node.EventId)!.Record),
            Gen = Recipe.Stops.Count,
        };
        return new() { MapDatas = [map], SaveData = DescribeProgress(), BackGroundAddress = Recipe.Background };
    }

    /// <summary>The rule of each place tells the client how strong the team will be.</summary>
    public RogueSaveData DescribeProgress()
    {
        var progress = DataJson.Convert<RogueSaveData>(DataJson.ToToken(SaveData))!;
        progress.Team!.Positions.ForEach(place => place.Constraint = new RoguelikeUserCardSet { LeastLevel = Recipe.LeastLevel });
        return progress;
    }

    public RoguePlayHistory Describe() => new()
    {
        PlayData = Run.IsUnderWay ? new() { NowGen = SaveData.NowGen } : null,
        TotalScore = Run.TotalScore,
        HighScore = Run.HighScore,
        MaxScore = Calculator.GetTotalScore(Recipe.Stops.Count + 1),
        EndAtStr = EventMaster.Find(RoguelikeIds.Event)?.EndTimeString ?? "",
    };

    public void ChangeTeam(Team team)
    {
        if (!Run.IsUnderWay)
        {
            throw Refusal.NotNow();
        }

        SaveData.Team = team;
    }

    /// <summary>The battle of a reachable node. Asked for again it is the same one, for the team that stands now.</summary>
    public BattleQuestEvent Fight(int nodeId, int eventId)
    {
        var isAgain = SaveData.Progress == RogueProgress.Battle && SaveData.NowNodeId == nodeId;
        if (!isAgain)
        {
            CheckWay(nodeId, eventId);
        }

        var team = FindTeam();
        new TeamValidator(game).Check(team);
        (SaveData.NowNodeId, SaveData.Progress) = (nodeId, RogueProgress.Battle);
        Run.Battle = isAgain ? Run.Battle! : CreateBattle(Recipe.Find(eventId)!);
        SendTeam(Run.Battle, team);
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

        var rewards = Run.Battle!.Rewards!;
        if (skillId != 0)
        {
            if (!rewards.Exists(reward => reward.Type == ResourceObjectType.RoguelikeSkill && reward.ObjectId == skillId))
            {
                throw Refusal.BadInput();
            }

            SaveData.ObserverSkillIds.Add(skillId);
        }

        BattleRewards.Share(game, rewards, FindTeam());
        var battle = Recipe.Find(Run.Map.Find(node => node.NodeId == nodeId)!.EventId)!.Type;
        game.Missions.Count("roguelike", new { of = $"{battle}" });
        if (battle == BattleType.Boss)
        {
            BringSouvenirs();
        }

        SaveData.ClearNodeIds.Add(nodeId);
        SaveData.NowGen++;
        (SaveData.Progress, Run.Battle) = (RogueProgress.SelectMap, null);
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
    }

    /// <summary>False after an update that has taken fights from the map, or changed the number of stops.</summary>
    private bool HasWholeWay() => Run.Map.Count > 0 && Run.Map.TrueForAll(node => Recipe.Find(node.EventId) is not null)
        && Recipe.Stops[^1].Exists(fight => fight.EventId == Run.Map[^1].EventId);

    private void CheckWay(int nodeId, int eventId)
    {
        if (!Run.IsUnderWay || SaveData.Progress == RogueProgress.Battle)
        {
            throw Refusal.NotNow();
        }

        var here = Run.Map.Find(node => node.NodeId == SaveData.ClearNodeIds[^1])!;
        if (!here.NextNodeIds().Contains(nodeId) || Run.Map.Find(node => node.NodeId == nodeId)!.EventId != eventId)
        {
            throw Refusal.BadInput();
        }
    }

    private void SetOut()
    {
        (Run.IsUnderWay, Run.Battle, Run.Map) = (true, null, RoguelikeMap.Draw(Recipe));
        Run.SaveData = new RoguelikeSaveData
        {
            ClearNodeIds = [RoguelikeMap.Start],
            Progress = RogueProgress.SelectMap,
            Team = CreateTeam()
        };
    }

    /// <summary>What makes the way worth its end comes once a day, so that repeating it never beats playing for stamina.</summary>
    private void BringSouvenirs()
    {
        var today = JapanTime.Day(game.Now);
        if (Run.LastSouvenirs != today)
        {
            Run.LastSouvenirs = today;
            game.MessageBox.Add(Recipe.Souvenirs);
        }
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

    private List<ChosenHero> FindTeam() =>
        game.Inventory.FindPresent(SaveData.Team.Positions.Select(place => place.ToHero()));

    private BattleQuestEvent CreateBattle(RoguelikeFight fight)
    {
        var battle = DataJson.Convert<BattleQuestEvent>(fight.Battle)!;
        (battle.StartAtStr, battle.CanNotContinue) = (JapanTime.ToText(game.Now), true);
        if (battle.Rewards is { Count: > 0 } rewards)
        {
            rewards.AddRange(DrawSkills(fight.Type).Select(skill => new Reward(ResourceObjectType.RoguelikeSkill, skill, 1)));
        }

        battle.RogueEntity = new() { QuestName = fight.Record.QuestName, QuestSubNameKey = fight.Record.QuestSubName };
        return battle;
    }

    private void SendTeam(BattleQuestEvent battle, List<ChosenHero> team)
    {
        CountMembers(battle, -1);
        battle.Team = new() { Member = CreateHeroes(team) };
        CountMembers(battle, 1);
        battle.RogueEntity!.RogueSaveData = DescribeProgress();
    }

    private void CountMembers(BattleQuestEvent battle, int change) =>
        battle.Team?.Member.ForEach(hero => SaveData.CharacterStatus.AddSelectCount(hero.StockId, change));

    /// <summary>The support skills won so far act on every hero.</summary>
    private List<UserBattleHero> CreateHeroes(List<ChosenHero> team)
    {
        var heroes = new BattleHeroes(game) { LeastLevel = Recipe.LeastLevel }.Create(team, []);
        heroes.ForEach(hero => hero.PassiveSkillIds!.AddRange(SaveData.ObserverSkillIds));
        return heroes;
    }

    /// <summary>The rare ones come first after a hard battle, and last after an ordinary one.</summary>
    private IEnumerable<int> DrawSkills(BattleType battle)
    {
        var skills = UnexploredSupportSkillMaster.GetAllSkills()
            .Where(skill => !SaveData.ObserverSkillIds.Contains(skill.BaseSkillId)).ToArray();
        Luck.Source.Shuffle(skills);
        return skills.OrderBy(skill => skill.IsRare == (battle == BattleType.Normal)).Take(SkillsOffered)
            .Select(skill => skill.BaseSkillId);
    }
}
