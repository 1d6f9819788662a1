/*
 * Shows a hero's parameters in one of two ways, chosen by the overload of Initialization. The one
 * for a card keeps that card and adds the weapon's share to HP and attack; the one for battle
 * colours each current value against its base and keeps no card. The hint buttons are bound in
 * OnStarted but read the kept card only when pressed, so they show nothing until the card overload
 * has run.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Character.Detail;

/// <summary>A hero's values. Holding HP, attack or seal tells what they are made of; in battle, changed values are coloured.</summary>
public sealed class HeroDetailParameterView : Component
{
    private UserHeroCard? _heroCard;

    [Fill] public Text Lv { get; set; } = null!;
    [Fill] public Text Rank { get; set; } = null!;
    [Fill] public Text Elemental { get; set; } = null!;
    [Fill] public Text Role { get; set; } = null!;
    [Fill] public Text HP { get; set; } = null!;
    [Fill] public Text Atk { get; set; } = null!;
    [Fill] public Text Spd { get; set; } = null!;
    [Fill] public Text View { get; set; } = null!;
    [Fill(Optional = true)] public Text? Fan { get; set; }
    [Fill(Optional = true)] public Text? Seal { get; set; }
    [Fill(Optional = true)] public Button? HPButton { get; set; }
    [Fill(Optional = true)] public Button? AtkButton { get; set; }
    [Fill(Optional = true)] public Button? SealButton { get; set; }

    /// <summary>The icon of the hints.</summary>
    [Fill(Optional = true)] public AssetReference? BalloonIconReference { get; set; }

    public void Initialization(UserHeroCard hero)
    {
        _heroCard = hero;
        DrawHeading(hero.Level, hero.Rarity, hero.Element, hero.Role);
        var weapon = hero.ParallelWeapon;
        // The total comes from the card; the weapon's HP is passed along only to be printed in the
        // bracket.
        HP.Value = WithWeaponShare(hero.GetHp(), weapon.Hp, weapon);
        Atk.Value = WithWeaponShare(hero.GetAtk(), weapon.Attack, weapon);
        Spd.SetNumber(hero.Parameter.Agility);
        View.SetNumber(hero.Parameter.AddView);
        Fan?.SetNumber(hero.Fan);
        Seal?.SetNumber(hero.SealLevel);
        // The soft ink marks a seal level whose skill effect is not in use; null sets no colour of
        // its own. Without a Seal label the right side isn't evaluated either.
        Seal?.Color = hero.UseSealSkillEffect ? null : Theme.Current.Color("inkSoft");
    }

    public void Initialization(BattleCharacter hero, bool isEnemy)
    {
        var data = hero.Data;
        DrawHeading(data.Lv, hero.BattleHero.Rarity, hero.GetElement(), data.Role);
        // Set in both directions, so a view that showed an enemy gets its rank back for a hero.
        Rank.Object.ActiveSelf = !isEnemy;
        // HP is measured against its maximum, so a wounded hero counts as lowered: 800 of 1,000
        // takes "value.down". The other three compare the modified value with the base.
        DrawChanged(HP, data.NowHp, data.BaseMaxHp);
        DrawChanged(Atk, data.GetModifiedAtk(), data.BaseAtk);
        DrawChanged(Spd, data.GetModifiedAgi(), data.BaseAgi);
        DrawChanged(View, data.GetModifiedView(), data.BaseView);
    }

    protected override void OnStarted()
    {
        // The values go to the text of the key in this order, so a change here has to go together
        // with that text.
        BindHint(HPButton, "UI_HP_PARAM_DETAIL", hero => [hero.Parameter.HP, hero.ParallelWeapon.Hp, SealHp(hero)]);
        BindHint(AtkButton, "UI_ATK_PARAM_DETAIL", hero => [hero.Parameter.Attack, hero.ParallelWeapon.Attack, SealAttack(hero)]);
        BindHint(SealButton, "UI_SEAL_LV_PARAM_DETAIL", hero => [SealHp(hero), SealAttack(hero), SealViewChange(hero)]);
    }

    private void DrawHeading(int level, int rarity, Element element, CharacterRole role)
    {
        Lv.SetNumber(level);
        Rank.SetNumber(rarity);
        Elemental.Value = element.GetElementName();
        Role.Value = role.GetRole();
    }

    /// <summary>
    /// The share is not added to the total here. A total of 1200 with a share of 200 gives 1,200
    /// and a smaller (+200), with the separators of the current culture. A weapon below level 1
    /// gets no bracket.
    /// </summary>
    private static string WithWeaponShare(int total, int share, UserParallelWeapon weapon)
    {
        var size = Theme.Current.Measure("text.note.size");
        var color = weapon.IsMaxLevel ? "value.weaponMax" : "value.weapon";
        return weapon.Level < 1 ? $"{total:N0}" : $"{total:N0}<size={size}><color={color}>(+{share:N0})</color></size>";
    }

    private static void DrawChanged(Text label, int now, int usual)
    {
        label.SetNumber(now);
        // Equal values go back to plain ink, which also clears the colour of an earlier change.
        label.Color = Theme.Current.Color(now > usual ? "value.up" : now < usual ? "value.down" : "ink");
    }

    private void BindHint(Button? button, string key, Func<UserHeroCard, object[]> getValues) =>
        button?.ShowHintWhilePressed(this, () => _heroCard is null ? null : CreateHint(key, getValues(_heroCard)));

    /// <summary>
    /// Each key needs two texts: "UI_HP_PARAM_DETAIL" holds the body and "UI_HP_PARAM_DETAIL_TITLE"
    /// the title.
    /// </summary>
    private HintMessage CreateHint(string key, object[] values) => HintMessage.CreateHintMessage(
        GameText.Get(key + "_TITLE"), GameText.Get(key, values), this, BalloonIconReference?.Address ?? "", HintType.ParameterDetail);

    /// <summary>
    /// Reckoned from the card's own HP, without the weapon's share.
    /// </summary>
    private static int SealHp(UserHeroCard hero) => HeroCardSealModifier.GetSealAddHp(hero.SealLv, hero.Parameter.HP);

    private static int SealAttack(UserHeroCard hero) => HeroCardSealModifier.GetSealAddAttack(hero.SealLv, hero.Parameter.Attack);

    // Subtracted, because a negated zero is written "-0".
    private static double SealViewChange(UserHeroCard hero) => 0 - HeroCardSealModifier.GetSealSkillViewChangeRate(hero.SealLv);
}
