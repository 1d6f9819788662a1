namespace Quillfen.Game.Battle;

/// <summary>Queues its timeline whenever a <see cref="CutinPlayRequester"/> with the same key appears.</summary>
public sealed class CutinPlayRequestReceiver : DirectionTimelineEmitter
{
    public string MessageKey { get; set; } = "";

    protected override void OnAwake() =>
        Messenger.Receive<CutinPlayRequestMessage>().Where(request => request.MessageKey == MessageKey).Subscribe(_ => Play()).AddTo(this);
}
