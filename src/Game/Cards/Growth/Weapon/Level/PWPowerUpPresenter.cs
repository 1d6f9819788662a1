/*
 * Turns the amount of weapon experience chosen on the slider into a preview of the level it
 * reaches, and buys that level. Initialization stores the hero's id, wires the slider and buttons
 * and draws; from then on each amount that the slider reports goes to DrawNextLvParameter, which
 * updates the preview and the buy button. PowerUp sends the slider's current amount and then opens
 * the result. The card is looked up again by id for later draws, so these show the records as they
 * are by then.
 */
using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>Previews the levels chosen on the slider and buys them; also the way to the form change.</summary>
public sealed class PWPowerUpPresenter : Component
{
    public const int ExpItemId = ItemIds.WeaponExp;

    private const int FirstLevelWithForms = 1;

    [Fill] public PWPowerUpCharacterBanner PwPowerUpCharacterBanner { get; set; } = null!;
    [Fill] public PWPowerUpStatusView BeforeValue { get; set; } = null!;
    [Fill] public PWPowerUpStatusView PwPowerUpStatusView { get; set; } = null!;
    [Fill] public PWStatusFeatureElementDrawer ElementDrawer { get; set; } = null!;
    [Fill] public ItemConsumeSlider ItemConsumeSlider { get; set; } = null!;
    [Fill] public Button ChangeButton { get; set; } = null!;
    [Fill] public Button PowerUpButton { get; set; } = null!;

    /// <summary>Covers the slider when no level can be bought, and says why.</summary>
    [Fill] public SceneObject Obstacle { get; set; } = null!;
    [Fill] public Text ObstacleText { get; set; } = null!;

    /// <summary>What is missing to the next level; hidden at the highest.</summary>
    [Fill] public SceneObject NextLevelArea { get; set; } = null!;

    public int NowOpenCardId { get; private set; }

    private UserHeroCard Card => OwnCards.Hero(NowOpenCardId);

    public Task Initialization(UserHeroCard card)
    {
        NowOpenCardId = card.CardId;
        // Subscribed before Draw initializes the slider, so that an amount reported during that
        // step reaches the preview too.
        ItemConsumeSlider.ConsumeReactive.Subscribe(DrawNextLvParameter).AddTo(this);
        ChangeButton.OnTap(this, ChangeForm);
        PowerUpButton.OnTap(this, PowerUp);
        return Draw(card);
    }

    public Task ReDraw() => Draw(Card);

    /// <summary>Chooses the same levels again, as far as they are left.</summary>
    public async Task ReDrawChoice()
    {
        // Read before the redraw, because that initializes the slider again, and put back only
        // when the redraw has finished.
        var levels = ItemConsumeSlider.Slider.Value;
        await ReDraw().EndWith(this);
        ItemConsumeSlider.Slider.Value = levels;
    }

    private Task Draw(UserHeroCard card)
    {
        BeforeValue.Initialization(card);
        // Puts the preview at the present level and switches the buy button off. The slider is
        // initialized after this, so what it reports then is not overwritten.
        DrawNextLvParameter(0);
        DrawObstacle(card.ParallelWeapon);
        return Task.WhenAll(
            ElementDrawer.Draw(card.ParallelWeapon.Form),
            PwPowerUpCharacterBanner.Draw(card),
            ItemConsumeSlider.Initialization(ExpItemId, card));
    }

    private void DrawNextLvParameter(int exp)
    {
        var card = Card;
        // An amount too small for the next level leaves the level as it is, yet the button below
        // is enabled by any amount above 0.
        var level = ParallelWeaponExpMaster.CalculateLevel(card.ParallelWeapon, exp).ReachLevel;
        PwPowerUpStatusView.Draw(card, level, card.ParallelWeapon.Form, dontColorChange: false);
        PowerUpButton.Interactable = exp > 0;
        NextLevelArea.ActiveSelf = level < ParallelWeaponExpMaster.MaxLevel;
    }

    private void DrawObstacle(UserParallelWeapon weapon)
    {
        // Tries the whole stock at once. If a weapon at level 4 would still be at 4, the slider is
        // covered; if it would reach 5, it is free. A weapon at the highest level is covered as
        // well, and the text tells the two cases apart.
        Obstacle.ActiveSelf = ParallelWeaponExpMaster.CalculateLevel(weapon, UserItem.Find(ExpItemId).Value).ReachLevel <= weapon.Level;
        ObstacleText.Key = weapon.IsMaxLevel ? "UI_WEAPON_AT_MAX" : "UI_WEAPON_TOO_FEW";
    }

    private void ChangeForm()
    {
        // A weapon at level 0 gets the notice; from level 1 on the form change opens.
        var window = Card.ParallelWeapon.Level < FirstLevelWithForms
            ? WindowMessage.CreatePWPowerUpFormChangeNoticeWindow(SceneName)
            : WindowMessage.CreatePWPowerUpFormChangeWindow(SceneName, NowOpenCardId);
        window.Publish();
    }

    private async Task PowerUp()
    {
        var card = Card;
        // Taken before the request, since the result window needs the old level and the card may
        // hold the new one afterwards.
        var beforeLv = card.ParallelWeapon.Level;
        var items = new Dictionary<UserItem, int> { [UserItem.Find(ExpItemId)] = ItemConsumeSlider.ConsumeReactive.Value };
        // If the request throws, the result window is not opened.
        await UpgradeAPIConnector.ExecuteParallelWeaponLevelUp(card, items).EndWith(this);
        WindowMessage.CreatePWPowerUpResultwindow(SceneName, NowOpenCardId, beforeLv).Publish();
    }
}
