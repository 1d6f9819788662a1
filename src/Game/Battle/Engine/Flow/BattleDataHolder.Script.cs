namespace Quillfen.Game.Battle;

// The battle's scripted events, its end conditions, and the counters that both use.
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

    /// <summary>Applies the skills scripted for combatants entering the field.</summary>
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

    /// <summary>Whether the battle is saved, so that it can be resumed after the game was closed.</summary>
    public bool IsSaving { get; set; } = true;

    /// <summary>
    /// Saves the battle. A combatant at 0 HP is saved as dead even if its death has not been shown yet.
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

    public void StateCall(IBattleState state)
    {
        var name = state.GetType().Name;
        StateCallTime[name] = StateCallTime.GetValueOrDefault(name) + 1;
    }

    /// <summary>Loads and then shows the directions scripted for the state.</summary>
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
    /// What the judges say as everybody stands now; the first verdict wins. A wiped-out side ends the battle even when no judge
    /// checks for it. The battle itself goes on until its next check.
    /// </summary>
    public BattleEnd? Judge()
    {
        foreach (var judge in BattleJudges)
        {
            if (judge.Judge(this) is { } isWin)
            {
                return new BattleEnd(isWin, judge.Ending);
            }
        }

        return BattleJudge.JudgeCamps(this) is { } isOver
            ? new BattleEnd(isOver, BattleJudges.FirstOrDefault()?.Ending ?? new BattleEnding())
            : null;
    }

    /// <summary>Ends the battle if it is decided. One that the player has given up stops here: it has no ending and is not saved.</summary>
    public bool IsBattleEnd()
    {
        if (IsRetired)
        {
            return true;
        }

        End = Judge();
        if (End is null)
        {
            return false;
        }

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
