using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>The board of one team: its name and five banners.</summary>
public partial class TeamEditPresenter : Component
{
    [Fill] public TextField TeamName { get; set; } = null!;
    [Fill] public SceneObject RenameSign { get; set; } = null!;

    /// <summary>In the order of the positions.</summary>
    [Fill] public List<TeamCharacterBanner> BannerArray { get; set; } = [];
    [Fill] public Button BreakupButton { get; set; } = null!;

    /// <summary>Gaps for the paging arrows; closed on a board that stands alone.</summary>
    [Fill(Optional = true)] public List<SceneObject> ArrowGaps { get; set; } = [];

    public TeamEditStateModel StateModel { get; private set; } = null!;
    public TeamIndexerModel IndexerModel { get; private set; } = null!;
    public UserTeam NowDrawTeam { get; private set; } = null!;

    /// <summary>Whether this board shows the current team, and not one of its neighbours.</summary>
    public bool NowSelect => NowDrawTeam == IndexerModel.GetNowTeam();

    public void Initialization(UserTeam team, TeamIndexerModel indexerModel, TeamEditStateModel stateModel, Canvas canvas)
    {
        (StateModel, IndexerModel) = (stateModel, indexerModel);
        ArrowGaps.ForEach(gap => gap.ActiveSelf = !stateModel.SystemTeam);
        BannerArray.ForEach(banner => banner.TeamBannerDragEvent.SetCanvas(canvas));
        SetTeam(team);
        SetBannerInfo();

        TeamName.OnEditEnded.Subscribe(name => Rename(name).Forget()).AddTo(this);
        Messenger.Receive<TeamBannerDragEvent.ChangePositionMessage>().Where(_ => IsActive && NowSelect).Subscribe(ChangeBanner)
            .AddTo(this);
        BreakupButton.OnTap(this, () => WindowMessage.CreateTeamBreakupConfirmWindowMessage(SceneName).Publish());
        stateModel.IsPowerUpMode.Subscribe(SetPowerUpMode).AddTo(this);
    }

    /// <summary>Shows another team, as the records have it now and with the chosen support.</summary>
    public void ReDraw(UserTeam team)
    {
        SetTeam(team.ReloadTeam());
        team.RefreshRankUpCharacter();
        PlaceSupport();
    }

    /// <summary>A card that was ranked up has a new id.</summary>
    public void ReDrawAfterPowerUp() => ReDraw(NowDrawTeam);

    /// <summary>Puts the chosen support, if there is one, into the team and draws it. The support is never saved.</summary>
    public void PlaceSupport()
    {
        if (StateModel.SupportHero is { } hero && NowDrawTeam.FindPosition(NowDrawTeam.SupportPosition) is SupportCardPositionInfo slot)
        {
            NowDrawTeam.SetCard(slot.PositionId, hero, hero.SideKick, hero.EquipmentSkills, hero.UseFanValue, hero.UseSealSkillEffect);
        }

        SetBannerInfo();
    }

    public void SetBannerInfo()
    {
        foreach (var banner in BannerArray)
        {
            var position = NowDrawTeam.FindPosition(banner.Position) ?? new NoCardSetPositionInfo(banner.Position);
            banner.SetCharacter(NowDrawTeam, position, StateModel);
        }
    }

    /// <summary>Only the player's own teams keep a name: the others are a quest's or a run's, or the one that was used before.</summary>
    public void SetTeam(UserTeam team)
    {
        team.RemoveLoneSidekicks();
        (NowDrawTeam, TeamName.Text) = (team, team.Name);
        TeamName.Interactable = RenameSign.ActiveSelf = team.TeamType == TeamType.UserTeam;
    }

    public void SetPowerUpMode(bool isOn) => BannerArray.ForEach(banner => banner.SetPowerUpMode(isOn));

    private async Task Rename(string name)
    {
        var saving = name == NowDrawTeam.Name ? Task.CompletedTask : NowDrawTeam.SetTeamName(name);

        // The team has taken or refused the name by now, and the board may show another team when the answer comes.
        TeamName.Text = NowDrawTeam.Name;
        await saving;
    }

    private void ChangeBanner(TeamBannerDragEvent.ChangePositionMessage message)
    {
        var (before, next) = (message.BeforePosition, message.NextPosition);
        var (moved, other) = (BannerArray[before - 1], BannerArray[next - 1]);
        if (before != next && CanMove(moved) && CanMove(other))
        {
            moved.SetPosition(next);
            other.SetPosition(before);
            (BannerArray[before - 1], BannerArray[next - 1]) = (other, moved);
            DrawAfter(NowDrawTeam.SwapPosition(before, next)).Forget();
            other.TeamBannerDragEvent.Settle();
        }

        moved.TeamBannerDragEvent.Settle();
        SwipeSound.Play();
    }

    private bool CanMove(TeamCharacterBanner banner) =>
        !banner.IsRestrictBanner && NowDrawTeam.FindPosition(banner.Position) is not (SystemCardPositionInfo or UserCardFixedPositionInfo);
}
