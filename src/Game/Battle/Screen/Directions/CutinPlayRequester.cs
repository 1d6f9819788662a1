namespace Quillfen.Game.Battle;

/// <summary>Asks the timeline of another direction to play, when its object is first shown.</summary>
public sealed class CutinPlayRequester : Component
{
    private bool _isAwake;

    public string MessageKey { get; set; } = "";

    protected override void OnEnabled()
    {
        if (!_isAwake)
        {
            _isAwake = true;
            Messenger.Publish(new CutinPlayRequestMessage(MessageKey));
        }
    }
}

public sealed record CutinPlayRequestMessage(string MessageKey);
