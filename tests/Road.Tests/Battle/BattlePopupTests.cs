/*
 * Checks which popups appear over a combatant, in what order and for how long. SetPopup and its
 * relatives queue texts and numbers, StartEmitPopup, called through Emit, starts showing a
 * combatant's queue, and Driver moves the time on. The constructor brings a battle to the player's
 * input and waits until the opening popups are gone, because Shown reads whatever is on screen.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Xunit;

namespace Quillfen.Tests;

public sealed class BattlePopupTests : BattleScreenTest
{
    private readonly BattlePopupManager _popups;
    private readonly BattleCharacterData _hero, _enemy;

    public BattlePopupTests()
    {
        StartBattle(101003);
        PlayUntilInput();
        _popups = InScene<BattlePopupManager>();
        PlayUntil(() => Shown() == "", "the start's popups to go");
        (_hero, _enemy) = (Battle.TeamList[3].Data, Battle.EnemyList[0].Data);
    }

    [Fact]
    public void EachCombatantsPopupsFollowEachOtherAfter800MsAndNothingIsQueuedTwice()
    {
        var statuses = Statuses(3);
        var names = statuses.ConvertAll(status => status.GetStatusName());
        _popups.SetPopup(_enemy, statuses);
        // Queuing the same statuses again must add nothing, or names[0] would come round once
        // more.
        _popups.SetPopup(_enemy, statuses);
        _popups.SetPopup(_hero, "くせ");
        _popups.SetPopup(_hero, "くせ");
        _popups.SetGeneralPopup(_hero, "UI_STUN");
        // The enemy is started twice on purpose: the second start must not bring its next popup
        // forward.
        Emit(_enemy, _hero, _enemy);

        // The stun word was queued last for the hero but is shown before the name of the passive
        // skill.
        Assert.Equal(Sorted(names[0], "動けない！"), Shown());
        Driver.Seconds(0.75);
        Assert.Equal(Sorted(names[0], "動けない！"), Shown());
        // At 0.75 s the first popups still stand, and at 1.10 s the second ones do. Two more steps
        // of 0.8 s reach 1.9 s, within the third span of 1.6 to 2.4 s, and 2.7 s, when nothing is
        // left.
        Driver.Seconds(0.35);
        Assert.Equal(Sorted(names[1], "くせ"), Shown());
        Driver.Seconds(0.8);
        Assert.Equal(names[2], Shown());
        Driver.Seconds(0.8);
        Assert.Equal("", Shown());

        // A status that has been shown may be queued again; only those still waiting count as
        // duplicates.
        _popups.SetPopup(_enemy, statuses);
        Emit(_enemy);
        Assert.Equal(names[0], Shown());
    }

    [Fact]
    public void AHitIsOneNumberBetweenItsWordAndItsFirstStatusAndTheNextNumberWaitsForNothing()
    {
        var statuses = Statuses(2);
        _popups.SetPopup(_enemy, "くせ");
        _popups.SetGeneralPopup(_enemy, "UI_CRITICAL");
        _popups.SetPopup(_enemy, new DamagePopupInfo(120, 1.5f), BattlePopupCategory.Damage);
        _popups.SetGeneralPopup(_enemy, "UI_CRITICAL");
        _popups.SetPopup(_enemy, new ChangeHPPopupInfo(80), BattlePopupCategory.Damage);
        _popups.SetPopup(_enemy, statuses);
        Emit(_enemy);
        // The two amounts, 120 and 80, add up to one number, and the word queued twice appears
        // once. The passive skill's name is not among the first to be shown.
        Assert.Equal(["会心！", "200", statuses[0].GetStatusName()], ShownFromTop());

        _popups.SetPopup(_enemy, new ChangeHPPopupInfo(7), BattlePopupCategory.Damage);
        _popups.SetPopup(_enemy, new ChangeHPPopupInfo(-30), BattlePopupCategory.Heal);
        Driver.Frames();
        // Later numbers appear without another Emit, and healing is shown without its minus sign.
        // Other popups may stand beside them.
        Assert.Superset(new HashSet<string> { "200", "7", "30" }, ShownFromTop().ToHashSet());
    }

    [Fact]
    public void DamageIsExactAndItsSizeTellsHowHardItWasAndAPlaceWithoutPoolIsSkipped()
    {
        foreach (var mult in new[] { 1, 1.01f, 0.99f })
        {
            // 16,777,217 is 2^24 + 1, the first whole number that a float cannot hold; passing
            // through one would show 16777216. The factor changes only the size of the text: 48 at
            // exactly 1, 60 above it and 40 below.
            _popups.SetPopup(_enemy, new DamagePopupInfo(16_777_217, mult), BattlePopupCategory.Damage);
            Driver.Frames();
        }

        // This place has no popups of its own, so the healing and the effect must be passed over
        // without an error, and no 5 may appear.
        _hero.PositionId = BattleCharacter.SubPosition;
        _popups.SetHealPopup(_hero, 5);
        InScene<BattleEffectManager>().PlayEffect(EffectType.Heal, _hero);
        Emit(_hero);

        Assert.Equal("16777217 16777217 16777217", Shown());
        Assert.Equal([48, 60, 40], _popups.Object.FindAll<BattlePopupBase>().Select(popup => (int)popup.Text.FontSize!));
    }

    [Fact]
    public void NamesOfPassiveSkillsGiveWayToAHeldSkillAndThenFollowOneByOne()
    {
        Hold(0);
        _popups.SetPopup(_enemy, "くせ");
        _popups.SetPopup(_enemy, "ならい");
        _popups.SetPopup(_enemy, new HealPopupInfo(5), BattlePopupCategory.Heal);
        Emit(_enemy);
        // While the finger holds the skill, the names wait but the number is shown.
        Assert.Equal("5", Shown());
        Driver.Seconds(1.1);
        Assert.Equal("", Shown());

        Release();
        // Letting go starts the waiting names at once, in the order in which they were queued.
        Assert.Equal("くせ", Shown());
        Driver.Seconds(1.1);
        Assert.Equal("ならい", Shown());
    }

    /// <summary>
    /// Ordinal order makes the comparison independent of the order on screen and of the machine's
    /// culture.
    /// </summary>
    private static string Sorted(params string[] texts) => string.Join(' ', texts.Order(StringComparer.Ordinal));

    /// <summary>Statuses of different names from the team's skills.</summary>
    private static List<SkillEffectBase> Statuses(int count) =>
    [
        .. Battle.TeamList.SelectMany(hero => hero.Skill.Skills).SelectMany(skill => skill.Effects).Select(entry => entry.SkillEffectBase)
            .Where(effect => effect.HasStatus() && !effect.GetPersistence()).DistinctBy(effect => effect.GetStatusName()).Take(count),
    ];

    private string Shown() => Sorted([.. ShownFromTop()]);

    private IEnumerable<string> ShownFromTop() =>
        _popups.Object.FindAll<BattlePopupBase>().OrderByDescending(popup => popup.Place.Position.Y).Select(popup => popup.Text.Value);

    private void Emit(params BattleCharacterData[] combatants)
    {
        Array.ForEach(combatants, combatant => _popups.StartEmitPopup(combatant.BattleId));
        Driver.Frames();
    }
}
