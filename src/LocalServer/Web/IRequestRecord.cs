namespace Quillfen.LocalServer.Web;

/// <summary>A record of a request that can be wrong in ways which reading its JSON does not find.</summary>
public interface IRequestRecord
{
    /// <summary>False for a null among its entries or a number outside its range: the request is refused then.</summary>
    bool IsWellFormed();
}
