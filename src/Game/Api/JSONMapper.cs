/*
 * Deserialises the text a loader currently holds, so await its LoadJSON first.
 */
namespace Quillfen.Game.Data;

public static class JSONMapper
{
    public static T CreateObject<T>(IJSONLoader loader) => DataJson.Read<T>(loader.ToString());
}
