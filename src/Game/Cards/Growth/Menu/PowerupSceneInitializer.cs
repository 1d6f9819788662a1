using Quillfen.Game.Quest;

namespace Quillfen.Game.Powerup;

/// <summary>The growth scene's controller: takes a player who comes back from a hero's unlock quest to that hero's tree.</summary>
public sealed class PowerupSceneInitializer : SceneBehaviour
{
    protected override void Initialization()
    {
        try
        {
            var back = Arguments.Read("skillTree", new SkillTreeBack());
            if (back.IsBackSkillTree && UserHeroCard.FindInAnyRank(back.HeroCardId)?.GetSkillUpgradeState() == SkillUpgradeState.Upgraded)
            {
                WindowMessage.CreateSkillTreeWindow(SceneName, back.HeroCardId).Publish();
            }
        }
        finally
        {
            IsCompleteInitialization = true;
        }
    }

    protected override Task InternalStartProcessing()
    {
        LoadingOverlay.Lower();
        return Task.CompletedTask;
    }
}
