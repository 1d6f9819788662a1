using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>A short sequence for the battle. What it shows is a function of time from 0 to 1.</summary>
internal sealed record BattleEffect(string Id, string Name, int Milliseconds, Action<Brush, float> Draw);

/// <summary>All effects of the battle. The middle of a frame lies on the target, the ground 58 pixels below it.</summary>
internal static class BattleEffects
{
    public const int Frames = 10, Size = 192, Columns = 5;

    public static readonly BattleEffect[] All =
    [
        new("hit-none", "打撃", 420, ElementHits.DrawPlain),
        new("hit-fire", "火", 520, ElementHits.DrawFire),
        new("hit-water", "水", 520, ElementHits.DrawWater),
        new("hit-earth", "土", 520, ElementHits.DrawEarth),
        new("hit-light", "光", 520, ElementHits.DrawLight),
        new("hit-shadow", "影", 520, ElementHits.DrawShadow),
        new("heal", "回復", 800, TurnEffects.DrawHealing),
        new("buff", "強化", 700, TurnEffects.DrawBuff),
        new("debuff", "弱体", 700, TurnEffects.DrawDebuff),
        new("summon", "相棒登場", 900, TurnEffects.DrawSummoning),
        new("extra-turn", "追加行動", 800, TurnEffects.DrawExtraTurn),
        new("fall", "退場", 700, TurnEffects.DrawFall),
    ];

    /// <summary>All frames in one picture, row by row.</summary>
    public static SKImage DrawStrip(Action<Brush, float> draw) => Images.Draw(Size * Columns, Size * Frames / Columns, canvas =>
    {
        for (int i = 0; i < Frames; i++)
        {
            int x = i % Columns * Size, y = i / Columns * Size;
            canvas.Save();
            canvas.ClipRect(SKRect.Create(x, y, Size, Size));
            canvas.Translate(x + Size / 2f, y + Size / 2f);
            draw(new Brush(canvas, seed: 7) { Ink = 1.7f }, (i + .5f) / Frames);
            canvas.Restore();
        }
    });
}
