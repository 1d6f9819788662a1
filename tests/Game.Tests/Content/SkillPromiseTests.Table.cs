/*
 * Lists what the skill texts promise, each with a short scene that can be played both ways. The
 * function of a row prepares the characters, acts, and returns one number, such as HP lost, VIEW
 * gathered, actions left or targets found. With isMet false, the moment that the text names does
 * not come about, so the two expected numbers show what the promise is worth. The scenes change
 * the shared Battle and its characters, so each run counts on a battle that no other scene has
 * touched.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Tests;

// The table: for the effect or the timing, a skill that has it, how its text names the moment, and what is seen otherwise and then.
public sealed partial class SkillPromiseTests
{
    /// <summary>
    /// The first number belongs to isMet false, the second to true. Most rest on the same footing:
    /// a plain hit takes 1000, full HP is 10000, and an attack gathers 100 VIEW. So 30% of attack
    /// is 300, and 5% of HP is 500.
    /// </summary>
    private static readonly Promise[] Promises =
    [
        // Damage
        new("SpdDeferenceDamage", "速達", "速度の差だけ重くなる", 880, 1760, (t, isMet) => t.Cast(t.Quicken(t._enemy, isMet ? 100 : 0))),
        new("StatusNumDamage", "影縫い", "相手の弱体の数だけ重くなる", 1300, 1495, (t, isMet) =>
        {
            // A status is given in both cases and just its kind differs, which shows that buffs do
            // not count: 1300 * 1.15 = 1495.
            t.Give(t._enemy, "NoneEffect", type: isMet ? StatusType.DeBuff : StatusType.Buff);
            return t.Cast();
        }),
        new("HealthDamage", "根っこの一発", "自分のHPが多いほど重くなる", 2250, 3000, (t, isMet) =>
        {
            Wound(t._hero, isMet ? 0 : 5000);
            return t.Cast();
        }),
        new("ComboDamage", "尺玉・千輪菊", "コンボが続くほど重くなる", 2000, 3000, (t, isMet) =>
        {
            SetState(isMet ? 10 : 0, Plenty);
            return t.Cast();
        }),
        new("NowViewDamage", "あかりへ、まっしぐら", "VIEWが高いほど重くなる", 1150, 1725, (t, isMet) =>
        {
            SetState(0, isMet ? 230 : 30);
            return t.Cast();
        }),
        new("ChangeViewDamage", "喝采のみこみ", "直前に集めたVIEWの3倍のダメージ", 580, 580 + 300, (t, isMet) =>
        {
            // Taking 100 from the base leaves nothing gathered and so the bare 580; otherwise 3 *
            // 100 is added.
            t.Give(t._hero, "ChangeBaseView", $"{{value: {(isMet ? 0 : -100)}}}");
            return t.Cast();
        }),
        new("AddMultDamage", "そこを動くな", "相手がピンチなら+60%", 1700, 2300, (t, isMet) => t.Cast(Hurt(t._enemy, isMet))),
        new("Burst", "仕込み玉", "相手は攻撃されるたびに攻撃力の30%", 0, 300, (t, isMet) =>
        {
            t.Cast();
            // The remainder strips the plain hit, 1000 or with an advantage 1500, and leaves the
            // burst: 1300 % 500 = 300.
            return t.Attack(t._friend, isMet ? t._enemy : t._weak) % 500;
        }),
        new("AllAttack", "全員集合の大パレード", "自分のVIEW技が全体に届く", 0, 1200, (t, isMet) =>
        {
            t.Cast();
            // Measures the opponent who was not aimed at, so a loss there means that the skill
            // reached everybody.
            return Lost(t._rear, () => t.Use(t._hero, t._enemy, Find(isMet ? "くるくる花火" : "速達")));
        }),
        new("Critical", "くるくる花火", "相手より速いほど会心（150%）", 1000, 1500, (t, isMet) =>
        {
            t.Cast();
            return t.Attack(t.Quicken(t._hero, isMet ? 1 : 0), t._enemy);
        }),
        new("SpdRateEmitDefence", "雨の日の足どり", "相手より速いほど身をかわす（ダメージ60%カット", 1000, 400, (t, isMet) =>
        {
            t.Attack(t._enemy, t.Quicken(t._hero, isMet ? 1 : 0));
            // The first attack is not measured; the speed set there still holds for this one, and
            // 60% less leaves 400.
            return t.Attack(t._enemy, t._hero);
        }),
        new("ElementMultAdd", "急所の見つけ方", "得意な属性への攻撃を12%アップ", 1000, 1500 * 112 / 100, (t, isMet) =>
            t.Attack(t._hero, isMet ? t._weak : t._enemy)),
        new("BeforeSkillTriggerMultipleAttack", "二段とび", "出番前の相手へのダメージを30%アップ", 1000, 1300, (t, isMet) =>
        {
            t.Cast();
            // The bonus is for opponents still waiting, so the enemy has acted when the promise is
            // not met.
            return t.Attack(t._hero, Acted(t._enemy, !isMet));
        }),
        new("SpdDifferenceMultipleAttack", "追いつけるなら", "相手と速度の差があるほど与えるダメージが増える", 1000, 1250, (t, isMet) =>
            t.Attack(t._hero, t.Quicken(t._enemy, isMet ? 100 : 0))),
        new("SpdDifferenceMultipleDefence", "おいかぜ", "相手と速度の差があるほど受けるダメージが減る", 1000, 750, (t, isMet) =>
        {
            t.Cast();
            // Here the gap itself is the promise. The cast gives the friend a lead, which 25 for
            // the enemy evens out, so the met case is the one with 0.
            return t.Attack(t.Quicken(t._enemy, isMet ? 0 : 25), t._friend);
        }),

        // Attack and defence
        new("HealthMultipleAttack", "がけっぷちの底力", "HPが少ないほどアップ", 1000, 1170, (t, isMet) =>
        {
            Wound(t._hero, isMet ? 5000 : 0);
            return t.Attack(t._hero, t._enemy);
        }),
        new("StatusNumberMultipleAttack", "足なみそろえて", "強化ひとつにつき5%アップ", 1000, 1050, (t, isMet) =>
        {
            t.Give(t._hero, "NoneEffect", type: isMet ? StatusType.Buff : StatusType.DeBuff);
            return t.Attack(t._hero, t._enemy);
        }),
        new("ComboMultipleAttack", "「たまや」の声", "コンボひとつにつき1%アップ", 1000, 1100, (t, isMet) => t.AttackAt(isMet ? 10 : 0, 0)),
        new("HighestComboMultipleAttack", "つみかさね", "コンボに応じて最大130%", 1000, 1300, (t, isMet) => t.AttackAt(isMet ? 12 : 0, 0)),
        new("ViewPowerMultipleAttack", "永遠の一コマ", "VIEWに応じて最大140%", 1100, 1400, (t, isMet) => t.AttackAt(0, isMet ? 300 : 0)),
        new("HighestViewPowerMultipleAttack", "ふっとう寸前", "VIEWに応じて最大125%", 1080, 1250, (t, isMet) => t.AttackAt(0, isMet ? 250 : 0)),
        new("ViewPowerMultipleDefence", "残像", "VIEWに応じて最大25%カット", 1000, 750, (t, isMet) => t.AttackedAt(isMet ? 300 : 0)),
        new("HighestViewPowerMultipleDefence", "ゆっくり再生", "VIEWに応じて最大25%カット", 920, 750, (t, isMet) => t.AttackedAt(isMet ? 250 : 0)),
        new("PersistenceIconChangeMultipleAttack", "祭りは終わらない", "HPが50%以下なら", 1000, 1250, (t, isMet) =>
        {
            // Tests the edge: losing 5000 leaves exactly 50%, which still counts, while 4900
            // leaves 51%.
            Wound(t._hero, isMet ? 5000 : 4900);
            return t.Attack(t._hero, t._enemy);
        }),
        new("PersistenceIconChangeMultipleDefence", "濡れた帆布", "3ターン目まで", 1000, 750, (t, isMet) =>
        {
            // Turn 3 is the last that counts.
            Battle.NowTurn.Value = isMet ? 3 : 4;
            return t.Attack(t._enemy, t._hero);
        }),

        // Healing and life
        new("HealExecDefenced", "大入り大浴場", "ダメージを受けるたび攻撃力の30%回復し、どんな一撃にも持ちこたえる", 0, 300, (t, isMet) =>
        {
            t.Cast();
            Wound(t._friend, t._friend.Data.NowHp - 1);
            // The friend has 1 HP left. 1 minus the loss is the HP after the blow: the heal
            // outweighs the hit, the loss is -299, and 300 remain. Without a blow, the end of the
            // turn heals nothing.
            return isMet ? 1 - t.Attack(t._enemy, t._friend) : -Lost(t._friend, EndTurn);
        }),
        new("HealthHeal", "新茶をどうぞ", "自分のHPが多いほど強く", 1690, 2080, (t, isMet) =>
        {
            Wound(t._hero, isMet ? 0 : 5000);
            // A heal is a negative loss, hence the minus. The friend is hurt first, since full HP
            // would leave nothing to heal.
            return -t.Cast(Hurt(t._friend));
        }),
        new("AddMultHeal", "まるごと洗い", "その味方がピンチなら+50%", 600, 1100, (t, isMet) => -t.Cast(Hurt(t._friend, isMet))),
        new("ChangeHpExecBeforeSkill", "かがり火", "動くたび5%", 0, 500, (t, isMet) =>
        {
            t.Cast();
            return Lost(t._enemy, () => t.Attack(isMet ? t._enemy : t._weak, t._hero));
        }),
        new("ChangeViewChangeHp", "目くばせ", "敵を倒すと、自分のHPを直前に集めたVIEWの8倍回復", 0, 800, (t, isMet) =>
        {
            // 9000 leaves 1000 HP, which a plain hit just takes; 8999 leaves the enemy standing
            // with 1. The kill then heals 8 * 100 gathered VIEW.
            Wound(t._enemy, isMet ? 9000 : 8999);
            return -Lost(Hurt(t._hero), () => t.Attack(t._hero, t._enemy));
        }),
        new("Ressurection", "帰り船の灯", "倒れた味方全体をHP50%で呼びもどす", 0, 5000, (t, isMet) =>
        {
            // Losing all 10000 makes the friend fall. One who still stands at half HP gets nothing
            // from this skill.
            Wound(t._friend, isMet ? 10000 : 5000);
            return -t.Cast();
        }),
        new("RessurectOrHeal", "ごはん大盛り無料", "HPを35%回復、倒れていれば呼びもどす", 3500, 3500, (t, isMet) =>
        {
            // Both cases expect 3500: fallen or merely wounded, the friend gains the same.
            Wound(t._friend, isMet ? 10000 : 5000);
            return -t.Cast();
        }),

        // Speed, turns and further actions
        new("MoreTurnExecBeforeSkill", "締め切り前", "ピンチになると、自分は技を使うともう一度動ける", 0, 1, (t, isMet) =>
        {
            // The order must be decided first, so that there are actions to count. The hero's own
            // is then used up, and what is left is the extra one.
            Battle.BattleOrderModel.DecideOrder();
            t.Attack(Hurt(t._hero, isMet), t._enemy);
            return ActionsLeft(Acted(t._hero));
        }),
        new("DeleteTurn", "町じゅうの時計", "このターンの出番をとばす", 1, 0, (t, isMet) =>
        {
            Battle.BattleOrderModel.DecideOrder();
            t.Cast();
            if (!isMet)
            {
                // Moves on to the next turn, where the enemy has its action again; that shows the
                // skip lasts for this turn alone.
                Battle.BattleOrderModel.TurnEndDecideNextOrder();
            }

            return ActionsLeft(t._enemy);
        }),
        new("DeleteTurn", "こんがらがる", "同じターンに二度動けない", 1, 0, (t, isMet) =>
        {
            t.Cast(isMet ? t._enemy : t._weak);
            // Gives the enemy a second action, which would remain after the first if the cast had
            // not hit it.
            t.Use(t._friend, t._enemy, Find("もう一秒、あげる"));
            Battle.BattleOrderModel.DecideOrder();
            t._enemy.Data.ExecStatusEffect(EffectTiming.OnActionStart);
            return ActionsLeft(Acted(t._enemy));
        }),
        new("CounterAttack", "うしろに立つな", "ダメージを受けると、やり返す", 0, 1000, (t, isMet) =>
            Lost(t._enemy, () => t.Attack(t._enemy, isMet ? t._hero : t._friend))),
        new("InvokerSkillTurnExtension", "油をさす手", "自分がかける強化を1ターン長持ちさせる", 3, 4, (t, isMet) =>
        {
            t.Use(isMet ? t._hero : t._friend, t._friend, Find("めざましの鐘"));
            // Reads the friend's first status, so nothing else may be given to the friend before.
            return t._friend.Data.NowOwnEffectReact[0].NowTurnValue;
        }),

        // The gauge that skills are paid from, and the combo
        new("MultipleBaseView", "号外！　号外！+", "味方全体の集客力（ファンを除く）を25%アップ（技2回）", 100, 125, (t, isMet) =>
        {
            t.Cast();
            // The boost lasts for two skills. After one it still holds for the measured attack;
            // after two it is spent.
            Repeat(isMet ? 1 : 2, () => t.Attack(t._friend, t._enemy));
            return Gathered(() => t.Attack(t._friend, t._enemy));
        }),
        new("ChangeViewBeforeCharacterNumber", "しゅっこうのあいず", "出番を待つ味方一人につきVIEWを2アップ", 0, 2, (t, isMet) =>
        {
            // One waiting friend brings 2. The 0 in the other case shows that the hero does not
            // count.
            Acted(t._friend, !isMet);
            return Gathered(() => t._hero.PassiveSkillAction(SkillTiming.ActionStart));
        }),
        new("ViewStock", "めがでた", "足りないときに使えるVIEWを40たくわえる", 40, 0, (t, isMet) =>
        {
            // With an empty gauge the skill is paid from the stock, which drops from 40 to 0; with
            // plenty the stock stays whole.
            SetState(0, isMet ? 0 : Plenty);
            t.Use(t._hero, t._enemy, Find("くるくる花火"));
            return t._hero.Data.GetStockView();
        }),
        new("RemoveGainViewStock", "八十八夜の風", "切れるとVIEWが60アップ", 100, 160, (t, isMet) =>
        {
            t.Cast();
            // Both skills take something away, but Cure leaves this status alone. Its end adds 60
            // to the 100 that using a skill gathers.
            var removal = t.Once(isMet ? "RemoveBuff" : "Cure", new { value = 1, isForce = true }, Target.Own);
            return Gathered(() => t.Use(t._hero, t._hero, removal));
        }),
        new("NotDamageSkillNeedViewChange", "日なたの物干し", "攻撃でない技の必要VIEWを20%ダウン", 100, 80, (t, isMet) => t.CostAfterCast(isHeal: isMet)),
        new("NotDamageSkillNeedViewValueChange", "定価の三倍", "攻撃でない技の必要VIEWを15アップ", 100, 115, (t, isMet) => t.CostAfterCast(isHeal: isMet)),
        new("HighestNeedViewValueChange", "すっくと立つ+", "いちばん強いものだけ", 85, 85, (t, isMet) =>
        {
            // Adds the weaker version of the same effect. The cost must stay at 85, where a sum
            // would push it lower.
            Repeat(isMet ? 1 : 0, () => t.Use(t._hero, t._friend, Find("すっくと立つ")));
            return t.CostAfterCast(isHeal: true);
        }),
        new("AddPlusCombo", "喝采行進曲", "この先、コンボを増やす効果をさらに1アップ", 1, 4, (t, isMet) =>
        {
            t.Cast();
            // Comes after the cast, so that the combo of the cast itself is not counted. The next
            // skill then gives 1, and ComboPlus 2 + 1 more, 4 in all.
            SetState(0, Plenty);
            t.Use(t._friend, t._enemy, t.Once(isMet ? "ComboPlus" : "Damage", new { value = 2 }));
            return Battle.GetComboNumber().CurrentValue;
        }),

        // States
        new("RegistBuffExecBuffed", "はい、ちーず", "次の強化を受けつけない（1回）", 1, 0, (t, isMet) =>
        {
            t.Cast();
            // The guard takes one buff. With a single try nothing gets through; with two, the
            // second one stays.
            Repeat(isMet ? 1 : 2, () => t.Use(t._enemy, t._enemy, Find("めざましの鐘")));
            return t._enemy.Data.NowOwnEffectReact.Snapshot.Count(status => status.GetStatusType() == StatusType.Buff);
        }),
        new("CannotDuplicate", "のりがかわくまで", "同じ状態が重ならない", 160, 130, (t, isMet) =>
        {
            t.Cast();
            var jumper = isMet ? t._enemy : t._friend;
            // Each jump adds 30 speed to 100: the friend reaches 160, while the enemy under the
            // spell keeps one and stops at 130.
            Repeat(2, () => t.Use(jumper, jumper, Find("二段とび")));
            return jumper.Data.GetModifiedAgi();
        }),
        new("SkillSkip", "影縫い", "足止めにする（1回休み、", 1, 0, (t, isMet) =>
        {
            t.Cast();
            // Running the effects that follow a skill uses up the one pause, after which the enemy
            // can act again.
            Repeat(isMet ? 0 : 1, () => t._enemy.Data.ExecStatusEffect(EffectTiming.AfterSkill));
            return t._enemy.CanAction ? 1 : 0;
        }),
        new("Silence", "頭がまっしろ", "VIEW技を封じる", 1, 0, (t, isMet) =>
        {
            t.Cast();
            // Compares a skill that costs VIEW with one that does not; only the first is sealed.
            return new BattleSkill(Find(isMet ? "くるくる花火" : "速達"), t._enemy, 1, null).IsUsable(t._enemy) ? 1 : 0;
        }),

        // The choice of a target
        new("HidePenetration", "丑三つの遠吠え", "隠れた相手も見つける", 2, 3, (t, isMet) =>
        {
            t.Cast();
            t.Give(t._enemy, "Hide");
            // The friend did not cast, and so finds two of the three opponents.
            return t.TargetsOf(isMet ? t._hero : t._friend);
        }),
        new("Penetration", "丑三つの遠吠え", "挑発にのらない", 1, 3, (t, isMet) =>
        {
            t.Cast();
            t.Give(t._enemy, "Provocation");
            // For the friend, the provoking enemy is the sole target left; the hero keeps the
            // choice of three.
            return t.TargetsOf(isMet ? t._hero : t._friend);
        }),
        new("TargetMark", "クローズアップ", "相手がランダムな攻撃の的になる", 3, 1, (t, isMet) =>
        {
            t.Cast();
            return t.TargetsOf(t._hero, isMet ? Target.EnemyRandom : Target.Enemy);
        }),
        new("Aggregation", "ここが岸だ", "自分が全体攻撃をまとめて受ける", 1000, 0, (t, isMet) =>
        {
            t.Cast();
            // An attack on all goes to the hero and spares the friend, whereas one aimed at the
            // friend still hits for 1000.
            return Lost(t._friend, () => t.Use(t._enemy, t._friend, t.Once("Damage", null, isMet ? Target.EnemyAll : Target.Enemy)));
        }),
        new("AimHighestTurnViewChargeCharacter", "目立つ仲間へ", "このターンにVIEWをいちばん集めた味方", 0, 1, (t, isMet) =>
        {
            // Whoever attacks gathers the most VIEW this turn. The result tells whom the automatic
            // aim picks: 0 the hero, 1 the friend.
            t.Attack(isMet ? t._friend : t._hero, t._enemy);
            return t.AimInAuto();
        }),
        new("AimHighestTurnViewConsumeCharacter", "ぜいたくな仲間へ", "このターンにVIEWをいちばん使った味方", 0, 1, (t, isMet) =>
        {
            t.Use(isMet ? t._friend : t._hero, t._enemy, Find("くるくる花火"));
            return t.AimInAuto();
        }),

        // Skills that act by themselves
        new("TurnStart", "寝ずの番", "ターン開始時、味方にピンチの者がいれば", 0, 350, (t, isMet) =>
            -Lost(Hurt(t._friend, isMet), () => t.React(SkillTiming.TurnStart))),
        new("TurnEnd", "まかない", "ターン終了時", 0, 200, (t, isMet) =>
            -Lost(Hurt(t._friend), () => t.React(isMet ? SkillTiming.TurnEnd : SkillTiming.TurnStart))),
        new("Kill", "夕暮れの約束", "敵を倒すと、VIEWを25アップ", 100, 125, (t, isMet) =>
        {
            Wound(t._enemy, isMet ? 9000 : 8999);
            return Gathered(() => t.Attack(t._hero, t._enemy));
        }),
        new("Death", "捨て台詞", "倒れると", 0, 300, (t, isMet) =>
        {
            // The enemy's hit of 1000 fells the hero with 1000 HP left, but not with 1001. The
            // heal must come although its owner has fallen.
            Wound(t._hero, isMet ? 9000 : 8999);
            return -Lost(Hurt(t._friend), () => t.Attack(t._enemy, t._hero));
        }),
        new("Debuffing", "ほつれを見のがさない", "弱体をかけると、VIEWを5アップ", 100, 105, (t, isMet) =>
            Gathered(() => t.Use(t._hero, t._enemy, t.Status("NoneEffect", type: isMet ? StatusType.DeBuff : StatusType.Buff)))),
    ];
}
