namespace Quillfen.Game.Character.Detail;

/// <summary>The different faces of the figure that is shown, numbered in the order of their names.</summary>
public sealed class FaceButtonView : FigureFolderBase
{
    protected override IEnumerable<Button> CreateButtons(PictureSet pictures)
    {
        foreach (var (index, pattern) in pictures.Looks.Index())
        {
            var button = ButtonObject.Create<Button>(Object);
            button.Object.Find<Text>()!.Value = $"{GameText.Get("UI_FACE")}{index + 1}";
            button.OnTap(button, () => Image.ShowPattern(CharacterDicingImage.GetPattern(pattern)));
            yield return button;
        }
    }
}
