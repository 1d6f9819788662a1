namespace Quillfen.Game.Battle;

/// <summary>Applies a skill's effects hit by hit, as its timeline signals them.</summary>
public sealed class BattleTimelineEvent(BattleDataHolder battle) : IDisposable
{
    private IDisposable? _hits;

    /// <summary>Whose skill is playing; none before the first skill of an action.</summary>
    public BattleCharacter? NowAttackCharacter { get; set; }

    public void Subscribe() =>
        _hits = Messenger.Subscribe<SkillEmitMessage>(_ => battle.Guard(battle.TimelineModel.Hit));

    public void Dispose() => _hits?.Dispose();

    /// <summary>Applies one hit. Each step runs for all combatants before the next one begins.</summary>
    public void ApplySkillEffect()
    {
        var characters = battle.GetAllCharacter();
        foreach (var character in characters)
        {
            character.Data.ResetEffectInternalTurn();
        }

        foreach (var character in characters)
        {
            character.Data.ExecuteActiveTemporaryDamageCalculation();
        }

        foreach (var character in characters)
        {
            character.Data.ExecuteTemporaryDamageCalculation();
        }

        EmitBeforeSkill();
        battle.ExecGetView();
        battle.ComboModel.ExecCalcCombo();
        foreach (var character in characters)
        {
            character.Data.SetActiveStatus();
        }

        foreach (var character in characters)
        {
            character.Data.SetStatus();
        }
    }

    // The attacker's statuses count one skill use, on the skill's first hit.
    private void EmitBeforeSkill()
    {
        if (NowAttackCharacter is not { IsSkilled: true, IsWaited: false, IsBeforeSkillEmitted: false } attacker)
        {
            return;
        }

        attacker.EmitBeforeSkillStatus();
        attacker.Data.ApplyTemporaryHp();
    }
}
