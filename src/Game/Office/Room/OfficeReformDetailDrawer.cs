namespace Quillfen.Game.Office.Room;

/// <summary>While the board is pressed, a note tells the office's experience, its sidekick places and its improvements.</summary>
public sealed class OfficeReformDetailDrawer : Component, IOfficeRoomSetter
{
    private OfficeReformDetailDatas? _reforms;

    [Fill] public AssetReference ReformDetails { get; set; } = null!;
    [Fill] public Button BoardButton { get; set; } = null!;
    [Fill] public string TitleKey { get; set; } = "";

    /// <summary>The key for the note's beginning: {0} is the experience, {1} the sidekick places.</summary>
    [Fill] public string DetailFormat { get; set; } = "";

    /// <summary>The keys for the list of improvements and for each of its lines.</summary>
    [Fill] public string AchieveTitleFormat { get; set; } = "";
    [Fill] public string AchievesFormat { get; set; } = "";

    public async Task Set(IOfficeInfo info) => _reforms ??= await ResourceLoader.Load<OfficeReformDetailDatas>(ReformDetails, this);

    /// <summary>Empty when nothing was improved.</summary>
    public string GenerateAchieves()
    {
        var lines = (_reforms?.Details ?? []).Where(entry => UserOfficeProduct.GetExchangedCount(entry.OfficeProductId) > 0)
            .Select(entry => GameText.Get(entry.DetailTextKey)).Where(text => text.Length > 0)
            .Select(text => GameText.Get(AchievesFormat, text)).ToList();
        return lines.Count == 0 ? "" : GameText.Get(AchieveTitleFormat, string.Join('\n', lines));
    }

    protected override void OnCreated() => BoardButton.ShowHintWhilePressed(this, CreateNote);

    private HintMessage CreateNote()
    {
        var state = GameText.Get(DetailFormat, UserOffice.Instance.GetNowOfficeExp(), UserOffice.Instance.NowSidekickSlot());
        var note = GenerateAchieves() is { Length: > 0 } improvements ? $"{state}\n{improvements}" : state;
        return HintMessage.CreateHintMessage(GameText.Get(TitleKey), note, HintType.OfficeReformDetail);
    }
}
