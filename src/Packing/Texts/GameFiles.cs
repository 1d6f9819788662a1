/*
 * Turns an object into UTF-8 JSON bytes, without indentation, for the jobs that ship the texts and
 * scenarios.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Quillfen.Packing.Texts;

/// <summary>The game's data as the files that travel.</summary>
internal static class GameFiles
{
    /// <summary>
    /// Renames properties only; dictionary keys, such as upper-case text keys, keep their case.
    /// </summary>
    private static readonly JsonSerializerSettings Settings = new()
    {
        ContractResolver = new DefaultContractResolver { NamingStrategy = new CamelCaseNamingStrategy() },
    };

    public static byte[] Write(object json) => Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(json, Settings));
}
