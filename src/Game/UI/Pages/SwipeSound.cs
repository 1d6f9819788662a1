/*
 * Gives the pagers one shared place for their swipe sound.
 */
namespace Quillfen.Game.UI;

internal static class SwipeSound
{
    public static void Play() => Audio.PlaySE(SEAddressConstant.SystemSEType.Swipe);
}
