/*
 * Holds the class name that a `SkillCutin` carries in `Info`.
 */
namespace Quillfen.Game.Data;

[JsonObject(MemberSerialization.OptIn)]
public class CutinData(string @class)
{
    [JsonProperty("class")]
    public string Class { get; set; } = @class;
}
