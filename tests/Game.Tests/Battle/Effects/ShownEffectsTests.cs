/*
 * Tests which popups, effects and sounds a skill or status causes, over whom and in what order.
 * Screen stands in for all three outputs and writes them into one list, so a single string shows
 * the order across them. An entry is the combatant's number, a colon and what was shown: "!" marks
 * an effect and "=" a number. Each test acts once through Use or ExecStatusEffect and compares the
 * whole string, so anything shown too often or too early fails as well.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>
/// What effects show over combatants and let be heard. The sender is number 0, the receiver number 1; both have 1000 HP
/// and 100 attack.
/// </summary>
public class ShownEffectsTests : EffectTest
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so every case starts with an empty
    /// list.
    /// </summary>
    private readonly Screen _screen = new();

    public ShownEffectsTests()
    {
        Battle.Popups = _screen;
        Battle.Effects = _screen;
        Battle.Sounds = _screen;
    }

    [Theory]
    [InlineData("Damage", "{}", "1:Damage! 1:Damage=100")]
    [InlineData("AbsorbDamage", "{healMult: 50}", "0:Heal! 0:Heal=50 1:Damage! 1:Damage=100")]
    [InlineData("Heal", "{value: 50}", "1:Heal! 1:Heal=50")]
    [InlineData("ChangeHp", "{value: 5}", "1:Damage=50 se_shoot")]
    [InlineData("ChangeHp", "{value: -5}", "1:Heal=-50 se_heal")]
    [InlineData("ChangeHp", "{}", "1:Heal=0 se_heal")]
    [InlineData("ItemEffectMark", "{}", "1:PowerUp!")]
    [InlineData("MoreTurn", "{}", "1:MoreTurn!")]
    public void ImmediateEffectsAreSeenWhenTheyLand(string name, string parameter, string shown)
    {
        var (hero, enemy) = (Hero(attack: 100), Enemy());

        // The effect comes before its number, and AbsorbDamage shows the sender's healing before
        // the hit. ChangeHp shows 5% of 1000 HP with a sound; its number is negative when it
        // heals, and a change of 0 is shown as healing.
        Use(hero, enemy, Once(name, Json(parameter)));

        Assert.Equal(shown, _screen.ToString());
    }

    [Theory]
    [InlineData("Damage", 200, "1:UI_CRITICAL 1:Damage! 1:Damage=150")]
    [InlineData("Damage", 50, "1:UI_DODGE 1:Damage! 1:Damage=50")]
    [InlineData("ElementPenetrateDamage", 200, "1:UI_CRITICAL 0:UI_CRITICAL 1:Damage! 1:Damage=150")]
    [InlineData("ElementPenetrateDamage", 50, "1:UI_DODGE 1:Damage! 1:Damage=50")]
    public void LuckIsShownOverWhomItConcerns(string name, int speed, string shown)
    {
        var (hero, enemy) = (Hero(attack: 100, agility: speed), Enemy(agility: 100));
        // Both statuses are there in every case and only the speed differs. A faster attacker
        // lands the critical hit, 100 × 1.5 = 150; a slower one is dodged and deals 50.
        // ElementPenetrateDamage shows a critical over the sender too.
        Give(hero, "Critical", "{mult: 150}");
        Give(enemy, "SpdRateEmitDefence", "{mult: 50}");

        Use(hero, enemy, Once(name));

        Assert.Equal(shown, _screen.ToString());
    }

    [Theory]
    [InlineData("Heal", "{value: 50}", EffectTiming.OnTurnEnd, "1:Heal=50 se_heal")]
    [InlineData("ChangeHp", "{value: 5}", EffectTiming.OnTurnEnd, "1:Damage=50 se_shoot")]
    [InlineData("Burst", "{value: 33}", EffectTiming.Defenced, "1:Damage=33 se_shoot")]
    [InlineData("Burst", "{}", EffectTiming.Defenced, "")]
    [InlineData("SkillSkip", "{}", EffectTiming.AfterSkill, "1:UI_STUN")]
    public void StatusesAreSeenWhenTheyAct(string name, string parameter, EffectTiming moment, string shown)
    {
        var (hero, enemy) = (Hero(attack: 100), Enemy());
        // Sent by the hero but carried by the enemy, over whom everything appears. A status shows
        // its number and a sound, without the effect seen on arrival. A Burst of 0 shows nothing.
        Give(enemy, Status(name, Json(parameter)), invoker: hero);

        enemy.Data.ExecStatusEffect(moment);

        Assert.Equal(shown, _screen.ToString());
    }

    [Fact]
    public void APassivesStatusIsShownOnceAtAHitThatRaisesTheCombo()
    {
        // The passive answers the hit by giving its owner a status. Its sign must come once, after
        // the damage, although the hit also raises the combo.
        var anger = Skill(Target.Own, SkillTiming.Damaged, 0, Status("MultipleAttack", new { value = 120 }, Target.Own));
        var (hero, enemy) = (Hero(attack: 100), Enemy(skills: [anger]));

        Use(hero, enemy, Once("Damage"));

        Assert.Equal("1:Damage! 1:Damage=100 1:PowerUp!", _screen.ToString());
    }

    /// <summary>Nobody is there to join in.</summary>
    [Theory]
    [InlineData("Damage")]
    [InlineData("Heal")]
    [InlineData("ChangeHp")]
    public void ALinkWithinAnExtraActionThatCannotBeginNeitherActsNorShows(string name)
    {
        var (hero, enemy) = (Hero(attack: 100), Enemy());
        Wound(enemy, 300);
        var links = new[] { Link(name, new { value = 50 }), Link("RandomTeamAttack") };

        // The link listed first depends on the extra action after it. As that cannot begin, the HP
        // stays at 1000 - 300 and nothing is shown.
        Use(hero, enemy, Entry(new SkillEffectJsonBase { IsTemporary = true, Effects = [.. links] }));

        Assert.Equal(("", 700), (_screen.ToString(), enemy.Data.NowHp));
    }

    /// <summary>Notes everything in its order.</summary>
    private sealed class Screen : IBattlePopups, IBattleEffects, IBattleSounds
    {
        private readonly List<string> _shown = [];

        public override string ToString() => string.Join(' ', _shown);

        /// <summary>
        /// Writes the category with the effect's own number, as in "1:Damage=100".
        /// </summary>
        public void SetPopup(BattleCharacterData over, SkillEffectBase effect, BattlePopupCategory category) =>
            Note(over, $"{category}={GetNumber(effect)}");

        public void SetHealPopup(BattleCharacterData over, int value) => Note(over, $"Heal={value}");

        public void SetGeneralPopup(BattleCharacterData over, string textKey) => Note(over, textKey);

        public void PlayEffect(EffectType type, BattleCharacterData over) => Note(over, type + "!");

        public void AddMoreTurnEffect(BattleCharacterData over) => Note(over, "MoreTurn!");

        /// <summary>
        /// A sound belongs to no combatant, so it is noted without a number.
        /// </summary>
        public void PlaySE(string name) => _shown.Add(name);

        /// <summary>
        /// From here on calls are accepted but not noted, so the expected strings say nothing about
        /// them.
        /// </summary>
        public void SetPopup(BattleCharacterData over, IReadOnlyList<SkillEffectBase> statuses) { }

        public void SetPopup(BattleCharacterData over, string skillName) { }

        public void StartEmitPopup(int battleId) { }

        public void ForceEmitPopup(int battleId) { }

        public void PlayMoreTurnEffect() { }

        public void EmitTurnEffect(BattleCharacter character) { }

        public void TurnEffectOff() { }

        public void PlayVoice(BattleCharacter character, VoiceKind kind) { }

        public void PlayVoice(string address) { }

        public void PlayBGM(string address) { }

        /// <summary>
        /// An effect of another type throws, so an unexpected number popup fails the test at once.
        /// </summary>
        private static int GetNumber(SkillEffectBase effect) => effect switch
        {
            Damage damage => damage.DamageValue(),
            Heal heal => heal.GetHealValue(),
            ChangeHp change => change.AppliedValue,
            Burst burst => burst.GetValue(),
            _ => throw new ArgumentOutOfRangeException(nameof(effect)),
        };

        private void Note(BattleCharacterData over, string what) => _shown.Add($"{over.BattleId}:{what}");
    }
}
