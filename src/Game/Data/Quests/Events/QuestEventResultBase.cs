namespace Quillfen.Game.Data;

/// <summary>What the scene of a quest event tells the server.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class QuestEventResultBase
{
    /// <summary>The name under which the result stands in the request.</summary>
    public virtual string ParameterKey => "";
}
