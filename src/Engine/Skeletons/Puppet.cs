using SkiaSharp;

namespace Quillfen.Engine.Skeletons;

/// <summary>
/// Plays a jointed model:
///     var puppet = new Puppet(SKImage.FromEncodedData(picture), PuppetSheet.Read(json));
///     puppet.Draw(canvas, "Attack", 0.4f);
/// The feet stand at the origin, one unit of the body is one unit of the canvas (scale it to 0.1 for heroes of 155
/// pixels), everybody looks left.
/// </summary>
public sealed class Puppet
{
    /// <summary>Pixels for one unit of the body up to which a model counts as small.</summary>
    const float StageZoom = 0.17f;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly SKImage atlas;
    readonly PuppetRig rig;
    readonly PuppetPose pose;
    readonly Dictionary<string, PuppetTrack?[]> tracks = [];
    readonly Dictionary<(string Frame, string Own), bool[]> shown = [];
    readonly Mesh?[] coarse, fine;
    readonly SKPaint plain = new();
    readonly SKPaint bent;
    readonly HashSet<string> hidden = [];
    bool[] seen = [];

    public Puppet(SKImage atlas, PuppetSheet sheet)
    {
        this.atlas = atlas;
        rig = new PuppetRig(sheet);
        pose = new PuppetPose(rig);
        bent = new SKPaint { Shader = atlas.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth) };
        coarse = [.. sheet.Pieces.Select(p => p.IsSoft ? new Mesh(p, sheet.Scale, 72) : null)];
        fine = [.. sheet.Pieces.Select(p => p.IsSoft ? new Mesh(p, sheet.Scale, 36) : null)];
    }

    public PuppetSheet Sheet => rig.Sheet;
    public PuppetMotion this[string motion] => Sheet.Motions[motion];

    /// <summary>A look that stays whatever it does: "damage" for who has lost much of its life.</summary>
    public string Look { get; set; } = "";

    /// <summary>Changes all colours of the model.</summary>
    public SKColorFilter? Colors { set => plain.ColorFilter = bent.ColorFilter = value; }

    /// <summary>The number of a piece by its name, -1 for none.</summary>
    public int Bone(string piece) => rig.Bone(piece);

    /// <summary>Where the joint of a piece is in the last pose, and its turn in degrees, clockwise.</summary>
    public (SKPoint At, float Turn) Joint(int bone)
    {
        float[] pivot = rig.Bones[bone].Piece.Pivot;
        SKPoint joint = new(pivot[0], pivot[1]), at = pose.Body.MapPoint(pose.Map(bone, joint));
        float body = MathF.Atan2(pose.Body.SkewY, pose.Body.ScaleX) * 180 / MathF.PI;
        return (new(at.X * Sheet.Size, at.Y * Sheet.Size), pose.Near(bone, joint).Turn + body);
    }

    /// <summary>Takes all pictures of one name off the model, or puts them back.</summary>
    public void Hide(string piece, bool hide)
    {
        if (hide ? hidden.Add(piece) : hidden.Remove(piece)) shown.Clear();
    }

    /// <summary>
    /// Draws the model at a moment (0 to 1) of a movement. To pass smoothly from another one, name it and let blend run
    /// from 0 to 1.
    /// </summary>
    public void Draw(
        SKCanvas canvas, string motion, float moment, string? before = null, float beforeMoment = 0, float blend = 1)
    {
        Pose(motion, moment, before, beforeMoment, blend);
        Draw(canvas);
    }

    /// <summary>Draws the model as it was posed last.</summary>
    public void Draw(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Scale(Sheet.Size);
        // On the battle stage nobody sees the corners of coarse folds, and triangles are what costs.
        var m = canvas.TotalMatrix;
        var meshes = MathF.Abs(m.ScaleX * m.ScaleY - m.SkewX * m.SkewY) < StageZoom * StageZoom ? coarse : fine;
        canvas.Concat(pose.Body);
        for (int i = 0; i < seen.Length; i++)
        {
            if (!seen[i]) continue;
            if (meshes[i] is { } mesh) mesh.Draw(canvas, pose, rig.BoneOfPiece[i], bent);
            else DrawStiff(canvas, i);
        }
        canvas.Restore();
    }

    /// <summary>Takes a pose without drawing it.</summary>
    public void Pose(
        string motion, float moment, string? before = null, float beforeMoment = 0, float blend = 1)
    {
        seen = Seen(LookAt(this[motion], moment));
        var now = Tracks(motion);
        var old = before == null || blend >= 1 ? null : Tracks(before);
        var wanted = pose.Wanted;
        for (int i = 0; i < wanted.Length; i++)
        {
            float value = now[i]?.Value(moment) ?? 0;
            wanted[i] = old == null ? value : value * blend + (old[i]?.Value(beforeMoment) ?? 0) * (1 - blend);
        }
        pose.Settle();
    }

    PuppetTrack?[] Tracks(string motion)
    {
        if (!tracks.TryGetValue(motion, out var all))
            tracks[motion] = all = [.. rig.KeyNames.Select(key => PuppetTrack.Of(this[motion], key))];
        return all;
    }

    static string LookAt(PuppetMotion motion, float moment)
    {
        string look = motion.Frames[0].Look;
        foreach (var frame in motion.Frames)
            if (frame.At <= moment) look = frame.Look;
        return look;
    }

    bool[] Seen(string look)
    {
        if (shown.TryGetValue((look, Look), out var all)) return all;
        var seen = Shown(Sheet.Pieces, [.. look.Split(' '), Look]).ToHashSet(ReferenceEqualityComparer.Instance);
        return shown[(look, Look)] = [.. Sheet.Pieces.Select(p => seen.Contains(p) && !hidden.Contains(p.Name))];
    }

    /// <summary>Of all pictures of one piece, those of the wanted look, else those without one.</summary>
    public static IEnumerable<PuppetPiece> Shown(IReadOnlyCollection<PuppetPiece> pieces, string[] looks) =>
        pieces.Where(p => p.Look != ""
            ? looks.Contains(p.Look)
            : !pieces.Any(q => q.Name == p.Name && q.Look != "" && looks.Contains(q.Look)));

    void DrawStiff(SKCanvas canvas, int piece)
    {
        var p = Sheet.Pieces[piece];
        float[] r = p.Rect;
        canvas.Save();
        canvas.Concat(pose.Near(rig.BoneOfPiece[piece], default).Lie);
        canvas.Translate(p.At[0], p.At[1]);
        canvas.Scale(1 / Sheet.Scale);
        canvas.DrawImage(atlas, SKRect.Create(r[0], r[1], r[2], r[3]), SKRect.Create(r[2], r[3]), Smooth, plain);
        canvas.Restore();
    }

    /// <summary>Soft pieces are drawn as a grid of triangles.</summary>
    sealed class Mesh
    {
        readonly SKPoint[] rest, from, to;
        readonly ushort[] index;

        /// <summary>Cell: units of the body from one fold to the next.</summary>
        public Mesh(PuppetPiece p, float scale, float cell)
        {
            float w = p.Rect[2] / scale, h = p.Rect[3] / scale, tilt = MathF.Abs(MathF.Sin(p.Axis * MathF.PI / 180));
            // Fine along the direction in which it bends, coarse across.
            int nx = Math.Clamp((int)(w / (tilt > 0.1f ? cell : 2.5f * cell)), 1, 24);
            int ny = Math.Clamp((int)(h / (tilt < 0.99f ? cell : 2.5f * cell)), 1, 24);
            rest = new SKPoint[(nx + 1) * (ny + 1)];
            (from, to) = (new SKPoint[rest.Length], new SKPoint[rest.Length]);
            index = new ushort[nx * ny * 6];
            for (int j = 0, n = 0, k = 0; j <= ny; j++)
                for (int i = 0; i <= nx; i++, n++)
                {
                    float u = (float)i / nx, v = (float)j / ny;
                    from[n] = new(p.Rect[0] + u * p.Rect[2], p.Rect[1] + v * p.Rect[3]);
                    rest[n] = new(p.At[0] + u * w, p.At[1] + v * h);
                    if (i == nx || j == ny) continue;
                    foreach (int q in (ReadOnlySpan<int>)[n, n + 1, n + nx + 1, n + 1, n + nx + 2, n + nx + 1])
                        index[k++] = (ushort)q;
                }
        }

        public void Draw(SKCanvas canvas, PuppetPose pose, int bone, SKPaint paint)
        {
            for (int i = 0; i < rest.Length; i++) to[i] = pose.Map(bone, rest[i]);
            using var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, to, from, null, index);
            canvas.DrawVertices(mesh, SKBlendMode.SrcOver, paint);
        }
    }
}
