namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Raises the combo.</summary>
public sealed class ComboPlus : ImmediateEffect
{
    protected override void Act(BattleCharacterData receiver) => BattleDataHolder.Instance.Send(
        new ComboMessage(Invoker, ((ValueProperties)Property).Value, FromSkill: true));
}

/// <summary>Lets every effect that raises the combo raise it further, until the battle ends.</summary>
public sealed class AddPlusCombo : ImmediateEffect
{
    protected override void Act(BattleCharacterData receiver) =>
        BattleDataHolder.Instance.PlusAddCombo(((ValueProperties)Property).Value, StatusId);
}
