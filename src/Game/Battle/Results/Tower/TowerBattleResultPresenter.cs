namespace Quillfen.Game.Battle;

/// <summary>The tower result's team and timelines. Its home button works once the last timeline has stopped.</summary>
public sealed class TowerBattleResultPresenter : BattleResultPresenterBase
{
    [Fill] public TowerResultTeamListPresenter TeamPresenter { get; set; } = null!;
    [Fill] public TowerBattleResultTimelineEmitter TimelineEmitter { get; set; } = null!;
    [Fill] public Button HomeButton { get; set; } = null!;

    /// <summary>A timeline's signal plays it.</summary>
    [Fill] public SoundSetter VoiceSetter { get; set; } = null!;

    /// <param name="winVoice">Null leaves the template's own sound.</param>
    public Task Initialization(string? winVoice)
    {
        VoiceSetter.FileName = winVoice ?? VoiceSetter.FileName;
        return Task.WhenAll(TeamPresenter.Initialize(Heroes).IgnoreMissing(), TimelineEmitter.Initialization());
    }

    public void PlayTimelines() => TimelineEmitter.Play();

    protected override void OnStarted() => HomeButton.OnTap(this, OnClickHomeButton);

    private void OnClickHomeButton()
    {
        if (TimelineEmitter.Status == TowerTimelineStatus.End)
        {
            EndBattleEvent();
        }
    }
}
