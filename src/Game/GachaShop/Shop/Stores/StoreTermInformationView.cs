namespace Quillfen.Game.Shop;

/// <summary>Tells when a store ends or is restocked; hidden for a store without an end.</summary>
public sealed class StoreTermInformationView : Component
{
    [Fill] public Text TermInformationText { get; set; } = null!;

    /// <summary>The stores that are restocked with each round of the score attack.</summary>
    [Fill(Optional = true)] public List<int> RegularScoreAttackStoreIds { get; set; } = [];

    public async Task Initialization(Store store)
    {
        if (RegularScoreAttackStoreIds.Contains(store.StoreId))
        {
            await ServerDataCacher.LoadScoreAttackSchedule().EndWith(this).IgnoreCancel();
            Draw(RegularScoreAttackMaster.GetNowActiveChapters().FirstOrDefault()?.EndAt, "UI_NEXT_RESET_TIMING");
        }
        else
        {
            Draw(store.EndAt, "UI_DATE_UNTIL");
        }
    }

    private void Draw(DateTimeOffset? end, string patternKey)
    {
        TermInformationText.Object.ActiveSelf = end is not null;
        TermInformationText.Value = Term.GetEndText(end, patternKey);
    }
}
