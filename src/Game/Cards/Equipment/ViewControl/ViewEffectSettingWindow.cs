/*
 * Collects the heroes from those positions of the active team that hold the player's own cards,
 * and draws one banner for each, or a message when there are none.
 */
namespace Quillfen.Game.TeamEdit;

/// <summary>The player's own heroes of the active team with what their skills cost. It changes nothing.</summary>
public sealed class ViewEffectSettingWindow : ResizableWindow
{
    [Fill] public List<TeamCharacterFanBanner> Banners { get; set; } = [];
    [Fill] public SceneObject EmptyMessage { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        // Positions without a hero drop out and the rest close up: heroes in the first and third
        // position take banners 0 and 1.
        var heroes = UserTeam.GetActiveTeam().Positions
            .Where(position => position.PositionType
                is PositionType.UserFree or PositionType.UserCardLevelFixed or PositionType.RoguelikeUserCard)
            .Select(position => position.GetHeroCard()).OfType<UserHeroCard>().ToList();
        EmptyMessage.ActiveSelf = heroes.Count == 0;
        foreach (var (index, banner) in Banners.Index())
        {
            banner.Object.ActiveSelf = index < heroes.Count;
            if (index < heroes.Count)
            {
                banner.Draw(heroes[index]);
            }
        }

        base.Initialization(message);
    }
}
