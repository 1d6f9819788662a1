/*
 * Adds the battle model to the figure's buttons. Initialization gives the skin folder its model
 * and opens the column; a tap on BattleCategoryButton then swaps the figure for the battle model,
 * and BattleButtonCategoryPresenter undoes the swap on the way back.
 */
using Quillfen.Game.Character.Detail.HeroSkin;

namespace Quillfen.Game.Character.Detail;

/// <summary>A hero's figure buttons, which also lead to the battle model.</summary>
public sealed class HeroFigureButtonCategoryPresenter : FigureButtonCategoryPresenter
{
    [Fill] public HeroSkinButtonView SkinButtonView { get; set; } = null!;
    [Fill] public BattleButtonCategoryPresenter BattleButtonCategory { get; set; } = null!;
    [Fill] public WatchCharacterPresenter WatchCharacterPresenter { get; set; } = null!;

    /// <summary>Off until there is a model.</summary>
    [Fill] public Button BattleCategoryButton { get; set; } = null!;

    protected override FigureFolderBase SkinFolder => SkinButtonView;

    public void Initialization(UserHeroCard hero)
    {
        // The skin folder makes its buttons from this model, so it is set before Open lets the
        // player reach SkinButton.
        SkinButtonView.Init(new HeroSkinSelectModel(hero));
        Open();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        BattleCategoryButton.OnTap(this, ShowBattleModel);
    }

    private void ShowBattleModel()
    {
        WatchCharacterPresenter.ChangeMode(WatchMode.Spine);
        DicingImage.Object.ActiveSelf = false;
        BattleButtonCategory.ShowModel();
        Enter(BattleButtonCategory);
    }
}
