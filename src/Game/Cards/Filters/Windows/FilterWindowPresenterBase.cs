using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.TeamEdit;

/// <summary>Sets a filter window's toggles from the remembered filters, and hands them to the list below on OK.</summary>
public abstract class FilterWindowPresenterBase : Component
{
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public FilterToggleGroup RarityToggles { get; set; } = null!;
    [Fill] public FilterToggleGroup SkillToggles { get; set; } = null!;

    public virtual void Initialization(List<QuestBonusRewardBase> rewardBases)
    {
        OKButton.OnTap(this, () => CreateReply().Publish());
        foreach (var filter in LoadNowFiltering().Values)
        {
            Restore(filter);
        }
    }

    /// <summary>The remembered filters of the list that opened the window.</summary>
    protected abstract Dictionary<FilterKind, ISelectorFilter> LoadNowFiltering();

    protected abstract void Restore(ISelectorFilter filter);

    protected abstract WindowMessage CreateReply();
}
