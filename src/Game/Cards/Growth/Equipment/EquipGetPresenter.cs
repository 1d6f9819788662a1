/*
 * Runs the choice and the spending of an item that teaches a hero a skill. Initialization stores
 * the hero's id and Redraw fills the screen and clears the choice. A tapped icon publishes
 * EquipSelectMessage, which leads to Choose; that updates the mark, the skill's texts and the
 * button. The button runs LearnSkill, which spends one item and then announces the skill.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.EquipGet;

/// <summary>Teaches a hero the equipment skill of one of the player's items.</summary>
public sealed class EquipGetPresenter : Component
{
    [Fill] public Text HeroName { get; set; } = null!;
    [Fill] public HeroIconObject HeroIconObject { get; set; } = null!;
    [Fill] public EquipDrawer EquipDrawer { get; set; } = null!;
    [Fill] public Image SkillIcon { get; set; } = null!;
    [Fill] public Text SkillName { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;

    /// <summary>Lies over the skill's area until something is chosen.</summary>
    [Fill] public SceneObject Blank { get; set; } = null!;
    [Fill] public Button GetButton { get; set; } = null!;

    public int NowSelectHeroId { get; private set; }

    /// <summary>0 for none.</summary>
    public int NowSelectingEquipItemId { get; private set; }

    /// <summary>
    /// Looked up by id at each use, so a redraw shows the current record.
    /// </summary>
    private UserHeroCard Hero => OwnCards.Hero(NowSelectHeroId);

    public void Initialization(UserHeroCard hero)
    {
        NowSelectHeroId = hero.CardId;
        Redraw();
    }

    public void Redraw()
    {
        var hero = Hero;
        HeroName.Value = hero.Name;
        HeroIconObject.CreateIcon(hero);
        EquipDrawer.DrawIcons(UserItem.GetOwnSkillLearnItems(), hero);
        // Must follow DrawIcons, because it sets the mark on the new icons.
        Choose(0);
    }

    public async Task LearnSkill()
    {
        // Kept in a local, because a redraw during the wait would reset the choice to 0 and the
        // popup would get the wrong skill.
        var itemId = NowSelectingEquipItemId;
        await UpgradeAPIConnector.LearnSkillFromItem(Hero, new Dictionary<UserItem, int> { [UserItem.Find(itemId)] = 1 }).EndWith(this);
        WindowMessage.CreateEquipLearnedWindow(SceneName, NowSelectHeroId, SkillIdOf(itemId)).Publish();
    }

    protected override void OnStarted()
    {
        GetButton.OnTap(this, LearnSkill);
        Messenger.Receive<EquipSelectMessage>().Subscribe(message => Choose(message.ItemId)).AddTo(this);
        Messenger.Receive<IconSelectMessage>()
            .Where(message => IsActive && message.Type == IconType.Hero)
            .Subscribe(message => WindowMessage.CreateHeroDetailWindow(SceneName, message.Id, teamId: null).PublishWithOverlay())
            .AddTo(this);
    }

    private static int SkillIdOf(int itemId) => ItemMaster.Find(itemId)?.GetLearnEquipId() ?? 0;

    private void Choose(int itemId)
    {
        NowSelectingEquipItemId = itemId;
        EquipDrawer.Mark(itemId);
        var skill = SkillMaster.Find(SkillIdOf(itemId));
        GetButton.Interactable = skill is not null;
        Blank.ActiveSelf = skill is null;
        SkillName.Value = skill?.Name ?? "";
        Description.Value = skill?.GetDescription(Hero.SkillUpgradeStatus.AchievedSkillEntryIds) ?? "";
        // Without a skill the old picture stays, but Blank covers the area.
        if (skill is not null)
        {
            SkillIcon.Picture = skill.GetIconFilename();
        }
    }
}
