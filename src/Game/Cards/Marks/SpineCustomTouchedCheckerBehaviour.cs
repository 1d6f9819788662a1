/*
 * Lets a CheckNoticeSystem ask whether any hero has an untouched battle model item.
 */
namespace Quillfen.Game.Character;

public sealed class SpineCustomTouchedCheckerBehaviour : Component, ICheckerHandler
{
    public bool ExistNotice() => SpineCustomTouchedChecker.ExistNotTouched();
}
