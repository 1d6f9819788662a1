using Quillfen.Messaging.Request;

namespace Quillfen.Messaging.Response;

/// <summary>Answers an <see cref="InstanceRequest"/>; only its requester gets the object.</summary>
public sealed class InstanceResponse(InstanceRequest request, object? result)
{
    public object Requester { get; } = request.Requester;

    public object? RequestObject { get; } = result;

    public bool IsRequest(object asker) => ReferenceEquals(asker, Requester);

    public object? GetRequestObject(object asker) => IsRequest(asker) ? RequestObject : null;
}
