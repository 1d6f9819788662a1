/*
 * Turns a slider position into a number of weapon levels and the experience that they cost.
 * Initialization sets the range from the items held; later slider changes run through Choose,
 * which updates ConsumeReactive and the texts. The plus and minus buttons only move the slider, so
 * they take the same path.
 */
using System.Globalization;

namespace Quillfen.Game.UI;

/// <summary>
/// Chooses how many levels of a hero's parallel weapon to buy; every item is one point of experience.
/// </summary>
public sealed class ItemConsumeSlider : Component
{
    [Fill] public Slider Slider { get; set; } = null!;
    [Fill] public Image ItemIcon { get; set; } = null!;
    [Fill] public View.UserItemView UserItemView { get; set; } = null!;
    [Fill] public Text ConsumeText { get; set; } = null!;
    [Fill] public Text NextLevelReachText { get; set; } = null!;
    [Fill] public LongTapIntervalButton PlusSliderButton { get; set; } = null!;
    [Fill] public LongTapIntervalButton MinusSliderButton { get; set; } = null!;
    [Fill] public Text BeforeParallelWeaponLevel { get; set; } = null!;
    [Fill] public Text AfterParallelWeaponLevel { get; set; } = null!;

    public int HeroCardId { get; private set; }

    /// <summary>The experience that the chosen levels cost.</summary>
    public ReactiveProperty<int> ConsumeReactive { get; } = new(0);

    public async Task Initialization(int itemId, UserHeroCard heroCard)
    {
        HeroCardId = heroCard.CardId;
        var weapon = heroCard.ParallelWeapon;
        BeforeParallelWeaponLevel.Value = AfterParallelWeaponLevel.Value = Write(weapon.Level);
        Slider.Value = 0;
        var item = UserItem.Find(itemId);
        await UserItemView.Draw(item);
        // The range is the number of levels that the held items can pay for: a weapon at level 5
        // that could reach level 8 gives a maximum of 3.
        Slider.Max = ParallelWeaponExpMaster.CalculateLevel(weapon, item.Value).ReachLevel - weapon.Level;
        if (ItemMaster.Find(itemId) is { } master)
        {
            await UniUtility.SetFigure(ItemIcon, master.GetIconFilename(), this);
        }

        DrawNextLevel(weapon, 0);
    }

    protected override void OnStarted()
    {
        PlusSliderButton.Steps(Slider, 1).AddTo(this);
        MinusSliderButton.Steps(Slider, -1).AddTo(this);
        // The first value emitted is dropped, so Choose runs from the second one on.
        Slider.OnValueChangedAsObservable().Skip(1).Subscribe(Choose).AddTo(this);
        ConsumeReactive.Subscribe(exp => ConsumeText.Value = Write(exp)).AddTo(this);
    }

    private void Choose(float value)
    {
        // The weapon is looked up again at each change, so levels count from its current state; if
        // the hero isn't found, the cost and texts stay as they were.
        if (UserHeroCard.FindInAnyRank(HeroCardId) is not { ParallelWeapon: var weapon })
        {
            return;
        }

        var count = (int)value;
        // With the weapon at level 5 and the slider at 3, this asks for the experience to level 8,
        // and the label shows 8 in orange; at 0 it shows 5 uncoloured.
        var exp = ParallelWeaponExpMaster.GetExpToLevel(weapon, weapon.Level + count);
        ConsumeReactive.Value = exp;
        var level = Write(weapon.Level + count);
        AfterParallelWeaponLevel.Value = count > 0 ? $"<color=orange>{level}</color>" : level;
        DrawNextLevel(weapon, exp);
    }

    /// <summary>
    /// Calculates as if the given experience were already spent, so the text previews the state
    /// after the purchase; 0 gives the present state.
    /// </summary>
    private void DrawNextLevel(UserParallelWeapon weapon, int exp) =>
        NextLevelReachText.Value = Write(ParallelWeaponExpMaster.CalculateLevel(weapon, exp).NextExp);

    private static string Write(int number) => number.ToString("N0", CultureInfo.InvariantCulture);
}
