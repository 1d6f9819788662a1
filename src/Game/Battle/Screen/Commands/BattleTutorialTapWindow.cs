using Quillfen.Game.Battle;

namespace Quillfen.Game.Tutorial;

/// <summary>A page that ends when a skill reaches its targets.</summary>
public sealed class BattleTutorialTapWindow : TutorialWindow
{
    protected override void OnStarted() => EndWith<SkillMessage>();
}
