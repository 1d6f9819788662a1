using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>
/// The particle effects over the combatants, and the light under the one who is choosing. The particles are made before
/// the first turn, once for every place, so a reserve uses those of the place that it takes.
/// </summary>
public sealed class BattleEffectManager : Component, IBattleEffects, IBattleView
{
    /// <summary>Behind the popups.</summary>
    private const int EffectOrder = 10;

    /// <summary>Seconds after which an effect stops emitting.</summary>
    private const float EffectSeconds = 1;

    /// <summary>From an effect's anchor to where the ground drawn in it meets the combatant's feet, in world units.</summary>
    private static readonly Vector2 ToGround = new(0, -0.35f);

    /// <summary>Damage over time has a sound, but no particles.</summary>
    private static readonly Dictionary<EffectType, (string? Particles, string? Sound)> Types = new()
    {
        [EffectType.Damage] = ("hit_sparks", null),
        [EffectType.Heal] = ("effect_heal", "se_heal2"),
        [EffectType.PowerUp] = ("effect_buff", "se_viewUp"),
        [EffectType.PowerDown] = ("effect_debuff", "se_debuff"),
        [EffectType.DotDamage] = (null, "se_se_smallDamage"),
        [EffectType.MoreTurn] = ("effect_extra_turn", "se_moreTurn"),
    };

    private static readonly Dictionary<Element, string> Blows =
        Enum.GetValues<Element>().ToDictionary(element => element, element => "effect_hit_" + element.ToString().ToLowerInvariant());

    private readonly Dictionary<(int PositionId, bool IsEnemy, string? Address), ParticleEmitter> _particlePool = [];
    private readonly List<ParticleEmitter> _moreTurnEffects = [];

    [Fill] public SceneObject EffectArea { get; set; } = null!;
    [Fill] public TurnEffectView TurnEffects { get; set; } = null!;

    public async Task Prepare(BattleDataHolder battle)
    {
        var addresses = Blows.Values.Concat(Types.Values.Select(type => type.Particles).OfType<string>()).ToList();
        var templates = await Task.WhenAll(addresses.Select(this.LoadOrSkip<Template>));
        foreach (var character in battle.GetAllCharacter().DistinctBy(character => (character.PositionId, character.IsEnemy)))
        {
            foreach (var (address, template) in addresses.Zip(templates))
            {
                SetEffect(address, template, character.PositionId, character.IsEnemy);
            }
        }
    }

    public void PlayEffect(EffectType type, BattleCharacterData over)
    {
        var (particles, sound) = Types[type];
        if (sound != null)
        {
            Audio.PlaySE(sound);
        }

        if (Find(particles, over) is { } emitter)
        {
            Play(emitter).Forget();
        }
    }

    /// <summary>Shows the effect with which an attack of an element lands.</summary>
    public void PlayBlow(Element element, BattleCharacterData over, float scale)
    {
        if (Find(Blows[element], over) is { } emitter)
        {
            emitter.Place.Scale = new Vector2(scale);
            emitter.Play();
        }
    }

    public void AddMoreTurnEffect(BattleCharacterData over)
    {
        if (Find(Types[EffectType.MoreTurn].Particles, over) is { } emitter)
        {
            _moreTurnEffects.Add(emitter);
        }
    }

    public void PlayMoreTurnEffect()
    {
        foreach (var emitter in _moreTurnEffects)
        {
            Play(emitter).Forget();
        }

        _moreTurnEffects.Clear();
    }

    public void EmitTurnEffect(BattleCharacter character) => TurnEffects.Show(character).Forget();

    public void TurnEffectOff() => TurnEffects.Hide();

    private void SetEffect(string address, Template? template, int positionId, bool isEnemy)
    {
        if (template?.Create<ParticleEmitter>(EffectArea) is { } emitter)
        {
            emitter.Place.Position = BattlePositionConstants.Instance.GetEffectTransform(positionId, isEnemy) + ToGround;
            emitter.Layer = DrawLayers.Front;
            emitter.Order = EffectOrder;
            _particlePool[(positionId, isEnemy, address)] = emitter;
        }
    }

    private ParticleEmitter? Find(string? address, BattleCharacterData over) =>
        _particlePool.GetValueOrDefault((over.PositionId, over.IsEnemy, address));

    private async Task Play(ParticleEmitter emitter)
    {
        emitter.Play();
        await DelayScaled(EffectSeconds);
        emitter.Stop();
    }
}
