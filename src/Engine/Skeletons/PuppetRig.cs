namespace Quillfen.Engine.Skeletons;

/// <summary>
/// A sheet with all names resolved to indices, so that a frame needs no look-ups. It never changes: models of one kind share it.
/// </summary>
internal sealed class PuppetRig
{
    private readonly Dictionary<string, int> _keys = [];
    private readonly Dictionary<string, int> _bones = [];

    public PuppetRig(PuppetSheet sheet)
    {
        Sheet = sheet;
        foreach (var piece in sheet.Pieces)
        {
            _bones.TryAdd(piece.Name, _bones.Count);
        }

        Bones = [.. _bones.Keys.Select(name => NewBone(sheet.Pieces.First(p => p.Name == name)))];
        BoneOfPiece = [.. sheet.Pieces.Select(p => _bones[p.Name])];
        Soles = [.. sheet.Soles.Select(s => (_bones[s.Piece], s.X, s.Y))];
        (LegN, LegF) = (Bone("legN"), Bone("legF"));
        (ArmN, HandN, Tool) = (Bone("armN"), Bone("handN"), Bone("tool"));
        (X, Y, Turn, Squash) = (Key("x"), Key("y"), Key("turn"), Key("squash"));
        (Both, Skirt, ElbowN) = (Key("both"), Key("skirt"), Key("elbowN"));
        Legs = [.. _keys.Keys.Where(k => k.StartsWith("leg", StringComparison.Ordinal)).Select(Key)];
        Feet = [.. _keys.Keys.Where(k => k.StartsWith("foot", StringComparison.Ordinal)).ToArray()
            .Select(k => (Key(k), Key("leg" + k[4..]), Key("knee" + k[4..])))];
        KeyNames = [.. _keys.Keys];
        Tracks = sheet.Motions.ToDictionary(m => m.Key, m => Array.ConvertAll(KeyNames, key => PuppetTrack.Of(m.Value, key)));
    }

    public sealed record BoneInfo(PuppetPiece Piece, int Parent, int Turn, int X, int Y, int Size, int Wide)
    {
        public (int Key, float At, float Reach)[] Joints { get; init; } = [];

        /// <summary>Distance between two samples of the spine.</summary>
        public float Step { get; init; } = 1;
    }

    /// <summary>For each animation, the curves in the order of <see cref="KeyNames"/>.</summary>
    public IReadOnlyDictionary<string, PuppetTrack?[]> Tracks { get; }

    public PuppetSheet Sheet { get; }
    public BoneInfo[] Bones { get; }
    public int[] BoneOfPiece { get; }
    public (int Bone, float X, float Y)[] Soles { get; }
    public string[] KeyNames { get; }
    public int[] Legs { get; }
    public (int Foot, int Leg, int Knee)[] Feet { get; }
    public int LegN { get; }
    public int LegF { get; }
    public int ArmN { get; }
    public int HandN { get; }
    public int Tool { get; }
    public int ElbowN { get; }
    public int X { get; }
    public int Y { get; }
    public int Turn { get; }
    public int Squash { get; }
    public int Both { get; }
    public int Skirt { get; }

    /// <summary>The index of a piece's name, -1 for none.</summary>
    public int Bone(string name) => _bones.GetValueOrDefault(name, -1);

    private int Key(string name)
    {
        if (!_keys.TryGetValue(name, out int key))
        {
            _keys[name] = key = _keys.Count;
        }

        return key;
    }

    private BoneInfo NewBone(PuppetPiece p)
    {
        string name = p.Name;
        // A soft piece whose own angle bends it does not turn as a whole.
        int turn = p.Joints.Any(j => j.Name == name) ? -1 : Key(name);
        return new(p, Bone(p.Parent), turn, Key(name + ".x"), Key(name + ".y"), Key(name + ".size"), Key(name + ".wide"))
        {
            Joints = [.. p.Joints.Select(j => (Key(j.Name), j.At, j.Reach))],
            Step = p.Joints.Length == 0 ? 1 : p.Joints.Max(j => j.At + j.Reach) / (PuppetPose.SpineLength - 1),
        };
    }
}
