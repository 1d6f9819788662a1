/*
 * Draws one team position as a banner: either a notice, for support or unusable positions, or the
 * full view with cards, values, weapon, equipment and bonuses. SetCharacter leads the draw: it
 * sets IsSupport and IsRestrictBanner, which later steps read, binds the buttons, applies the mode
 * and then fills the parts through the draw methods and child components. SetPowerUpMode can be
 * called apart from a draw, as its flag is kept and applied again by each SetCharacter.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>One position of a team. Banners are reused for other teams, so every draw sets every part.</summary>
public partial class TeamCharacterBanner : Component
{
    private const float SlideSeconds = 0.12f;

    /// <summary>
    /// The mode asked for, which may differ from what is shown: ShowMode holds it back on support
    /// and restricted banners, and it takes effect again when another position is drawn here.
    /// </summary>
    private bool _isPowerUpMode;

    /// <summary>The position that the banner shows, 1 to 5; it changes when banners are swapped.</summary>
    public int Position { get; set; }

    // The backgrounds, as panel styles of the theme.
    public string NormalBanner { get; set; } = "paper";
    public string SupportBanner { get; set; } = "box";
    public string FixedBanner { get; set; } = "box";
    public string RestrictBanner { get; set; } = "disabled";

    [Fill] public Panel BannerBase { get; set; } = null!;
    [Fill] public TeamBannerDragEvent TeamBannerDragEvent { get; set; } = null!;
    [Fill] public SceneObject SupportMessage { get; set; } = null!;
    [Fill] public SceneObject RestrictText { get; set; } = null!;

    /// <summary>Everything but the two notices.</summary>
    [Fill] public SceneObject StatusArea { get; set; } = null!;
    [Fill] public SceneObject EmptyText { get; set; } = null!;
    [Fill] public HeroIconObject HeroButton { get; set; } = null!;
    [Fill] public SidekickIconObject SidekickIconButton { get; set; } = null!;

    /// <summary>Stands in place of the sidekick where none can be chosen.</summary>
    [Fill] public SceneObject NoSidekick { get; set; } = null!;
    [Fill] public TeamCharacterBannerParameterView ParameterView { get; set; } = null!;
    [Fill] public TeamBannerParallelWeaponView ParallelWeaponView { get; set; } = null!;
    [Fill] public TeamBannerEquipDrawer EquipDrawer { get; set; } = null!;

    [Fill] public SceneObject FixedArea { get; set; } = null!;
    [Fill] public SceneObject SupportMark { get; set; } = null!;
    [Fill] public SceneObject HeroFixMark { get; set; } = null!;
    [Fill] public LevelLimitMarkPresenter LevelLimitMark { get; set; } = null!;

    /// <summary>Holds the values and, to their right, the power-up button; it slides to bring one of them into view.</summary>
    [Fill] public Place MoveArea { get; set; } = null!;
    [Fill] public SceneObject ParameterStatusArea { get; set; } = null!;
    [Fill] public SceneObject ButtonArea { get; set; } = null!;

    /// <summary>The position can't be used.</summary>
    public bool IsRestrictBanner { get; private set; }

    /// <summary>The position is for cards that aren't the player's own.</summary>
    public bool IsSupport { get; private set; }

    /// <summary>
    /// Only stores the number. The banner moves when TeamBannerDragEvent.Settle is called, which
    /// reads Position.
    /// </summary>
    public void SetPosition(int order) => Position = order;

    public virtual void SetCharacter(UserTeam team, TeamPositionInfoBase position, TeamEditStateModel stateModel)
    {
        var hero = position.GetHeroCard();
        IsSupport = position is SupportCardPositionInfo;
        // Without a quest event a support position shows only its notice. With one, it gets the
        // full view once it has a hero and counts as restricted until then.
        var showsSupportNotice = IsSupport && stateModel.QuestEvent is null;
        IsRestrictBanner = position is NoCardSetPositionInfo || (IsSupport && !showsSupportNotice && hero is null);

        SupportMessage.ActiveSelf = showsSupportNotice;
        RestrictText.ActiveSelf = IsRestrictBanner;
        StatusArea.ActiveSelf = !showsSupportNotice && !IsRestrictBanner;
        // Comes before the early return, so that a banner which now shows a notice also drops the
        // handlers of its former position.
        SetButtonAction(team, position, stateModel);
        // Needs both flags set above. It also has to run before the return, or a banner that turns
        // restricted would keep its power-up button.
        ShowMode();
        // The hidden parts keep their old content here, which is harmless because the next full
        // view sets them again.
        if (!StatusArea.ActiveSelf)
        {
            BannerBase.Look = IsRestrictBanner ? RestrictBanner : SupportBanner;
            return;
        }

        SetBannerType(hero, position);
        // Without a hero the sidekick counts as absent, even if the position holds one.
        DrawIcons(hero, hero is null ? null : position.GetSidekickCard(), position.AllowsAnySidekick(team), stateModel);
        DrawStatus(hero, position, stateModel);
        // Null entries are dropped, and a missing event gives an empty list, which is still passed
        // on so that the icons don't keep the bonuses of an earlier position.
        SetBonus([.. (stateModel.QuestEvent?.QuestBonusBases ?? []).OfType<QuestBonusBase>()]);
    }

    public virtual void SetPowerUpMode(bool isPowerUpMode)
    {
        _isPowerUpMode = isPowerUpMode;
        ShowMode();
    }

    protected virtual void SetBannerType(UserHeroCard? hero, TeamPositionInfoBase position)
    {
        // Both conditions are needed, and an empty position fails the first.
        // ParameterView.SetBannerType makes the same test for its letter colours, so the two have
        // to change together.
        var isSystemCard = hero?.Owner == CardOwnerType.NPC && position.PositionType == PositionType.SystemCardFixed;
        BannerBase.Look = isSystemCard ? FixedBanner : NormalBanner;
        FixedArea.ActiveSelf = isSystemCard;
        SupportMark.ActiveSelf = position.PositionType == PositionType.Support;
        HeroFixMark.ActiveSelf = position is UserCardFixedPositionInfo;
        // Asks for a hero of the player's own, so an empty position shows no mark even where the
        // quest sets a level.
        LevelLimitMark.Object.ActiveSelf = hero?.Owner == CardOwnerType.User && position.PositionType == PositionType.UserCardLevelFixed;
        LevelLimitMark.Initialization(position);
        ParameterView.SetBannerType(hero, position);
    }

    protected virtual void SetBonus(IReadOnlyList<QuestBonusBase> bonuses)
    {
        HeroButton.DrawBonus(bonuses);
        SidekickIconButton.DrawBonus(bonuses);
    }

    private void DrawIcons(UserHeroCard? hero, UserSidekickCard? sidekick, bool allowsSidekick, TeamEditStateModel stateModel)
    {
        HeroButton.IsSupport = SidekickIconButton.IsSupport = IsSupport;
        (HeroButton.Object.ActiveSelf, EmptyHeroButton.Object.ActiveSelf) = (hero is not null, hero is null);
        // Just one of the three is visible: the icon if there is a sidekick, else the empty button
        // where one may be chosen, else NoSidekick.
        SidekickIconButton.Object.ActiveSelf = sidekick is not null;
        EmptySidekickButton.Object.ActiveSelf = sidekick is null && allowsSidekick;
        NoSidekick.ActiveSelf = sidekick is null && !allowsSidekick;
        if (hero is not null)
        {
            DrawHero(hero, stateModel);
        }

        if (sidekick is not null)
        {
            SidekickIconButton.CreateIcon(sidekick, stateModel);
        }
    }

    private void DrawHero(UserHeroCard hero, TeamEditStateModel stateModel)
    {
        // A SupportHeroCard is a UserHeroCard too, so it has to be picked out before the general
        // case.
        if (hero is SupportHeroCard support)
        {
            HeroButton.DrawSupportHeroIcon(support);
        }
        else
        {
            HeroButton.CreateIcon(hero, stateModel);
        }

        HeroButton.DrawRankDetail(hero);
    }

    private void DrawStatus(UserHeroCard? hero, TeamPositionInfoBase position, TeamEditStateModel stateModel)
    {
        EmptyText.ActiveSelf = hero is null;
        // The parts are emptied one by one, and the return keeps an empty position from
        // ParameterView.Draw, which needs a hero.
        if (hero is null)
        {
            ParameterView.ResetText();
            ParallelWeaponView.Disable();
            EquipDrawer.Clear();
            return;
        }

        ParameterView.Draw(position, stateModel);
        ParallelWeaponView.Draw(hero.ParallelWeapon);
        // Not awaited, so SetCharacter returns while pictures may still be loading.
        EquipDrawer.Draw(hero, position.GetEquipmentSkills()).Forget();
    }

    private void ShowMode()
    {
        var showsButton = _isPowerUpMode && !IsSupport && !IsRestrictBanner;
        // Redraws in the same mode leave the area alone, so the slide runs only on a real change.
        if (ButtonArea.ActiveSelf != showsButton)
        {
            (ButtonArea.ActiveSelf, ParameterStatusArea.ActiveSelf) = (showsButton, !showsButton);
            // At a width of 240 the area goes to X = -240, which brings the button on its right
            // into view; 0 shows the values.
            MoveArea.MoveToX(showsButton ? -MoveArea.Extent.X : 0, SlideSeconds);
        }
    }
}
