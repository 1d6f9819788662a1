namespace Quillfen.Game.Data;

/// <summary>The status that an effect shows.</summary>
public interface IStatusInfo
{
    int GetStatusId();

    StatusType GetStatusType();

    string GetStatusDescription();

    string GetStatusName();

    bool HasStatus();
}
