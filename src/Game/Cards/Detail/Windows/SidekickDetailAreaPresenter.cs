/*
 * Fills all pages at the start and shows the first, so that the tabs of the base class only have
 * to switch visibility. The parameters and the character page are filled at once; the task covers
 * skills, relation icons and sales bonus.
 */
namespace Quillfen.Game.Character.Detail;

/// <summary>The pages of a sidekick's detail window.</summary>
public sealed class SidekickDetailAreaPresenter : DetailAreaPresenter
{
    [Fill] public SidekickDetailParameterView ParameterView { get; set; } = null!;
    [Fill] public DetailCharacterView CharacterView { get; set; } = null!;
    [Fill] public DetailLoveindexView LoveindexView { get; set; } = null!;
    [Fill] public DetailSidekickSkillView SkillView { get; set; } = null!;
    [Fill] public DetailSidekickSalesBonusView DetailSidekickSalesBonusView { get; set; } = null!;

    /// <summary>
    /// The relation level reaches only the parameter page.
    /// </summary>
    public Task Initialization(UserSidekickCard card, int relation)
    {
        ParameterView.Initialization(card, relation);
        CharacterView.Initialization(card);
        ChangeView(0);
        return Task.WhenAll(SkillView.Draw(card), LoveindexView.DrawIcons(card), DetailSidekickSalesBonusView.Draw(card.CardId));
    }
}
