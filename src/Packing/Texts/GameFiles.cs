using System.Text;
using Newtonsoft.Json;

namespace Quillfen.Packing.Texts;

/// <summary>The game's data as the files that travel.</summary>
public static class GameFiles
{
    public static byte[] Write(object json) =>
        Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(json, Formatting.None));
}
