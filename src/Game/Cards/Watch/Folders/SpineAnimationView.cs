using Quillfen.Game.Battle;

namespace Quillfen.Game.Character.Detail;

/// <summary>The animations of the battle model. Each plays once, and then the model idles.</summary>
public sealed class SpineAnimationView : WatchButtonViewBase
{
    /// <summary>In the order of the buttons.</summary>
    private static readonly AnimationPattern[] AnimationList =
        [AnimationPattern.BattleIn, AnimationPattern.Idle, AnimationPattern.Attack, AnimationPattern.Damage];

    [Fill] public BattleButtonCategoryPresenter BattleCategory { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        BackButton.OnTap(this, () => GiveWayTo(BattleCategory));
        foreach (var (button, animation) in Buttons.Zip(AnimationList))
        {
            button.OnTap(this, () => ChangeAnimation(animation));
        }
    }

    private void ChangeAnimation(AnimationPattern animation)
    {
        BattleCategory.SkeletonAnimation.SetAnimation(animation, loop: false);
        BattleCategory.SkeletonAnimation.AddAnimation(AnimationPattern.Idle, loop: true);
    }
}
