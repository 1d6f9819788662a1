using System.Numerics;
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
    private const float StageZoom = 0.17f;

    /// <summary>Mesh cell sizes in body units.</summary>
    private const float CoarseCell = 72, FineCell = 36;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    private readonly SKImage _atlas;
    private readonly PuppetRig _rig;
    private readonly PuppetPose _pose;
    private readonly Dictionary<(string Frame, string Own), bool[]> _shown = [];
    private readonly SKPaint _plain = new();
    private readonly SKPaint _bent;
    private readonly HashSet<string> _hidden = [];
    private bool[] _seen = [];
    private Mesh?[]? _coarse, _fine;

    public Puppet(SKImage atlas, PuppetSheet sheet)
        : this(atlas, new PuppetRig(sheet)) { }

    internal Puppet(SKImage atlas, PuppetRig rig)
    {
        _atlas = atlas;
        _rig = rig;
        _pose = new PuppetPose(_rig);
        _bent = new SKPaint { Shader = atlas.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth) };
    }

    public PuppetSheet Sheet => _rig.Sheet;
    public PuppetMotion this[string motion] => Sheet.Motions[motion];

    /// <summary>A skin that applies in every animation: "damage" for a character with low HP.</summary>
    public string Look { get; set; } = "";

    /// <summary>Changes all colours of the model.</summary>
    public SKColorFilter? Colors { set => _plain.ColorFilter = _bent.ColorFilter = value; }

    /// <summary>The index of a piece by its name, -1 for none.</summary>
    public int Bone(string piece) => _rig.Bone(piece);

    /// <summary>Where the joint of a piece is in the last pose, and its turn in degrees, clockwise.</summary>
    public (SKPoint At, float Turn) Joint(int bone)
    {
        float[] pivot = _rig.Bones[bone].Piece.Pivot;
        SKPoint joint = new(pivot[0], pivot[1]), at = _pose.Body.MapPoint(_pose.Map(bone, joint));
        float body = MathF.Atan2(_pose.Body.SkewY, _pose.Body.ScaleX) * 180 / MathF.PI;
        return (new(at.X * Sheet.Size, at.Y * Sheet.Size), _pose.Near(bone, joint).Turn + body);
    }

    /// <summary>Hides or shows all pieces of one name.</summary>
    public void Hide(string piece, bool hide)
    {
        if (hide ? _hidden.Add(piece) : _hidden.Remove(piece))
        {
            _shown.Clear();
        }
    }

    /// <summary>
    /// Draws the model at a normalised time (0 to 1) of an animation. To cross-fade from another one, name it and let
    /// blend run from 0 to 1.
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
        // A coarse mesh is not noticeable at battle size, and the cost is per triangle.
        var m = canvas.TotalMatrix;
        var meshes = MathF.Abs(m.ScaleX * m.ScaleY - m.SkewX * m.SkewY) < StageZoom * StageZoom
            ? _coarse ??= Meshes(CoarseCell)
            : _fine ??= Meshes(FineCell);
        canvas.Concat(_pose.Body);
        for (int i = 0; i < _seen.Length; i++)
        {
            if (!_seen[i])
            {
                continue;
            }

            if (meshes[i] is { } mesh)
            {
                mesh.Draw(canvas, _pose, _rig.BoneOfPiece[i], _bent);
            }
            else
            {
                DrawStiff(canvas, i);
            }
        }

        canvas.Restore();
    }

    /// <summary>A rectangle around all that is shown of the last pose.</summary>
    public SKRect GetBounds()
    {
        var meshes = _coarse ??= Meshes(CoarseCell);
        var bounds = SKRect.Empty;
        for (int i = 0; i < _seen.Length; i++)
        {
            if (_seen[i])
            {
                var piece = meshes[i]?.GetBounds(_pose, _rig.BoneOfPiece[i]) ?? GetStiffBounds(i);
                bounds = bounds.IsEmpty ? piece : SKRect.Union(bounds, piece);
            }
        }

        return SKMatrix.CreateScale(Sheet.Size, Sheet.Size).PreConcat(_pose.Body).MapRect(bounds);
    }

    /// <summary>Takes a pose without drawing it.</summary>
    public void Pose(
        string motion, float moment, string? before = null, float beforeMoment = 0, float blend = 1)
    {
        _seen = Seen(LookAt(this[motion], moment));
        var now = _rig.Tracks[motion];
        var old = before == null || blend >= 1 ? null : _rig.Tracks[before];
        var wanted = _pose.Wanted;
        for (int i = 0; i < wanted.Length; i++)
        {
            float value = now[i]?.Value(moment) ?? 0;
            wanted[i] = old == null ? value : value * blend + (old[i]?.Value(beforeMoment) ?? 0) * (1 - blend);
        }

        _pose.Settle();
    }

    private static string LookAt(PuppetMotion motion, float moment)
    {
        string look = motion.Frames[0].Look;
        foreach (var frame in motion.Frames)
        {
            if (frame.At <= moment)
            {
                look = frame.Look;
            }
        }

        return look;
    }

    private bool[] Seen(string look)
    {
        if (_shown.TryGetValue((look, Look), out var all))
        {
            return all;
        }

        var seen = Shown(Sheet.Pieces, [.. look.Split(' '), Look]).ToHashSet(ReferenceEqualityComparer.Instance);
        return _shown[(look, Look)] = [.. Sheet.Pieces.Select(p => seen.Contains(p) && !_hidden.Contains(p.Name))];
    }

    /// <summary>Of all pictures of one piece, those of the wanted look, else those without one.</summary>
    public static IEnumerable<PuppetPiece> Shown(IReadOnlyCollection<PuppetPiece> pieces, string[] looks) =>
        pieces.Where(p => p.Look != ""
            ? looks.Contains(p.Look)
            : !pieces.Any(q => q.Name == p.Name && q.Look != "" && looks.Contains(q.Look)));

    /// <param name="cell">Mesh cell size in body units.</param>
    private Mesh?[] Meshes(float cell) => [.. Sheet.Pieces.Select(p => p.IsSoft ? new Mesh(p, Sheet.Scale, cell) : null)];

    private void DrawStiff(SKCanvas canvas, int piece)
    {
        var p = Sheet.Pieces[piece];
        float[] r = p.Rect;
        canvas.Save();
        canvas.Concat(_pose.Near(_rig.BoneOfPiece[piece], default).Lie);
        canvas.Translate(p.At[0], p.At[1]);
        canvas.Scale(1 / Sheet.Scale);
        canvas.DrawImage(_atlas, SKRect.Create(r[0], r[1], r[2], r[3]), SKRect.Create(r[2], r[3]), Smooth, _plain);
        canvas.Restore();
    }

    private SKRect GetStiffBounds(int piece)
    {
        var p = Sheet.Pieces[piece];
        var atRest = SKRect.Create(p.At[0], p.At[1], p.Rect[2] / Sheet.Scale, p.Rect[3] / Sheet.Scale);
        return _pose.Near(_rig.BoneOfPiece[piece], default).Lie.MapRect(atRest);
    }

    /// <summary>Soft pieces are drawn as a grid of triangles.</summary>
    private sealed class Mesh
    {
        private readonly SKPoint[] _rest, _from, _to;
        private readonly ushort[] _index;

        /// <summary>Cell: the mesh cell size in body units.</summary>
        public Mesh(PuppetPiece p, float scale, float cell)
        {
            float w = p.Rect[2] / scale, h = p.Rect[3] / scale, tilt = MathF.Abs(MathF.Sin(p.Axis * MathF.PI / 180));
            // Fine along the direction in which it bends, coarse across.
            int nx = Math.Clamp((int)(w / (tilt > 0.1f ? cell : 2.5f * cell)), 1, 24);
            int ny = Math.Clamp((int)(h / (tilt < 0.99f ? cell : 2.5f * cell)), 1, 24);
            _rest = new SKPoint[(nx + 1) * (ny + 1)];
            (_from, _to) = (new SKPoint[_rest.Length], new SKPoint[_rest.Length]);
            _index = new ushort[nx * ny * 6];
            for (int j = 0, n = 0, k = 0; j <= ny; j++)
            {
                for (int i = 0; i <= nx; i++, n++)
                {
                    float u = (float)i / nx, v = (float)j / ny;
                    _from[n] = new(p.Rect[0] + u * p.Rect[2], p.Rect[1] + v * p.Rect[3]);
                    _rest[n] = new(p.At[0] + u * w, p.At[1] + v * h);
                    if (i == nx || j == ny)
                    {
                        continue;
                    }

                    foreach (int q in (ReadOnlySpan<int>)[n, n + 1, n + nx + 1, n + 1, n + nx + 2, n + nx + 1])
                    {
                        _index[k++] = (ushort)q;
                    }
                }
            }
        }

        public SKRect GetBounds(PuppetPose pose, int bone)
        {
            var (least, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var point in _rest)
            {
                Vector2 bent = pose.Map(bone, point);
                (least, most) = (Vector2.Min(least, bent), Vector2.Max(most, bent));
            }

            return new SKRect(least.X, least.Y, most.X, most.Y);
        }

        public void Draw(SKCanvas canvas, PuppetPose pose, int bone, SKPaint paint)
        {
            for (int i = 0; i < _rest.Length; i++)
            {
                _to[i] = pose.Map(bone, _rest[i]);
            }

            using var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, _to, _from, null, _index);
            canvas.DrawVertices(mesh, SKBlendMode.SrcOver, paint);
        }
    }
}
