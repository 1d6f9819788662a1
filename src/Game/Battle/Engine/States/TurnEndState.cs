/*
 * Runs the end-of-turn passives and statuses, pauses if they changed anybody's HP, and saves
 * unless the battle has ended.
 */
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

public sealed class TurnEndState : IBattleState
{
    // Long enough to see whom the turn's end has hurt or healed.
    private const int ChangeHpDelay = 500;

    public async Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        var characters = battle.GetAllCharacter();
        // Taken before the passives, so their changes count too. Values are paired by position:
        // 300 then 280 causes the pause, while a loss and an equal gain cancel out and do not.
        var before = Array.ConvertAll(characters, static character => character.Data.NowHp);
        battle.PlayAllCharacterPassiveSkill(SkillTiming.TurnEnd);
        ExecStatuses(battle, EffectTiming.OnTurnEnd);
        if (characters.Zip(before).Any(static pair => pair.First.Data.NowHp != pair.Second))
        {
            await battle.Clock.Delay(ChangeHpDelay);
            await battle.PlayCutin();
        }

        ExecStatuses(battle, EffectTiming.AfterTurnEnd);
        battle.SettleGauges();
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
            // Checked for each character in each pass, so one that fell in the OnTurnEnd pass gets
            // no AfterTurnEnd effects.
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
