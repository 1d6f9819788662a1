using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

// Message routing within the rules. A message is first passed directly to the models it changes, so that exceptions
// reach the sender; then it is published on the bus.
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

    /// <summary>A combatant has dropped into a pinch: triggers its passives and those of the current actor.</summary>
    public void TakeOff(BattleCharacter character)
    {
        if (TimelineModel.Player is { } player && character.HaveDamagedSkin())
        {
            // The next hit may fell the combatant before the cut-in's turn.
            TimelineModel.AddDirect(() => character.IsAlive ? player.PlayDamaged(character) : Task.CompletedTask);
        }

        character.PassiveSkillAction(SkillTiming.TakeOffSelf);
        if (NowAttackCharacter != character)
        {
            NowAttackCharacter?.PassiveSkillAction(SkillTiming.TakeOffOpponent);
        }

        Messenger.Publish(new TakeOffMessage(character.BattleId));
    }

    /// <summary>Called once a death has been shown: a reserve may take the position.</summary>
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

    /// <summary>Runs the skills of an entry that may be a second one: no lasting trait is given twice.</summary>
    public void RunEntry(Action skills)
    {
        foreach (var character in BattleCharacterDict.Values)
        {
            character.Data.BeginEntry();
        }

        skills();
        foreach (var character in BattleCharacterDict.Values)
        {
            character.Data.EndEntry();
        }
    }

    /// <summary>Applies all pending effects that are not tied to a hit of an active skill.</summary>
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

    /// <summary>Applies pending effects, gauge and combo changes, then starts the next extra action.</summary>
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
