using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

// How the parts of the rules reach each other. A message gets to those whom it changes at once, with its errors going
// back to the sender; then the bus tells everybody else.
public sealed partial class BattleDataHolder
{
    public void Send(ViewMessage message)
    {
        ViewHolder.Receive(message);
        Messenger.Publish(message);
    }

    public void Send(ViewFixedValueMessage message)
    {
        ViewHolder.Receive(message);
        Messenger.Publish(message);
    }

    public void Send(ComboMessage message)
    {
        ComboModel.Receive(message);
        Messenger.Publish(message);
    }

    public void Send(AddOrderMessage message)
    {
        BattleOrderModel.Receive(message);
        Messenger.Publish(message);
    }

    public void Send(RemoveOrderMessage message)
    {
        BattleOrderModel.Receive(message);
        Messenger.Publish(message);
    }

    public void Send(ActiveSkillExecMessage message)
    {
        TimelineEvent.NowAttackCharacter = message.Invoker;
        Messenger.Publish(message);
    }

    public void Send(SkillMessage message)
    {
        message.Invoker?.NoteSent(message);
        for (var index = 0; index < message.Target.Count; index++)
        {
            if (IsFirst(message.Target, index))
            {
                message.Target[index].Receive(message);
            }
        }

        Messenger.Publish(message);
    }

    public void Send(SkillCutinPlayMessage message)
    {
        SkillInvoker.ExecSkill();
        Messenger.Publish(message);
    }

    /// <summary>Somebody has fallen into a pinch: its own passive skills answer, or those of whoever acts.</summary>
    public void TakeOff(BattleCharacter character)
    {
        if (TimelineModel.Player is { } player && character.HaveDamagedSkin())
        {
            TimelineModel.AddDirect(() => player.PlayDamaged(character));
        }

        character.PassiveSkillAction(SkillTiming.TakeOffSelf);
        if (NowAttackCharacter != character)
        {
            NowAttackCharacter?.PassiveSkillAction(SkillTiming.TakeOffOpponent);
        }

        Messenger.Publish(new TakeOffMessage(character.BattleId));
    }

    /// <summary>A combatant has been seen to fall: a reserve may take its place.</summary>
    public void AnnounceDeath(BattleCharacter character)
    {
        EmitSubCharacter.Remember(character);
        Messenger.Publish(new CharacterDeathMessage(character));
    }

    public void PlayAllCharacterPassiveSkill(SkillTiming timing)
    {
        foreach (var character in GetAllCharacter())
        {
            if (character.IsAlive)
            {
                character.PassiveSkillAction(timing);
            }
        }
    }

    /// <summary>Lands everything that waits outside the hits of an active skill.</summary>
    public void Settle() => Settle(GetAllCharacter());

    public void Settle(IReadOnlyList<BattleCharacter> characters)
    {
        foreach (var character in characters)
        {
            if (!character.IsAlive)
            {
                continue;
            }

            character.Data.ExecuteTemporaryDamageCalculation();
            character.Data.SetStatus();
        }
    }

    /// <summary>Settles combatants, gauge and combo, and lets the next extra action begin.</summary>
    public Task ApplyStatusEffect()
    {
        Settle();
        ExecGetView();
        ComboModel.ExecCalcCombo();
        Send(new SkillCutinPlayMessage());
        return PlayCutin();
    }

    public Task PlayCutin() => TimelineModel.Play();

    private static bool IsFirst(IReadOnlyList<BattleCharacter> characters, int index)
    {
        for (var before = 0; before < index; before++)
        {
            if (characters[before] == characters[index])
            {
                return false;
            }
        }

        return true;
    }
}
