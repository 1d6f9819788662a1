namespace Quillfen.Game.Character.Detail;

/// <summary>A sidekick's skills, and the equipment skill that it teaches; a tap there explains how it is learned.</summary>
public sealed class DetailSidekickSkillView : DetailSkillView
{
    [Fill] public SkillBlockView EquipmentSkillBlockView { get; set; } = null!;

    /// <summary>The equipment skill's block with its heading.</summary>
    [Fill] public SceneObject EquipmentArea { get; set; } = null!;

    [Fill] public Button EquipmentHeading { get; set; } = null!;

    public string Address { get; set; } = "EquipSkillInfoWindow";

    public new Task Draw(UserSidekickCard sidekickCard) => Task.WhenAll(base.Draw(sidekickCard), DrawEquipmentSkill(sidekickCard));

    public Task DrawEquipmentSkill(UserSidekickCard sidekickCard)
    {
        var skill = SidekickMaster.Find(sidekickCard.CardId)?.EquipmentSkills?.ElementAtOrDefault(0);
        EquipmentArea.ActiveSelf = skill is not null;
        return skill is null ? Task.CompletedTask : EquipmentSkillBlockView.Draw(skill, null, 0);
    }

    protected override void OnStarted()
    {
        EquipmentHeading.OnTap(this, Explain);
        EquipmentSkillBlockView.Button?.OnTap(this, Explain);
    }

    private void Explain() => WindowMessage.CreateOpenFrontWindow(SceneName, Address).Publish();
}
