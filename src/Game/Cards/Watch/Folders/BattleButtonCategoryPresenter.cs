/*
 * Runs the column that the player sees while the battle model takes the figure's place.
 * Initialization must come first, since it creates the wrapper that the other steps use;
 * HeroFigureButtonCategoryPresenter then calls ShowModel and opens this column. From here the
 * folder of animations can replace the column, or ReturnToFigure hands the screen back to
 * FigureCategory.
 */
using Quillfen.Engine.Skeletons;
using Quillfen.Game.Battle;
using Quillfen.Game.Spine;

namespace Quillfen.Game.Character.Detail;

/// <summary>The buttons of a hero's battle model: its animations, its damaged skin and the way back to the figure.</summary>
public sealed class BattleButtonCategoryPresenter : WatchCategoryBase
{
    private const int ModelOrder = 1;

    private bool _isDamaged;

    [Fill] public SpineAnimationView SpineAnimationView { get; set; } = null!;
    [Fill] public Button SpineAnimationButton { get; set; } = null!;
    [Fill] public Button SkinButton { get; set; } = null!;
    [Fill] public Button BackFigureButton { get; set; } = null!;
    [Fill] public FigureButtonCategoryPresenter FigureCategory { get; set; } = null!;
    [Fill] public WatchCharacterPresenter WatchCharacterPresenter { get; set; } = null!;

    public SkeletonAnimationWrapper SkeletonAnimation { get; private set; } = null!;

    /// <summary>Dresses the model as in battle and hides it.</summary>
    public void Initialization(Skeleton skeleton, UserHeroCard hero)
    {
        SkeletonAnimation = new SkeletonAnimationWrapper(
            skeleton, hero.GetCustomData().GetNowSelectCustoms(), BattleModelCustomMaster.GetAllCustoms(hero.StockId), ModelOrder);
        SkeletonAnimation.SetActive(false);
    }

    public void ShowModel()
    {
        SkeletonAnimation.SetActive(true);
        SkeletonAnimation.SetAnimation(AnimationPattern.Idle, loop: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SpineAnimationButton.OnTap(this, () => GiveWayTo(SpineAnimationView));
        SkinButton.OnTap(this, ChangeSkin);
        BackFigureButton.OnTap(this, ReturnToFigure);
    }

    private void ChangeSkin()
    {
        // The flag starts at false, so the first tap passes true to SkinChange and the second
        // false. ReturnToFigure leaves it alone, so the next visit goes on from the last skin.
        _isDamaged = !_isDamaged;
        SkeletonAnimation.SkinChange(_isDamaged);
    }

    private void ReturnToFigure()
    {
        WatchCharacterPresenter.ChangeMode(WatchMode.Image);
        SkeletonAnimation.SetActive(false);
        CloseFolder();
        // Open shows the figure again, which ShowBattleModel had hidden, as well as its column;
        // GiveWayTo would not bring the figure back.
        FigureCategory.Open();
    }
}
