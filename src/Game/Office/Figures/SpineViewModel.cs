/*
 * Dresses the skeleton on construction, then replays the character's greeting on request: once
 * when the room is drawn and again at each touch.
 */
using Quillfen.Engine.Skeletons;
using Quillfen.Game.Battle;
using Quillfen.Game.Spine;

namespace Quillfen.Game.Office.Spine;

/// <summary>A character's dressed model, with its greeting.</summary>
public sealed class SpineViewModel(Skeleton skeleton, OfficeSpineCharacter character, int order)
{
    public SkeletonAnimationWrapper SkeletonAnimation { get; } = new(skeleton, character.GetCustoms(), character.GetAllCustoms(), order);

    public OfficeSpineCharacter OfficeSpineCharacter => character;

    public void BattleInAnimation()
    {
        SkeletonAnimation.SetAnimation(AnimationPattern.BattleIn, loop: false);
        // Queued behind the greeting, so the figure returns to idling by itself.
        SkeletonAnimation.AddAnimation(AnimationPattern.Idle, loop: true);
    }

    public void PlayVoice()
    {
        // Stays silent when the card is unknown or its voice has no asset.
        if (character.GetVoiceAddress() is { } address && AddressableUtility.Exists(address))
        {
            Audio.PlayVoice(address);
        }
    }
}
