using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>Replaces dead combatants with reserves when the next turn starts.</summary>
public sealed class EmitSubCharacter(BattleDataHolder battle)
{
    private const int FullTeam = 4;

    private readonly List<BattleCharacter> _fallen = [];

    public void Remember(BattleCharacter character) => _fallen.Add(character);

    /// <summary>Handles the deaths since the last call, oldest first. Those without a reserve are dropped.</summary>
    public async Task EmitMessages()
    {
        if (_fallen.Count == 0)
        {
            return;
        }

        var falls = _fallen.ToArray();
        _fallen.Clear();
        foreach (var character in falls)
        {
            if (IsPlaceFree(character) && TakeReserve(character) is { } reserve)
            {
                await Emit(reserve, character.PositionId);
            }
        }
    }

    // The combatant may have been revived meanwhile, or its position taken.
    private bool IsPlaceFree(BattleCharacter character)
    {
        var living = battle.GetOwnSide(character).Count(member => member.IsAlive);
        return !character.IsAlive && !character.IsReplaced
            && living < (character.IsEnemy ? battle.StartEnemyCount : FullTeam);
    }

    /// <summary>Takes the first living reserve; dead ones ahead of it move to the end of the queue.</summary>
    private BattleCharacter? TakeReserve(BattleCharacter character)
    {
        var reserves = battle.GetOwnReserve(character);
        if (!reserves.Any(reserve => reserve.IsAlive))
        {
            return null;
        }

        while (!reserves.Peek().IsAlive)
        {
            reserves.Enqueue(reserves.Dequeue());
        }

        return reserves.Dequeue();
    }

    private async Task Emit(BattleCharacter character, int positionId)
    {
        character.SetMainPosition(positionId);
        if (battle.Stage is { } stage)
        {
            await stage.Place(character, isRestored: false);
        }

        character.Subscribe();
        character.Animation.SetBattleIn();
        battle.RunEntry(() => RunEntrySkills(character));
        Messenger.Publish(new CharacterEmitMessage(positionId, character.IsEnemy, character));
    }

    private void RunEntrySkills(BattleCharacter character)
    {
        character.PassiveSkillAction(SkillTiming.Parameter);
        character.Data.SetStatus();
        character.PassiveSkillAction(SkillTiming.BattleStart);
        battle.PlayAllCharacterPassiveSkill(SkillTiming.AutoAction);
        character.Data.SetModifyMaxHP(isLoadFromSaveData: false);
        battle.EmitAppearanceSkills([character]);
        character.Data.LandMissedHits();
        battle.Settle(battle.GetOwnSide(character));
    }
}
