/*
 * Makes a button for each skin group of the hero, and shows a skin on the figure when the model's
 * choice changes.
 */
using Quillfen.Game.Character.Detail.HeroSkin;

namespace Quillfen.Game.Character.Detail;

/// <summary>A hero's skin groups, to try on.</summary>
public sealed class HeroSkinButtonView : FigureFolderBase
{
    private HeroSkinSelectModel _model = null!;

    public void Init(HeroSkinSelectModel model)
    {
        _model = model;
        // The first choice delivered is dropped, so only later ones change the figure.
        model.Choice.Skip(1).Subscribe(choice => Image.ShowSkin(choice.SkinId).Forget()).AddTo(this);
    }

    protected override IEnumerable<Button> CreateButtons(PictureSet pictures)
    {
        var checker = _model.CreateChecker();
        foreach (var group in _model.GetSkinGroups())
        {
            var button = ButtonObject.Create<HeroSkinSelectButton>(Object);
            button.InitButton(group, _model, group.Key, checker);
            yield return button.Button;
        }
    }
}
