namespace Quillfen.Game.Character.Detail;

/// <summary>The pages of a hero's detail window. A template may leave out any view.</summary>
public sealed class HeroDetailAreaPresenter : DetailAreaPresenter
{
    private int? _teamId;
    private List<int>? _equipmentSkillIds;

    [Fill(Optional = true)] public HeroDetailParameterView? ParameterView { get; set; }
    [Fill(Optional = true)] public DetailCharacterView? CharacterView { get; set; }
    [Fill(Optional = true)] public DetailLoveindexView? LoveindexView { get; set; }
    [Fill(Optional = true)] public DetailSkillView? SkillView { get; set; }
    [Fill(Optional = true)] public DetailSkillEquip? SkillEquip { get; set; }
    [Fill(Optional = true)] public DetailParallelWeapon? ParallelWeapon { get; set; }

    /// <summary>The tab of the equipment skills.</summary>
    [Fill] public SceneObject DetailToggle { get; set; } = null!;

    /// <param name="teamId">Without a team there is no equipment page.</param>
    /// <param name="equipmentSkillIds">Shown in place of the skills that the hero carries in the team.</param>
    public Task Initialization(UserHeroCard card, int? teamId, List<int>? equipmentSkillIds)
    {
        (_teamId, _equipmentSkillIds) = (teamId, equipmentSkillIds);
        DetailToggle.ActiveSelf = SkillEquip is not null && teamId is not null;
        ChangeView(0);
        return Task.WhenAll(DrawCommonPages(card), Redraw(card));
    }

    public Task Initialization(SupportHeroCard card)
    {
        DetailToggle.ActiveSelf = SkillEquip is not null;
        SetForceHide(card.IsForceHideParameter);
        return Task.WhenAll(DrawCommonPages(card), SkillEquip?.Draw(card) ?? Task.CompletedTask);
    }

    /// <summary>Draws the equipment skills only.</summary>
    public Task Redraw(UserHeroCard card) =>
        _teamId is { } teamId && SkillEquip is not null ? SkillEquip.Draw(teamId, card, _equipmentSkillIds) : Task.CompletedTask;

    private Task DrawCommonPages(UserHeroCard card)
    {
        ParameterView?.Initialization(card);
        CharacterView?.Initialization(card);
        Task?[] drawings = [SkillView?.Draw(card), LoveindexView?.DrawIcons(card), ParallelWeapon?.Initialization(card)];
        return Task.WhenAll(drawings.OfType<Task>());
    }
}
