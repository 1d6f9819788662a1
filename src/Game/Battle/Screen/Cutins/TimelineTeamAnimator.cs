namespace Quillfen.Game.Battle;

/// <summary>Lets a timeline animate the whole team, which no single track can.</summary>
public sealed class TimelineTeamAnimator : Component
{
    /// <summary>Loops an animation on every living member whose model has it.</summary>
    public void AnimateTeam(string animation)
    {
        foreach (var member in BattleDataHolder.Instance.TeamList)
        {
            if (member.IsAlive && member.GetSkeletonAnimationWrapper()?.Skeleton is { } model && model.Has(animation))
            {
                model.Play(animation, loop: true);
            }
        }
    }
}
