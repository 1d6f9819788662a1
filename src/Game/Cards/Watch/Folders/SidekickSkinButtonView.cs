/*
 * Makes a button for each skin of the sidekick, and shows the chosen skin on the figure.
 */
namespace Quillfen.Game.Character.Detail;

/// <summary>A sidekick's skins, to try on.</summary>
public sealed class SidekickSkinButtonView : FigureFolderBase
{
    private SidekickSkinChoice _choice = null!;

    public void Init(SidekickSkinChoice choice)
    {
        _choice = choice;
        choice.SkinId.Skip(1).Subscribe(skinId => Image.ShowSkin(skinId).Forget()).AddTo(this);
    }

    protected override IEnumerable<Button> CreateButtons(PictureSet pictures)
    {
        // Each button gets its place in Skins, counted from 0, and so stands for the skin at that
        // index.
        for (var index = 0; index < _choice.Skins.Count; index++)
        {
            var button = ButtonObject.Create<SidekickSkinChangeButton>(Object);
            button.InitButton(_choice, index);
            yield return button.Button;
        }
    }
}
