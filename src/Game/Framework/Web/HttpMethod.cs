/*
 * Decides whether WebConnector sends its parameters as body or query.
 */
namespace Quillfen.Game.Web;

public enum HttpMethod
{
    POST = 0,
    GET = 1,
}
