namespace Quillfen.Game.Adv;

/// <summary>Lets a timeline pause for a scenario, by the signal "StartAdv". It plays once until its flag is reset.</summary>
public sealed class QuestAddAdvPresenter : Component
{
    public string Label { get; set; } = "";

    [Fill] public AddAdvStarter AdvStarter { get; set; } = null!;

    [Fill] public TimelinePlayer Director { get; set; } = null!;

    public bool IsPlayed { get; private set; }

    public void StartAdv() => StartAdv(Label);

    public void StartAdv(string label)
    {
        label = string.IsNullOrEmpty(label) ? Label : label;
        if (label.Length > 0 && !IsPlayed)
        {
            IsPlayed = true;
            Play(label).Forget();
        }
    }

    public void ResetPlayedFlag() => IsPlayed = false;

    private async Task Play(string label)
    {
        Director.Pause();
        await AdvStarter.StartAdv(label, isShowLoadScreen: false);

        // A timeline that was stopped meanwhile would begin anew.
        if (Director.IsPaused)
        {
            Director.Play();
        }
    }
}
