namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>What befalls one effect in battle; the links of its chain share it.</summary>
internal sealed class EffectLife
{
    private int _nowTurn;
    private ReactiveProperty<int>? _nowTurnReact;

    /// <summary>The battle id of who sent the effect. Without a sender it is 0, which is a combatant too.</summary>
    public int InvokerId { get; init; }

    public BattleCharacterData? ReceiverData { get; set; }

    public int NowTurn
    {
        get => _nowTurn;
        set
        {
            _nowTurn = value;
            if (_nowTurnReact != null)
            {
                _nowTurnReact.Value = value;
            }
        }
    }

    // Most effects are never looked at.
    public ReadOnlyReactiveProperty<int> NowTurnReact => _nowTurnReact ??= new ReactiveProperty<int>(_nowTurn);
}
