namespace Quillfen.Game.Event.Roguelike;

/// <summary>Opens the result of a run that is given up; that window tells the server.</summary>
public sealed class RoguelikeRetireButtonPresenter : Component
{
    [Fill] public Button RetireButton { get; set; } = null!;

    public RogueSaveData? SaveData { get; private set; }

    public void Initialization(RogueSaveData saveData) => SaveData = saveData;

    protected override void OnStarted() => RetireButton.OnTap(this, Retire);

    private void Retire()
    {
        if (SaveData is not null)
        {
            RogueSceneEndModel.SendRogueResult(SceneName, SaveData, isRetire: true);
        }
    }
}
