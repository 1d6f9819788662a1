using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>Sets a battle up and starts its first turn, both on screen and headless.</summary>
public sealed class BattleSetup(BattleDataHolder battle, BattleQuestEvent questEvent)
{
    /// <summary>Restores the saved battle if it is this one and readable; otherwise creates a new one.</summary>
    public static BattleEntity CreateEntity(BattleQuestEvent questEvent)
    {
        if (SuspendFile.For(questEvent.RogueEntity) is var file && file.Load(questEvent) is { } saved)
        {
            try
            {
                return BattleEntity.Restore(saved);
            }
            catch (Exception failure)
            {
                Log.Error(failure, "The saved battle {0} cannot be restored and starts anew", questEvent.EventId);
                file.Remove();
            }
        }

        return BattleEntity.Create(questEvent);
    }

    /// <summary>Puts the combatants on their places and lets them prepare.</summary>
    public async Task Prepare(BattleEntity entity)
    {
        battle.IsBattleStart = false;
        battle.BattleQuestEvent = questEvent;
        battle.StartEnemyCount = entity.StartEnemyCount;
        battle.SetEnemyPositions(questEvent);
        battle.BattleDirectionConditions = Read<BattleDirectionCondition>(questEvent.DirectionCondition);
        battle.BattleEventConditions = Read<BattleEventCondition>(questEvent.EventCondition);
        battle.BattleJudges.AddRange(BattleJudgeFactory.CreateBattleJudges(questEvent.EndCondition));
        battle.InitializeStatistics(entity.SaveData?.Statistics);
        if (entity.SaveData is { } saved)
        {
            battle.LoadCondition(saved.Condition);
        }

        await Place(entity);
        battle.Subscribe();
        if (questEvent.CanNotAuto)
        {
            BattleMode.Instance.SetAutoMode(false);
        }

        await (battle.Stage?.Prepare(battle) ?? Task.CompletedTask);

        // Before the directions, which may choose other music.
        battle.Sounds?.PlayBGM(questEvent.BGM);
        await battle.ShowDirections(new BattleInitState());
        RunStartSkills(entity.IsRestored);
        entity.SaveData?.Progress?.Restore(battle);
        battle.IsFirstTurnNew = !entity.IsRestored;
        battle.IsPrepared = true;
    }

    /// <summary>Announces the battle and hands it over to its first turn, or to its ending if it was saved with that.</summary>
    public async Task Start()
    {
        var isOver = !battle.IsFirstTurnNew && battle.Judge() is not null;
        if (!isOver)
        {
            PlayStartVoice();
            await (battle.Stage?.PlayStartCutin() ?? Task.CompletedTask);
        }

        foreach (var character in battle.GetAllCharacter())
        {
            character.Animation.SetBattleIn();
        }

        battle.IsBattleStart = true;
        if (isOver && battle.IsBattleEnd())
        {
            return;
        }

        // The file is written just before the last step of a turn.
        Messenger.Publish(new StateEndMessage(battle.IsFirstTurnNew ? new TurnStartState() : new TurnEndOrderState()));
    }

    private static List<T> Read<T>(JArray? conditions) =>
        [.. (conditions ?? []).OfType<JObject>().Select(condition => DataJson.Convert<T>(condition)!)];

    private async Task Place(BattleEntity entity)
    {
        foreach (var character in entity.TeamCharacter.Concat(entity.Enemies))
        {
            if (entity.IsRestored)
            {
                character.Data.RefreshIsTakeOffFlag();
            }

            if (character.IsSub)
            {
                battle.AddReserve(character);
            }
            else
            {
                battle.AddCharacter(character);
            }
        }

        if (battle.Stage is { } stage)
        {
            await Task.WhenAll(battle.GetAllCharacter().Select(character => stage.Place(character, entity.IsRestored)));
        }

        foreach (var character in battle.BattleCharacterDict.Values)
        {
            character.Subscribe();
        }
    }

    /// <summary>
    /// A resumed battle has already run its start skills: only the auto-play rules are set up again.
    /// </summary>
    private void RunStartSkills(bool isRestored)
    {
        if (!isRestored)
        {
            battle.PlayAllCharacterPassiveSkill(SkillTiming.Parameter);
            foreach (var character in battle.GetLivingCharacters())
            {
                character.Data.SetStatus();
            }

            battle.PlayAllCharacterPassiveSkill(SkillTiming.BattleStart);
        }

        // The fallen of a resumed battle need their auto-play rules too, as they may be revived.
        foreach (var character in isRestored ? battle.GetAllCharacter() : battle.GetLivingCharacters())
        {
            character.PassiveSkillAction(SkillTiming.AutoAction);
        }

        foreach (var character in battle.GetAllCharacter())
        {
            character.Data.SetModifyMaxHP(isRestored);
        }

        if (!isRestored)
        {
            battle.PlayAllCharacterPassiveSkill(SkillTiming.BattleStartAfterMaxHpModified);
        }
    }

    private void PlayStartVoice()
    {
        if (battle.Sounds is not { } sounds)
        {
            return;
        }

        var moment = new BattleStartVoicePlayState();
        if (battle.BattleDirectionConditions.Find(direction => direction.CanActivate(moment)) is { } direction)
        {
            sounds.PlayVoice(direction.Address);
        }
        else if (battle.TeamList.Where(hero => hero.HasVoice).Random() is { } speaker)
        {
            sounds.PlayVoice(speaker, VoiceKind.battleStart);
        }
    }
}
