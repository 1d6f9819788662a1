namespace Quillfen.Game.Battle;

// What is scripted for the battle, how it can end, and what it counts for both.
public sealed partial class BattleDataHolder
{
    public List<BattleDirectionCondition> BattleDirectionConditions { get; set; } = [];

    public List<BattleEventCondition> BattleEventConditions { get; set; } = [];

    public List<BattleJudgeBase> BattleJudges { get; } = [];

    /// <summary>How often each state has been started, by the name of its class.</summary>
    public Dictionary<string, int> StateCallTime { get; set; } = [];

    public BattleStateManager StateManager { get; }

    public EmitSubCharacter EmitSubCharacter { get; }

    /// <summary>How the battle has ended; none while it goes on.</summary>
    public BattleEnd? End { get; set; }

    /// <summary>Whether a new battle's first turn is still to come.</summary>
    public bool IsFirstTurnNew { get; set; }

    /// <summary>Uses the skills that are scripted for the moment.</summary>
    public void EmitSkills(IBattleState state)
    {
        foreach (var scripted in BattleEventConditions)
        {
            if (scripted.CanActivate(state))
            {
                scripted.EmitSkill();
            }
        }
    }

    /// <summary>Gives combatants who come onto the field the skills that are scripted for it.</summary>
    public void EmitAppearanceSkills(IReadOnlyList<BattleCharacter> characters)
    {
        var moment = new CharacterAppearanceState();
        foreach (var scripted in BattleEventConditions)
        {
            if (scripted.CanActivate(moment))
            {
                scripted.EmitSkill([.. characters.Where(scripted.IsIncludeTarget)]);
            }
        }
    }

    /// <summary>The same for everybody in the first turn of a new battle.</summary>
    public void AppearAtFirstTurn()
    {
        if (!IsFirstTurnNew)
        {
            return;
        }

        IsFirstTurnNew = false;
        EmitSkills(new CharacterAppearanceState());
        Settle();
        ExecGetView();
        ComboModel.ExecCalcCombo();
    }

    /// <summary>Whether the battle can go on from its file after the game was closed.</summary>
    public bool IsSaving { get; set; } = true;

    /// <summary>
    /// Writes the battle to its file. Whoever has fallen counts as fallen there, even if it is still to be seen.
    /// </summary>
    public void Save()
    {
        if (!IsSaving)
        {
            return;
        }

        foreach (var character in GetAllCharacter())
        {
            if (!character.IsAlive)
            {
                Statistics.CountDeath(character);
            }
        }

        SuspendFile.Save(this);
    }

    /// <summary>
    /// Drops what the file does not hold: the last hero of the combo and its bonuses, announced damage, and how far
    /// the enemies' routines have come. For comparing a battle with one that was interrupted.
    /// </summary>
    internal void ForgetWhatIsNotSaved()
    {
        ComboModel.ForgetWhatIsNotSaved();
        foreach (var character in BattleCharacterDict.Values)
        {
            character.Data.ForgetAnnouncedDamage();
            character.Skill.ForgetRoutine(character.BattleHero.Routine);
        }
    }

    public void StateCall(IBattleState state)
    {
        var name = state.GetType().Name;
        StateCallTime[name] = StateCallTime.GetValueOrDefault(name) + 1;
    }

    /// <summary>Shows what is scripted for the state, with everything loaded beforehand.</summary>
    public async Task ShowDirections(IBattleState state)
    {
        if (Stage is not { } stage || BattleDirectionConditions.Count == 0)
        {
            return;
        }

        var shown = BattleDirectionConditions.FindAll(direction => direction.CanActivate(state));
        await Task.WhenAll(shown.Select(stage.LoadDirection));
        foreach (var direction in BattleDirectionConditions)
        {
            if (direction.CanActivate(state))
            {
                stage.EmitDirection(direction);
            }

            PlayTimeline(direction, state);
        }
    }

    /// <summary>Queues the timelines that are scripted for the moment.</summary>
    public void PlayTimelines(IBattleState state)
    {
        foreach (var direction in BattleDirectionConditions)
        {
            PlayTimeline(direction, state);
        }
    }

    /// <summary>
    /// Asks the judges whether the battle is over; the first to decide has the last word. Where none looks at it, a
    /// side without anybody left ends the battle all the same.
    /// </summary>
    public bool IsBattleEnd()
    {
        foreach (var judge in BattleJudges)
        {
            if (judge.Judge(this) is { } isWin)
            {
                return Finish(isWin, judge.Ending);
            }
        }

        return BattleJudge.JudgeCamps(this) is { } isOver && Finish(isOver, BattleJudges.FirstOrDefault()?.Ending);
    }

    private bool Finish(bool isWin, BattleEnding? ending)
    {
        End = new BattleEnd(isWin, ending ?? new BattleEnding());
        Messenger.Publish(End);
        return true;
    }

    private void PlayTimeline(BattleDirectionCondition direction, IBattleState state)
    {
        if (Stage is { } stage && direction.CanPlayCutin(state))
        {
            TimelineModel.AddDirect(() => stage.PlayDirection(direction));
        }
    }
}
