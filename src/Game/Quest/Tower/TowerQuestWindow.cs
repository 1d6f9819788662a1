namespace Quillfen.Game.Questselect;

/// <summary>A chapter whose quests are the floors of a building, climbed one after another.</summary>
public sealed class TowerQuestWindow : WindowBase
{
    [Fill] public TowerQuestSelectPresenter Presenter { get; set; } = null!;
    [Fill] public SoundSetter SoundSetter { get; set; } = null!;

    /// <summary>Lets the music that a returning scene starts go first, so that the tower's replaces it.</summary>
    [Fill] public int SoundWaitFrame { get; set; }

    public override Task InitializationAsync(WindowMessage message)
    {
        if (ChapterMaster.Find(message.Read<int>("chapterId")) is not { } chapter
            || !chapter.GetPlayableQuests().Exists(floor => floor.CheckPlayable()))
        {
            Close();
            return Task.CompletedTask;
        }

        Messenger.Publish(new BaseBackGroundMessage(false));
        Presenter.Initialization(chapter);
        Audio.StopVoice();
        PlayMusic().Forget();
        return Task.CompletedTask;
    }

    private async Task PlayMusic()
    {
        await Frames.Skip(SoundWaitFrame).EndWith(this);
        SoundSetter.PlaySound();
    }
}
