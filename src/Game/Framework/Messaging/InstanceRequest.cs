namespace Quillfen.Messaging.Request;

/// <summary>Asks for an object by the name of its class.</summary>
public sealed class InstanceRequest(string requestClassName, object requester, params object[] constructorArgs)
{
    public string RequestClassName { get; } = requestClassName;

    public object Requester { get; } = requester;

    public object[] ConstructorArgs { get; } = constructorArgs;
}
