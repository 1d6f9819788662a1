namespace Quillfen.Game.Character.Detail;

/// <summary>A folder below the figure's buttons. It makes its buttons anew at each opening, and stays closed without a figure.</summary>
public abstract class FigureFolderBase : WatchButtonViewBase
{
    [Fill] public FigureButtonCategoryPresenter FigureCategory { get; set; } = null!;
    [Fill] public Template ButtonObject { get; set; } = null!;

    protected CharacterDicingImage Image => FigureCategory.DicingImage;

    public sealed override void OpenFolder()
    {
        Buttons.DestroyAndClear();
        if (Image.Pictures is { } pictures)
        {
            Buttons.AddRange(CreateButtons(pictures));
            base.OpenFolder();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        BackButton.OnTap(this, () => GiveWayTo(FigureCategory));
    }

    protected abstract IEnumerable<Button> CreateButtons(PictureSet pictures);
}
