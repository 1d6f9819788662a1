/*
 * Holds the source text of the picture effects and compiles it on demand. Find puts the shared
 * declarations before the body of one effect, wraps that body in a main function and keeps the
 * compiled result under the effect's name. PictureEffects checks names with Has before it
 * activates them, then fetches the compiled effect for each picture and binds the inputs "picture"
 * and "time", which must keep these names on both sides.
 */
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// The shaders of the picture effects. Each computes the colour at a point p of the 640 x 1136 screen from the picture,
/// which "at" samples, and the time in seconds.
/// </summary>
internal static class PictureShaders
{
    /// <summary>
    /// Shared by the effects, so a change here affects them all. chance is a hash, not a random
    /// generator: equal points give equal values from 0 up to 1, and movement comes only from
    /// mixing time into the point. step8 counts eighths of a second, so at 0.3 s it gives
    /// floor(2.4) = 2 and what depends on it holds still until 0.375 s. at clamps the point to one
    /// pixel inside the screen, so displaced samples repeat the edge. apart takes red from one
    /// side, green from the point itself and blue from the other side. The weights in light add up
    /// to 1, which keeps white at full brightness.
    /// </summary>
    private const string Tools = """
        uniform shader picture;
        uniform float time;
        const float2 size = float2(640, 1136);
        float chance(float2 p) { return fract(sin(dot(p, float2(12.9898, 78.233))) * 43758.5453); }
        float step8() { return floor(time * 8); }
        half3 at(float2 p) { return picture.eval(clamp(p, float2(1), size - 1)).rgb; }
        half3 apart(float2 p, float2 way) { return half3(at(p + way).r, at(p).g, at(p - way).b); }
        half light(half3 c) { return dot(c, half3(0.3, 0.59, 0.11)); }

        """;

    /// <summary>
    /// Each value is only the body of main: it may use p and the shared declarations and must
    /// return a half4. Names such as dot_ and out_ keep clear of the shader language's own dot and
    /// out. As an example, ColorReduction samples the centre of each 3 x 3 dot, and weave shifts it
    /// by -0.375, -0.125, 0.125 or 0.375 before rounding down to quarters. A channel of 0.4 gives
    /// 2.1 before the shift, so two dots in four become 0.25 and two 0.5, which the eye blends. In
    /// RgbDisplay, x modulo 6 picks the lamp: red below 2, green below 4, then blue.
    /// </summary>
    private static readonly Dictionary<string, string> Sources = new()
    {
        // The picture rolls up now and then, in wrong colours.
        ["BrokenCamera"] = """
            float roll = chance(float2(step8(), 1)) > 0.8 ? chance(float2(step8(), 2)) * size.y : 0;
            float jump = chance(float2(floor(p.y / 60), step8())) > 0.85 ? 40 : 0;
            half3 c = apart(float2(p.x + jump, mod(p.y + roll, size.y)), float2(jump * 0.3 + 2, 0));
            return half4(c * half3(1, 0.9, 1.1), 1);
            """,

        // Chromatic aberration towards the edges.
        ["RadialAberration"] = """
            float2 out_ = (p - size / 2) / size.y;
            return half4(apart(p, out_ * length(out_) * 60 * (1 + 0.2 * sin(time * 3))), 1);
            """,

        // Shards that have slipped, with bright cracks between them.
        ["BrokenScreen"] = """
            float2 q = float2(p.x + p.y * 0.35, p.y - p.x * 0.5) / float2(190, 260);
            float2 cell = floor(q);
            float2 edge = min(fract(q), 1 - fract(q)) * float2(190, 260);
            float2 slip = (float2(chance(cell), chance(cell + 7)) - 0.5) * 44;
            half crack = half(1 - smoothstep(0.5, 2.5, min(edge.x, edge.y)));
            return half4(mix(at(p + slip), half3(0.9, 0.95, 1), crack * 0.7), 1);
            """,

        // Reduced palette with dithering.
        ["ColorReduction"] = """
            float2 dot_ = floor(p / 3);
            half weave = half(mod(dot_.x + dot_.y * 2, 4) / 4 - 0.375);
            return half4(floor(at(dot_ * 3 + 1.5) * 4 + 0.5 + weave) / 4, 1);
            """,

        // The RGB subpixels of a display.
        ["RgbDisplay"] = """
            float2 dot_ = floor(p / 6) * 6 + 3;
            float lamp = floor(mod(p.x, 6) / 2);
            half3 mask = half3(lamp < 0.5 ? 1 : 0.25, abs(lamp - 1) < 0.5 ? 1 : 0.25, lamp > 1.5 ? 1 : 0.25);
            return half4(at(dot_) * mask * (mod(p.y, 6) < 1 ? 0.9 : 1.9), 1);
            """,

        // Weak reception: noise and jittering lines.
        ["NoiseAnalog"] = """
            float shake = (chance(float2(floor(p.y / 2), floor(time * 24))) - 0.5) * 7;
            half grain = half(chance(floor(p / 2) + floor(time * 24)) - 0.5);
            return half4(at(p + float2(shake, 0)) * 0.9 + grain * 0.28, 1);
            """,

        // A paused video tape: jitter and white tearing bands.
        ["VHSPause"] = """
            float shake = (chance(float2(floor(time * 30), 3)) - 0.5) * 5;
            float band = 1 - smoothstep(0, 70, abs(mod(p.y + time * 60, 560) - 200));
            float tear = band * (chance(float2(floor(p.y / 3), floor(time * 30))) - 0.2) * 60;
            half snow = half(step(1 - band * 0.35, chance(float2(floor(p.x / 14), floor(p.y / 3)) + floor(time * 30))));
            return half4(mix(apart(p + float2(tear, shake), float2(3, 0)), half3(1), snow * 0.8), 1);
            """,

        // Signal loss: displaced blocks.
        ["NoiseDigital"] = """
            float2 block = floor(p / float2(64, 32));
            float lost = step(0.86, chance(block + step8()));
            float2 wrong = (float2(chance(block + step8() * 3), chance(block + step8() * 5)) - 0.5) * 300;
            half3 c = at(p + wrong * lost);
            return half4(lost > 0.5 ? c.gbr : c, 1);
            """,

        // A worn tape: soft colours, snow along the lower edge.
        ["VHSNoise"] = """
            float low = smoothstep(size.y - 130, size.y, p.y);
            float bend = low * low * 90 + (chance(float2(floor(p.y / 4), floor(time * 20))) - 0.5) * (1.5 + low * 40);
            half snow = half(step(0.985 - low * 0.25, chance(float2(floor(p.x / 10), floor(p.y / 2)) + floor(time * 24))));
            half3 c = apart(p + float2(bend, 0), float2(4, 0));
            return half4(mix(mix(half3(light(c)), c, 0.75), half3(0.95), snow * 0.6), 1);
            """,

        // A curved CRT with scanlines and a vignette.
        ["OldTv"] = """
            float2 c = p / size * 2 - 1;
            float2 q = (c * (1 + dot(c, c) * float2(0.05, 0.04)) + 1) / 2 * size;
            half inside = half(step(0, q.x) * step(q.x, size.x) * step(0, q.y) * step(q.y, size.y));
            half line = half(0.82 + 0.18 * sin(p.y * 2.1 - time * 12));
            half corner = half(1.15 - 0.4 * dot(c, c));
            return half4(apart(q, float2(1.5, 0)) * half3(1, 0.97, 0.86) * line * corner * inside, 1);
            """,

        // Greyscale with a wave distortion.
        ["BlackWhiteDistortion"] = """
            float sway = sin(p.y / 55 + time * 3) * 9 + sin(p.y / 17 - time * 5) * 3;
            half grey = light(at(p + float2(sway, 0)));
            return half4(half3(smoothstep(0.05, 0.95, grey)), 1);
            """,

        // Rainbow-coloured ghost images.
        ["SpectrumOffset"] = """
            float far = 9 + 7 * sin(time * 2);
            half3 c = at(p) * half3(0.45, 0.6, 0.45);
            c += at(p + float2(far, 0)) * half3(0.55, 0.12, 0) + at(p - float2(far, 0)) * half3(0, 0.12, 0.55);
            return half4(c + at(p + float2(0, far)) * half3(0, 0.16, 0), 1);
            """,

        // The colour channels split and rejoin.
        ["Shift"] = """
            float jump = max(0, sin(time * 4)) * (chance(float2(step8(), 4)) * 22 + 6);
            return half4(apart(p, float2(jump, jump * 0.25)), 1);
            """,
    };

    /// <summary>
    /// Compiled effects by name. They stay here for later pictures, so callers dispose the shaders
    /// they make from them but not the effects themselves.
    /// </summary>
    private static readonly Dictionary<string, SKRuntimeEffect> Made = [];

    public static IReadOnlyCollection<string> Names => Sources.Keys;

    /// <summary>
    /// Answers from the source text without compiling, so a name can exist although its shader
    /// turns out to be faulty in Find.
    /// </summary>
    public static bool Has(string name) => Sources.ContainsKey(name);

    /// <summary>The shader is compiled on first use.</summary>
    public static SKRuntimeEffect Find(string name)
    {
        if (!Made.TryGetValue(name, out var effect))
        {
            // The name must be a known one, since the lookup in Sources throws otherwise. A
            // compile error throws before anything is stored, so the next call compiles again.
            // Line numbers in the fault count from the start of the shared declarations, not from
            // the effect's body.
            effect = SKRuntimeEffect.CreateShader(Tools + "half4 main(float2 p) {\n" + Sources[name] + "\n}", out var fault)
                ?? throw new InvalidOperationException($"The picture effect {name} is faulty: {fault}");
            Made[name] = effect;
        }

        return effect;
    }
}
