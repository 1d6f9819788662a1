using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

public sealed class TurnEndState : IBattleState
{
    // Long enough to see what poison and the like have done.
    private const int ChangeHpDelay = 500;

    public async Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        battle.PlayAllCharacterPassiveSkill(SkillTiming.TurnEnd);
        var changesHp = battle.GetAllCharacter().Any(character => character.HasChangeHpStatus());
        ExecStatuses(battle, EffectTiming.OnTurnEnd);
        if (changesHp)
        {
            await battle.Clock.Delay(ChangeHpDelay);
            await battle.PlayCutin();
        }

        ExecStatuses(battle, EffectTiming.AfterTurnEnd);

        // Pending gauge and combo changes are not saved, so apply them first. A change of the combo can grant View.
        battle.ExecGetView();
        battle.ComboModel.ExecCalcCombo();
        battle.ExecGetView();
        if (battle.IsBattleEnd())
        {
            return;
        }

        battle.Save();
        Messenger.Publish(new StateEndMessage(new TurnEndOrderState()));
    }

    private static void ExecStatuses(BattleDataHolder battle, EffectTiming timing)
    {
        foreach (var character in battle.GetAllCharacter())
        {
            if (!character.IsAlive)
            {
                continue;
            }

            character.Data.ExecStatusEffect(timing);
            character.Data.ExecuteTemporaryDamageCalculation();
            character.Data.SetStatus();
        }
    }
}
