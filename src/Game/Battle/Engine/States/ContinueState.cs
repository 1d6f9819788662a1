using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>
/// Continues a lost battle after the player has paid for it. The continue window starts this state directly;
/// it leads into the end of the turn.
/// </summary>
public sealed class ContinueState : IBattleState
{
    // Keeps the team from dying again at once.
    private const int InvincibleSkillId = 2;
    private const float FullHp = 100;

    public Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        battle.Guard(() => Continue(battle));
        return Task.CompletedTask;
    }

    private static void Continue(BattleDataHolder battle)
    {
        battle.End = null;
        battle.IsBattleStart = false;
        Revive(battle);
        foreach (var character in battle.GetAllCharacter().Union(battle.SubTeamList))
        {
            battle.Send(new RemoveOrderMessage(character));
        }

        foreach (var character in battle.TeamList)
        {
            Messenger.Publish(new CharacterEmitMessage(character.PositionId, character.IsEnemy, character));
        }

        battle.RunEntry(() => Strengthen(battle));
        new SystemSkillInvoker(InvincibleSkillId, [.. battle.TeamList]).ExecSkill();
        battle.IsBattleStart = true;

        // The player has paid, so it is saved before the end of the turn. Resumed from here, the battle goes on with the next one.
        battle.SettleGauges();
        battle.Save();
        Messenger.Publish(new StateEndMessage(new TurnEndState()));
    }

    private static void Revive(BattleDataHolder battle)
    {
        foreach (var character in battle.TeamList.Concat(battle.SubTeamList))
        {
            character.Resurrection(FullHp);
            character.ShowRevival();
        }

        foreach (var character in battle.TeamList)
        {
            if (character.IsTeamSubCharacter)
            {
                character.SetSubPosition();
            }
        }
    }

    /// <summary>Reapplies the team's parameter passives, as at the start of the battle.</summary>
    private static void Strengthen(BattleDataHolder battle)
    {
        foreach (var character in battle.TeamList)
        {
            character.PassiveSkillAction(SkillTiming.Parameter);
        }

        foreach (var character in battle.GetLivingCharacters())
        {
            character.Data.SetStatus();
        }

        foreach (var character in battle.TeamList)
        {
            character.PassiveSkillAction(SkillTiming.BattleStart);
        }

        foreach (var character in battle.TeamList)
        {
            character.Data.SetModifyMaxHP(isLoadFromSaveData: false);
        }

        battle.EmitAppearanceSkills(battle.TeamList);
        battle.Settle(battle.TeamList);
    }
}
