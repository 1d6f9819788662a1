namespace Quillfen.Game.Data;

/// <summary>The result of a quest event, reported to the server.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class QuestEventResultBase
{
    /// <summary>The result's key in the request.</summary>
    public virtual string ParameterKey => "";
}
