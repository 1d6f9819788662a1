namespace Quillfen.Game.Questselect;

/// <summary>Advice on how to play a quest, under a title that depends on its type.</summary>
public sealed class QuestHintWindow : ResizableWindow
{
    [Fill] public Text WindowLabel { get; set; } = null!;
    [Fill] public Text InfoText { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var type = (QuestType)message.Read("questType", 0);
        if (GameText.Find($"UI_QUEST_HINT_{type.ToString().ToUpperInvariant()}") is { } title)
        {
            WindowLabel.Value = title;
        }

        InfoText.Value = GameText.Get(message.Read("textKey", ""));
        base.Initialization(message);
    }
}
