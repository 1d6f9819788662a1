/*
 * Opens the skill choice with the ids of the offered skills, the skills already owned and the
 * current node, as RoguelikeBattleResultWindow hands them over through SetInfo.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>Leads from a battle's result to the choice of a support skill.</summary>
public sealed class RoguelikeBattleResultButtonPresenter : Component
{
    private RogueBattleEntity? _entity;
    private List<UnexploredSupportSkillMaster> _offered = [];

    [Fill] public Button HomeButton { get; set; } = null!;

    public void SetInfo(RogueBattleEntity entity, List<UnexploredSupportSkillMaster> offered) => (_entity, _offered) = (entity, offered);

    protected override void OnStarted() => HomeButton.OnTap(this, OnClickHomeButton);

    private void OnClickHomeButton()
    {
        // Nothing happens on a tap before SetInfo was called, which the last battle never does.
        if (_entity is not null)
        {
            WindowMessage.CreateRogueSkillSelectWindow(
                SceneName, _offered.Select(skill => skill.SkillId), _entity.ObserverSkillIds, _entity.NowNodeId).Publish();
        }
    }
}
