namespace Quillfen.Game.Questselect;

/// <summary>The score attack chapters of the current round. The list does not follow the clock while it is open.</summary>
public sealed class RegularScoreAttackSelectWindow : WindowBase
{
    [Fill] public RecyclingList List { get; set; } = null!;
    [Fill] public Template Row { get; set; } = null!;
    [Fill] public float CellSize { get; set; }
    [Fill] public Text NextReset { get; set; } = null!;

    /// <summary>Shown when the round has ended since the opener was drawn.</summary>
    [Fill] public SceneObject NoChapter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var chapters = RegularScoreAttackMaster.GetNowActiveChapters();
        List.Show<RegularScoreAttackCellView, RegularScoreAttackChapterEntity>(Row, CellSize, chapters,
            (row, entity) => row.SetData(entity));
        NoChapter.ActiveSelf = chapters.Count == 0;
        NextReset.Value = Term.GetEndText(chapters.FirstOrDefault()?.EndAt, "UI_NEXT_RESET_TIMING");
        OpenWindowAction().Forget();
    }

    public override void OnEnableAction(WindowMessage message) => Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, true));
}
