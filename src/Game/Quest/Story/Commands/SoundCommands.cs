/*
 * Plays a story's sounds: effects and ambience through the engine, music through a published
 * request. Each command reads its columns when it is created, Load fetches the clip ahead, and Do
 * starts the sound without waiting for it to end.
 */
namespace Quillfen.Game.Adv;

/// <summary>A sound effect. Fast-forward leaves it out, unless it loops.</summary>
public sealed class AdvCommandSe(ScenarioRow row, AdvEngine engine) : ScenarioCommand
{
    private readonly string _address = row.Need<string>(1);
    private readonly bool _isLoop = row.Or(2, false);
    private readonly float _volume = row.Or(3, 1f);

    public override Task Load() => AdvFiles.Load<SoundClip>(_address);

    public override async Task Do(ScenarioRunner runner)
    {
        // A loop would still be heard after fast-forward ends, so it has to start even then; a
        // single sound is dropped.
        if (_isLoop || !engine.IsSkipping)
        {
            // When the story ends, only the wait is given up, so a clip that arrives late is not
            // played.
            engine.Sound.PlaySe(await AdvFiles.Load<SoundClip>(_address).WaitAsync(runner.Ending), _volume, _isLoop);
        }
    }
}

/// <summary>Changes the music, which always loops.</summary>
public sealed class AdvCommandBgm : ScenarioCommand
{
    private readonly SoundManagementRequest _request;

    public AdvCommandBgm(ScenarioRow row)
    {
        _request = SoundManagementRequest.CreateBGMRequest(SoundEvent.PlayFade, row.Need<string>(1), isLoop: true, 0);
        _request.Volume = row.Or(3, 1f);
        // With columns 5 and 6 empty, the old music fades out over 0.2 seconds and the new one has
        // no fade-in.
        _request.FadeOutSeconds = row.Or(5, AdvStockCommands.UsualFade);
        _request.FadeInSeconds = row.Or(6, 0f);
    }

    public override Task Load() => _request.LoadClip(AdvFiles.Owner);

    public override Task Do(ScenarioRunner runner)
    {
        Messenger.Publish(_request);
        return Task.CompletedTask;
    }
}

/// <summary>Changes the sound of the place, which plays beside the music.</summary>
public sealed class AdvCommandAmbience(ScenarioRow row, AdvEngine engine) : ScenarioCommand
{
    private readonly string _address = row.Need<string>(1);
    private readonly bool _isLoop = row.Or(2, false);
    private readonly float _volume = row.Or(3, 1f);
    private readonly float _fadeOutTime = row.Or(5, AdvStockCommands.UsualFade);
    private readonly float _fadeInTime = row.Or(6, 0f);

    public override Task Load() => AdvFiles.Load<SoundClip>(_address);

    /// <summary>
    /// The row names the fade-out before the fade-in, but PlayAmbience takes them the other way
    /// round.
    /// </summary>
    public override async Task Do(ScenarioRunner runner) => engine.Sound.PlayAmbience(
        await AdvFiles.Load<SoundClip>(_address).WaitAsync(runner.Ending), _volume, _isLoop, _fadeInTime, _fadeOutTime);
}
