/*
 * Lets a CheckNoticeSystem ask whether any hero has an untouched skin group.
 */
namespace Quillfen.Game.Character;

public sealed class HeroSkinTouchedCheckerComponent : Component, ICheckerHandler
{
    public bool ExistNotice() => HeroSkinTouchedChecker.ExistNotTouched();
}
