/*
 * Creates one banner per skill below its own object and keeps each in SkillBannerPresenters.
 * SetSelectingFrame only reaches banners in that list, so drawing has to come before selecting.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>Support skills as a list of banners. A screen draws it once.</summary>
public sealed class RogueObserverSkillView : Component
{
    [Fill] public Template SkillBanner { get; set; } = null!;

    public List<RoguelikeSkillBannerPresenter> SkillBannerPresenters { get; } = [];

    public void DrawBanners(IEnumerable<int> skillIds) => DrawBanners(UnexploredSupportSkillMaster.FindAll(skillIds));

    public void DrawBanners(IEnumerable<UnexploredSupportSkillMaster> masters)
    {
        foreach (var skill in masters)
        {
            var banner = SkillBanner.Create<RoguelikeSkillBannerPresenter>(Object);
            banner.Initialization(skill);
            SkillBannerPresenters.Add(banner);
        }
    }

    /// <summary>
    /// Sets each banner both ways, so the earlier choice goes dark, and an id that no banner has
    /// clears the selection.
    /// </summary>
    public void SetSelectingFrame(int selectSkillId) =>
        SkillBannerPresenters.ForEach(banner => banner.Select(banner.SkillId == selectSkillId));
}
