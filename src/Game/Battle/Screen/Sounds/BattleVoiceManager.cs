/*
 * Passes voices through the messenger: the PlayVoice methods publish a request, and Receive,
 * subscribed on creation, handles it. A request without SubRequest goes straight to
 * PlayVoiceDirect. A chain is flattened into _voiceQueue, which a single PlayVoiceQueue loop
 * empties. Both ways share the two channels, while music and effects go directly to Audio.
 */
namespace Quillfen.Game.Battle;

/// <summary>
/// Plays the battle's voices on two channels in turn. Single voices sound over each other; those of a chain follow one another.
/// </summary>
public sealed class BattleVoiceManager : Component, IBattleSounds
{
    private readonly Queue<string> _voiceQueue = [];
    private SoundSource[] _channels = [];
    private int _nextChannel;
    private bool _isPlayingQueue;

    public void PlayBGM(string address) => Audio.PlayBGM(address);

    public void PlaySE(string name) => Audio.PlaySE(name);

    public void PlayVoice(BattleCharacter character, VoiceKind kind)
    {
        if (character.HasVoice)
        {
            Messenger.Publish(new BattleVoiceRequest(character, kind));
        }
    }

    public void PlayVoice(string address) => Messenger.Publish(new BattleVoiceRequest(address));

    protected override void OnCreated()
    {
        _channels = [AddChannel(), AddChannel()];
        Messenger.Subscribe<BattleVoiceRequest>(Receive, Object);
    }

    private SoundSource AddChannel()
    {
        var channel = new SceneObject("VoiceChannel", Object).Add<SoundSource>();
        channel.Volume = SoundVolume.GetVoiceVolume();
        return channel;
    }

    private void Receive(BattleVoiceRequest request)
    {
        if (request.SubRequest is null)
        {
            PlayVoiceDirect(request.FileName).Forget();
            return;
        }

        // A request A with SubRequest B, which has SubRequest C, is queued as A, B, C.
        for (var link = request; link != null; link = link.SubRequest)
        {
            _voiceQueue.Enqueue(link.FileName);
        }

        // A running loop also picks up links added now, so a second chain waits behind the first;
        // another loop would play both at once.
        if (!_isPlayingQueue)
        {
            PlayVoiceQueue().Forget();
        }
    }

    private async Task PlayVoiceQueue()
    {
        _isPlayingQueue = true;
        while (_voiceQueue.TryDequeue(out var fileName))
        {
            // A voice that cannot be loaded gives null and is skipped without waiting, so the
            // chain goes on.
            if (await PlayVoiceDirect(fileName) is { } channel)
            {
                await Until(() => !channel.IsPlaying);
            }
        }

        _isPlayingQueue = false;
    }

    /// <summary>Returns the channel on which the voice has begun; null if it cannot be loaded.</summary>
    private async Task<SoundSource?> PlayVoiceDirect(string fileName)
    {
        if (await this.LoadOrSkip<SoundClip>(fileName) is not { } clip)
        {
            return null;
        }

        // Chosen only after loading, so voices take channels 0, 1, 0 and so on in the order in
        // which their clips are ready.
        var channel = _channels[_nextChannel];
        _nextChannel = (_nextChannel + 1) % _channels.Length;
        channel.PlayOneShot(clip);
        return channel;
    }
}
