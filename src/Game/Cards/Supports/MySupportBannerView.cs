/*
 * Shows one support slot with its hero, sidekick, parameters, weapon and equipment, and opens the
 * windows that change them. SupportElement selects the slot and has to be set before OnStarted,
 * which passes it on, connects the buttons and draws for the first time. The view keeps no copy of
 * the slot: Redraw and the getters look it up again on each call. Choices made in the opened
 * windows aren't handled here, so someone else must save them and call Redraw.
 */
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Support;

/// <summary>The player's support slot for one element; None takes a hero of any element.</summary>
public sealed class MySupportBannerView : Component
{
    [Fill] public HeroIconObject HeroIconObject { get; set; } = null!;
    [Fill] public SidekickIconObject SidekickIconObject { get; set; } = null!;
    [Fill] public List<PlayerSupportIconSelectMessenger> SupportIconMessenger { get; set; } = [];
    [Fill] public Button EmptyHeroButton { get; set; } = null!;
    [Fill] public Button EmptySidekickButton { get; set; } = null!;
    [Fill] public SceneObject EmptyText { get; set; } = null!;
    [Fill] public Button EquipButton { get; set; } = null!;
    [Fill] public TeamCharacterBannerParameterView ParameterView { get; set; } = null!;
    [Fill] public TeamBannerParallelWeaponView ParallelWeaponView { get; set; } = null!;
    [Fill] public TeamBannerEquipDrawer EquipDrawer { get; set; } = null!;
    [Fill] public SupportBannerModeChanger ModeChanger { get; set; } = null!;

    /// <summary>
    /// OnStarted hands this to the icon messengers and the mode changer once; a later change would
    /// reach the lookups here but not them.
    /// </summary>
    public Element SupportElement { get; set; }

    /// <summary>
    /// Looked up on each access, so a redraw after a save sees the new content. Null when there is
    /// no card for the element.
    /// </summary>
    private MySupportCard? Slot => UserSupport.GetSupportCard(SupportSlotContent.GroupId, SupportElement);

    /// <summary>
    /// Slot contents are addressed by position id, hence the conversion from the element.
    /// </summary>
    private SupportSlotContent Content => SupportSlotContent.Of(SupportElement.ConvertElementToPositionId());

    public int GetHeroCardId() => Content.HeroCardId;

    public int GetSidekickCardId() => Content.SidekickCardId;

    /// <summary>
    /// A slot without a skill list gives an empty list, so callers can go through it without a null
    /// check.
    /// </summary>
    public List<int> GetEquipSkillIds() => Content.EquipmentSkillIds ?? [];

    public void Redraw()
    {
        // Either can be null on its own; the drawing methods below each handle that.
        var (hero, sidekick) = (Slot?.GetLentHero(), UserSidekickCard.FindInAnyRank(GetSidekickCardId()));
        DrawHero(hero);
        DrawSidekick(sidekick);
        DrawValues(hero, sidekick);
        // A sidekick and equipment can only be chosen once the slot has a hero.
        EmptySidekickButton.Interactable = EquipButton.Interactable = hero is not null;
        ModeChanger.SetButtonInteractable(hero is not null);
    }

    public void OpenHeroSelector() => WindowMessage.CreateSupportHeroSelectWindow(
        SceneName, GetHeroCardId(), GetSidekickCardId(), SupportElement, SupportSlotContent.GroupId).Publish();

    public void OpenSidekickSelector() =>
        WindowMessage.CreateSupportSidekickSelectWindowMessage(SceneName, GetHeroCardId(), GetSidekickCardId(), SupportElement).Publish();

    public void OpenSupportEquipSlot() =>
        WindowMessage.CreateSupportEquipSkillWindow(SceneName, SupportElement, SupportSlotContent.GroupId).Publish();

    protected override void OnStarted()
    {
        // The element has to reach the messengers and the mode changer before Redraw, which
        // already uses the latter.
        SupportIconMessenger.ForEach(messenger => messenger.Initialization(SupportElement));
        ModeChanger.SupportElement = SupportElement;
        EmptyHeroButton.OnTap(this, OpenHeroSelector);
        EmptySidekickButton.OnTap(this, OpenSidekickSelector);
        EquipButton.OnTap(this, OpenSupportEquipSlot);
        Redraw();
    }

    private void DrawHero(UserHeroCard? hero)
    {
        // The placeholder and the icon are switched in opposite directions, so exactly one of them
        // shows, also when a slot becomes empty again.
        EmptyHeroButton.Object.ActiveSelf = EmptyText.ActiveSelf = hero is null;
        HeroIconObject.Object.ActiveSelf = hero is not null;
        if (hero is not null)
        {
            HeroIconObject.CreateIcon(hero);
            HeroIconObject.DrawRankDetail(hero);
        }
    }

    private void DrawSidekick(UserSidekickCard? sidekick)
    {
        EmptySidekickButton.Object.ActiveSelf = sidekick is null;
        SidekickIconObject.Object.ActiveSelf = sidekick is not null;
        if (sidekick is not null)
        {
            SidekickIconObject.CreateIcon(sidekick);
        }
    }

    private void DrawValues(UserHeroCard? hero, UserSidekickCard? sidekick)
    {
        // Drawn before the null check so that an empty slot also updates the weapon view, with
        // null.
        ParallelWeaponView.Draw(hero?.ParallelWeapon);
        if (hero is null)
        {
            // Clears what an earlier hero left behind; the rest of the method needs a hero.
            ParameterView.ResetText();
            EquipDrawer.Clear();
            return;
        }

        var skills = GetEquipSkillIds().ConvertAll(SkillMaster.Find);
        // Slot can't be null here, because the hero was obtained through it earlier in the same
        // Redraw.
        ParameterView.Draw(hero, sidekick, skills, Slot!.UseFanValue);
        // Not awaited, so Redraw may return before the equipment is fully drawn.
        EquipDrawer.Draw(hero, skills).Forget();
    }
}
