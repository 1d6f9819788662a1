/*
 * Lets a CheckNoticeSystem ask whether any sidekick has an untouched skin group.
 */
namespace Quillfen.Game.Character;

public sealed class SidekickSkinTouchedCheckerComponent : Component, ICheckerHandler
{
    public bool ExistNotice() => SidekickSkinTouchedChecker.ExistNotTouched();
}
