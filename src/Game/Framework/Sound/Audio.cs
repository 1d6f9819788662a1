namespace Quillfen.Game.Framework;

/// <summary>Short forms of the usual requests to the <see cref="SoundManager"/>.</summary>
public static class Audio
{
    public static void PlaySE(string address) => Messenger.Publish(SoundManagementRequest.CreateSERequest(address));

    public static void PlaySE(SEAddressConstant.SystemSEType type) => PlaySE(SEAddressConstant.GetSEAddress(type));

    public static void PlayVoice(string address) => Messenger.Publish(SoundManagementRequest.CreateVoiceRequest(address));

    /// <summary>For a line that replaces another: one without a voice silences the voice before it.</summary>
    public static void PlayVoiceOrStop(string? address)
    {
        if (address is { Length: > 0 } && AddressableUtility.Exists(address))
        {
            PlayVoice(address);
        }
        else
        {
            StopVoice();
        }
    }

    public static void StopVoice() => Messenger.Publish(SoundManagementRequest.CreateVoiceStopRequest());

    /// <summary>Starts music at once, by its base name, and loops it.</summary>
    public static void PlayBGM(string address) =>
        Messenger.Publish(SoundManagementRequest.CreateBGMRequest(SoundEvent.PlayNow, address, isLoop: true, 0));

    /// <param name="before">What played before an interruption; null for silence.</param>
    public static void ReturnToBGM(SoundManagementRequest? before) =>
        Messenger.Publish(before ?? SoundManagementRequest.CreateBGMRequestSub(SoundEvent.StopNow, "", false, 0));

    public static void StopBGM() =>
        Messenger.Publish(SoundManagementRequest.CreateBGMRequest(SoundEvent.StopNow, "", isLoop: false, 0));
}
