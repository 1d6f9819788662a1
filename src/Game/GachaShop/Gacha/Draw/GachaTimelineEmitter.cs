namespace Quillfen.Game.Gacha;

/// <summary>Plays the timelines of a draw and destroys each when it has ended.</summary>
public sealed class GachaTimelineEmitter : TimelineEmitter
{
    private bool _isSkipped;

    /// <summary>The draw has been paid for, so a timeline that can't be loaded is left out and the others play.</summary>
    public override async Task Initialization(TimelineModelBase model)
    {
        Model = model;
        await PrePlayProcess(model.Timelines);
        Follow(model);
    }

    /// <summary>Ends the running timeline and drops those that wait. It stays in view until the next screen stands.</summary>
    public void SkipAll()
    {
        _isSkipped = true;
        LastPicture.Keep();
        NowPlayDirector?.Stop();
    }

    protected override void PlayCutin(TimelinePlayer player)
    {
        if (_isSkipped)
        {
            EndAction(player);
        }
        else
        {
            base.PlayCutin(player);
        }
    }

    protected override void EndAction(TimelinePlayer player)
    {
        player.Object.Destroy();
        base.EndAction(player);
    }
}
