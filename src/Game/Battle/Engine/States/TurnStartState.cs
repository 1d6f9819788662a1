using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

public sealed class TurnStartState : IBattleState
{
    public async Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        await battle.PlayCutin();
        battle.NowTurn.Value++;
        if (battle.IsBattleEnd())
        {
            return;
        }

        if (battle.Stage is { } stage)
        {
            await stage.PlayTurnView();

            // A reserve only takes the place of somebody whose fall has been announced.
            await stage.WaitForFalls();
        }

        battle.AppearAtFirstTurn();
        await battle.EmitSubCharacter.EmitMessages();
        battle.PlayAllCharacterPassiveSkill(SkillTiming.TurnStart);
        foreach (var living in battle.GetLivingCharacters())
        {
            living.Data.ExecuteTemporaryDamageCalculation();
        }

        foreach (var living in battle.GetLivingCharacters())
        {
            living.Data.SetStatus();
        }

        foreach (var living in battle.GetLivingCharacters())
        {
            living.Data.ExecStatusEffect(EffectTiming.OnTurnStart);
        }

        // Together with the order it would make the first turn one long frame.
        await battle.Clock.Frames(1);
        Messenger.Publish(new StateEndMessage(new DecideOrderState()));
    }
}
