namespace Quillfen.Messaging.Request;

/// <summary>Requests an instance of a class by its name.</summary>
public sealed class InstanceRequest(string requestClassName, object requester, params object[] constructorArgs)
{
    public string RequestClassName { get; } = requestClassName;

    public object Requester { get; } = requester;

    public object[] ConstructorArgs { get; } = constructorArgs;
}
