namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>The mutable state of one effect instance, shared by the links of its chain.</summary>
internal sealed class EffectLife
{
    private int _nowTurn;
    private ReactiveProperty<int>? _nowTurnReact;

    /// <summary>The sender's battle id. It is 0 without a sender, which is also a valid battle id.</summary>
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

    // Created lazily: most effects never have a subscriber.
    public ReadOnlyReactiveProperty<int> NowTurnReact => _nowTurnReact ??= new ReactiveProperty<int>(_nowTurn);
}
