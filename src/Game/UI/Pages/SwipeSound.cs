namespace Quillfen.Game.UI;

internal static class SwipeSound
{
    public static void Play() => Messenger.Publish(SoundManagementRequest.CreateSERequest(
        SEAddressConstant.GetSEAddress(SEAddressConstant.SystemSEType.Swipe)));
}
