/*
 * Checks the conditions under which effects fire, each against one fixed battle situation. A row
 * names a trigger class with its arguments and the expected answers for six pairs of sender and
 * receiver. The test builds the situation step by step, remembers the id of one buff so that rows
 * can refer to it by name, creates the trigger from JSON through the factory and joins its six
 * answers into a string of digits. Conditions about the whole battle, such as turn, combo or View,
 * hold even for the pair of nobody, while those about a combatant or an effect fail there.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

public class TriggerTests : BattleTest
{
    /// <summary>
    /// Maps a name used in the rows to a status id that is known only once the test has given the
    /// status, so it must be filled before Create reads the condition.
    /// </summary>
    private readonly Dictionary<string, int> _statuses = [];

    /// <summary>
    /// Turn 5 with 3 combos and 20 View. The hero (H) is of fire, has 499 of 1000 HP, two buffs and a debuff, and acts
    /// now. The enemy (E) has acted; it has a buff, two debuffs and a system effect, and what is announced will fell
    /// it. Another enemy stands by it. Of the hero's side only somebody fallen (F) is left. The digits are for the
    /// senders and receivers HE, EH, HH, HF, FH, and nobody.
    /// </summary>
    [Theory]
    [InlineData("MinComboTrigger 3", "111111")]
    [InlineData("MinComboTrigger 4", "000000")]
    [InlineData("MaxComboTrigger 3", "111111")]
    [InlineData("MaxComboTrigger 2", "000000")]
    [InlineData("TurnTrigger 5", "111111")]
    [InlineData("TurnTrigger 6", "000000")]
    [InlineData("TurnDontExecTrigger 5", "111111")]
    [InlineData("TurnDontExecTrigger 4", "000000")]
    [InlineData("ViewTrigger 20", "111111")]
    [InlineData("ViewTrigger 21", "000000")]
    [InlineData("ViewDontExecTrigger 20", "111111")]
    [InlineData("ViewDontExecTrigger 19", "000000")]
    [InlineData("MinHPTrigger 49", "111100")]
    [InlineData("MinHPTrigger 50", "010000")]
    [InlineData("MaxHPTrigger 49", "101110")]
    [InlineData("PinchExecTrigger", "101110")]
    [InlineData("NotPinchExecTrigger", "010000")]
    [InlineData("ReceiverPinchExecTrigger", "011110")]
    [InlineData("ReceiverNotPinchExecTrigger", "100000")]
    [InlineData("OwnStatusTrigger buff", "101100")]
    [InlineData("EnemyStatusTrigger buff", "011010")]
    [InlineData("OwnBuffNumberExecTrigger 1", "101100")]
    [InlineData("OwnBuffNumberExecTrigger 0 buff", "101100")]
    [InlineData("OwnBuffNumberExecTrigger 1 buff", "000000")]
    [InlineData("OwnBuffNumberDontExecTrigger 1", "010010")]
    [InlineData("OwnDeBuffNumberExecTrigger 1", "010000")]
    [InlineData("OwnDeBuffNumberDontExecTrigger 1", "101110")]
    [InlineData("OwnSystemStatusNumberExecTrigger 0", "010000")]
    [InlineData("OwnSystemStatusNumberDontExecTrigger 0", "101110")]
    [InlineData("EnemyBuffNumberExecTrigger 1", "011010")]
    [InlineData("EnemyBuffNumberDontExecTrigger 1", "100100")]
    [InlineData("EnemyDeBuffNumberExecTrigger 1", "100000")]
    [InlineData("EnemyDeBuffNumberDontExecTrigger 1", "011110")]
    [InlineData("EnemySystemStatusNumberExecTrigger 0", "100000")]
    [InlineData("EnemySystemStatusNumberDontExecTrigger 0", "011110")]
    [InlineData("OwnElementExecTrigger fire", "101100")]
    [InlineData("OwnElementDontExecTrigger fire", "010010")]
    [InlineData("TargetElementExecTrigger fire", "011010")]
    [InlineData("TargetElementDontExecTrigger fire", "100100")]
    [InlineData("AboveSpdValueTrigger 99", "101100")]
    [InlineData("AboveSpdValueTrigger 100", "000000")]
    [InlineData("BelowSpdValueTrigger 99", "010010")]
    [InlineData("BelowSpdValueTrigger 100", "111110")]
    [InlineData("KillExecTrigger", "100000")]
    [InlineData("InvokerAliveTrigger", "111100")]
    [InlineData("ReceiverAliveTrigger", "111010")]
    [InlineData("InvokerTemporaryAliveTrigger", "101100")]
    [InlineData("ReceiverTemporaryAliveTrigger", "011010")]
    [InlineData("NowAttackingTrigger", "101100")]
    [InlineData("BeforeSkillTrigger", "011010")]
    [InlineData("AfterSkillTrigger", "100100")]
    [InlineData("BeforeSkillTriggerWithoutInvoker", "010010")]
    [InlineData("AfterSkillTriggerWithoutInvoker", "101100")]
    [InlineData("TargetIsOwnTrigger", "001000")]
    [InlineData("TargetNotOwnTrigger", "110110")]
    [InlineData("ExistPinchTeamCharacterTrigger", "101110")]
    [InlineData("ExistNotPinchTeamCharacterTrigger", "010000")]
    [InlineData("ExistPinchTeamCharacterTriggerWithoutInvoker", "000010")]
    [InlineData("ExistNotPinchTeamCharacterTriggerWithoutInvoker", "010000")]
    [InlineData("OwnTeamCountTrigger 1", "101110")]
    [InlineData("EnemyTeamCountTrigger 1", "010000")]
    [InlineData("InvokerOfficeTrigger 7", "101100")]
    [InlineData("ReceiverOfficeTrigger 7", "011010")]
    [InlineData("ReceiverBaseRankTrigger 3", "011010")]
    [InlineData("RemainInternalTurnTrigger 2", "111110")]
    [InlineData("RemainInternalTurnTrigger 1", "000000")]
    [InlineData("RemainNowTurnTrigger 3", "111110")]
    [InlineData("RemainNowTurnTrigger 2", "000000")]
    public void AConditionLooksAtItsOwnSideAndNeedsSomebodyThere(string condition, string expected)
    {
        // The speeds show which bounds are strict. The hero's 100 is above 99 but not above 100,
        // yet it passes BelowSpdValueTrigger 100. The enemy's 50 and the fallen hero's 90 pass
        // that trigger at 99 as well.
        var (hero, enemy, fallen) = (CreateHero(), Enemy(agility: 50, element: Element.Water), Hero(agility: 90));
        Enemy();
        // The number conditions ask for more than their value: two buffs pass
        // OwnBuffNumberExecTrigger 1, and the enemy's single buff does not. With a status id only
        // that status is counted, so one buff passes 0 but not 1.
        Give(hero, StatusType.Buff, StatusType.Buff, StatusType.DeBuff);
        Give(enemy, StatusType.Buff, StatusType.DeBuff, StatusType.DeBuff, StatusType.SystemEffect);
        var effect = hero.Data.NowOwnEffectReact.First(status => status.GetStatusType() == StatusType.Buff);
        Battle.SetNowAttackCharacter(Battle.BattleOrderModel.DecideOrder());
        Battle.Send(new RemoveOrderMessage(enemy));
        Battle.Send(new RemoveOrderMessage(fallen));
        // 499 of 1000 is 49.9 percent, which fails a minimum of 50 and passes a maximum of 49, so
        // the fraction is dropped before comparing.
        SetHp(hero, 499);
        // The fallen hero still fails a minimum HP and passes a maximum, but is left out of team
        // counts and of the search for teammates in a pinch. That is why OwnTeamCountTrigger 1
        // holds for the hero's side.
        SetHp(fallen, 0);
        // Only the announced HP drops to nothing. NowHp stays full, so the enemy passes
        // InvokerAliveTrigger and NotPinchExecTrigger but fails InvokerTemporaryAliveTrigger.
        enemy.Data.ChangeBeforeCalculateHp(1000);
        (Battle.NowTurn.Value, Battle.ComboModel.NowCombo.Value) = (5, 3);
        Battle.ViewHolder.SetView(20);
        // Lowers the internal count to 2 and leaves the other at 3, so that the rows for
        // RemainInternalTurnTrigger and RemainNowTurnTrigger can tell the two apart.
        effect.DecreaseInternalNowTurn();
        _statuses["buff"] = effect.StatusId;

        var trigger = Create(condition.Split(' '));
        (BattleCharacter?, BattleCharacter?)[] pairs =
            [(hero, enemy), (enemy, hero), (hero, hero), (hero, fallen), (fallen, hero), (null, null)];

        // The pair of nobody also goes without an effect, which is why the conditions on remaining
        // turns end in 0.
        Assert.Equal(expected, string.Concat(pairs.Select(pair =>
            trigger.Check(pair.Item1, pair.Item2, pair.Item1 is null ? null : effect) ? 1 : 0)));
    }

    /// <summary>
    /// The office and card tables get entries that match the record, by the name "Seven" and by its
    /// StockId, so that the office conditions can find 7 and the base rank condition 3.
    /// </summary>
    private BattleCharacter CreateHero()
    {
        AffiliationOfficeMaster.SetData(new AffiliationOfficeMaster { OfficeId = 7, OfficeName = "Seven" });
        var record = Record(1000, 1000, 100, 0, Element.Fire, []);
        record.AffiliationOffice = "Seven";
        CardMaster.SetData(new CardMaster { CardId = 1, StockId = record.StockId, StockOrder = 1, Rarity = 3 });
        var hero = new BattleCharacter(record, 0, isSub: false, isEnemy: false, isBoss: false);
        Battle.AddCharacter(hero);
        return hero;
    }

    private void Give(BattleCharacter holder, params StatusType[] types) =>
        Use(holder, holder, [.. types.Select(type => Status("NoneEffect", type: type, target: Target.Own))]);

    /// <summary>
    /// Fills in the same four keys for whichever class is named. The element is Fire in each case,
    /// so a row's "fire" is there for the reader and does not reach the trigger as its value.
    /// </summary>
    private EffectTrigger Create(string[] condition) => EffectTriggerFactory.CreateEffectTrigger(new JObject
    {
        ["class"] = condition[0],
        ["value"] = Read(condition.ElementAtOrDefault(1)),
        ["statusId"] = Read(condition.ElementAtOrDefault(2)),
        ["element"] = (int)Element.Fire,
    })!;

    /// <summary>
    /// A missing argument becomes 0, which as a status id means that no particular status is asked
    /// for. A name in _statuses gives its id, and other text must be a number or int.Parse throws.
    /// </summary>
    private int Read(string? text) =>
        text is null or "fire" ? 0 : _statuses.TryGetValue(text, out var id) ? id : int.Parse(text);
}
