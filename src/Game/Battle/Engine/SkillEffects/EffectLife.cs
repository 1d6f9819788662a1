namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>What befalls one effect in battle; the links of its chain share it.</summary>
sealed class EffectLife
{
    int nowTurn;
    ReactiveProperty<int>? nowTurnReact;

    /// <summary>The battle id of who sent the effect. Without a sender it is 0, which is a combatant too.</summary>
    public int InvokerId { get; init; }

    public BattleCharacterData? ReceiverData { get; set; }

    public int NowTurn
    {
        get => nowTurn;
        set
        {
            nowTurn = value;
            if (nowTurnReact != null) nowTurnReact.Value = value;
        }
    }

    // Most effects are never looked at.
    public ReadOnlyReactiveProperty<int> NowTurnReact => nowTurnReact ??= new ReactiveProperty<int>(nowTurn);
}
