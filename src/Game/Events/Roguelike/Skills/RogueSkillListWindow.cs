/*
 * Reads the skill ids from the window message, has the presenter draw them and only then starts
 * the opening, which it doesn't wait for.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>The popup that lists a run's support skills.</summary>
public sealed class RogueSkillListWindow : WindowBase
{
    [Fill] public RogueSkillListPresenter SkillListPresenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        SkillListPresenter.Initialization(message.Read<List<int>>("skillIds", []));
        OpenWindowAction().Forget();
    }
}
