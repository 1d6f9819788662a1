/*
 * Collects the names of all pieces and joints from the skeletons that the jobs made, then looks up
 * each name that a motion turns or a slotName gives. The skeleton files are read from the folder
 * of their job, so they must have been written before Run is called.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Jobs;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>Finds what movements turn, or clothes change, and no model has.</summary>
internal sealed class ModelCheck(Sources sources, GameData data, IReadOnlyList<Made> made)
{
    /// <summary>
    /// Accepted in motions although no skeleton needs to have a piece of that name.
    /// </summary>
    private static readonly string[] WholeBody = ["x", "y", "turn", "squash", "both", "skirt"];

    public void Run()
    {
        // One movement serves many models, so each may lack some of its pieces.
        var pieces = made.SelectMany(one => one.Assets.Where(asset => asset.Kind == "skeleton")
                .SelectMany(asset => PuppetSheet.Read(File.ReadAllText(Path.Combine(one.Folder, asset.File))).Pieces))
            .SelectMany(piece => piece.Joints.Select(joint => joint.Name).Append(piece.Name)).Concat(WholeBody).ToHashSet();
        foreach (string file in sources.Files("characters/parts/motions", "*.json"))
        {
            foreach (var angle in sources.Load(file, data.Found)!.SelectTokens("$..turn").SelectMany(turn => turn.Children<JProperty>()))
            {
                // Only the part before the first dot names the piece: "arm.bend" asks for "arm".
                Need(angle, angle.Name.Split('.')[0]);
            }
        }

        foreach (var slot in data.Tables["BattleModelCustomMaster"].SelectTokens("$..slotName"))
        {
            Need(slot, $"{slot}");
        }

        void Need(JToken at, string piece)
        {
            if (!pieces.Contains(piece))
            {
                data.Found.Add(at, $"no model has the piece \"{piece}\"");
            }
        }
    }
}
