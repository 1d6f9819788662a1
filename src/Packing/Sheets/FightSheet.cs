using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Places;
using SkiaSharp;

namespace Quillfen.Packing.Sheets;

/// <summary>Fights as the game shows them.</summary>
internal sealed class FightSheet(Kit kit)
{
    // How a stage is measured: its middle, and how many pixels lie between one place for a combatant and the next.
    private const float MiddleX = 320, MiddleY = 568, Step = 101.4f;

    private static readonly Combatant[] Team =
    [
        new("akehashi-rento", 1.2f, 2.3f, "Idle", .2f), new("hisaka-honori", 2, 1.05f, "Idle", .6f),
        new("amagaki-shion", 1.2f, -.15f, "Attack", .46f), new("kumazasa-mokube", 2, -1.4f, "Idle", .4f),
    ];

    private static readonly Combatant[] Opponents =
    [
        new("daikonzaemon", -1.75f, 1.8f, "Idle", .1f), new("baribori", -1, .25f, "Damage", .2f),
        new("dowasure", -1.75f, -1.3f, "Idle", .5f)
    ];

    /// <summary>A fight on every stage, the last ones with a boss.</summary>
    public SKImage Draw()
    {
        var board = new ContactSheet();
        var stages = AllPlaces.Of(new Crowd(kit)).Where(scene => scene.Name.StartsWith("battle", StringComparison.Ordinal)).ToList();
        foreach (var stage in stages)
        {
            board.Add(DrawFight(stage, Opponents), stage.Name);
        }

        var theatre = stages.First(stage => stage.Name == "battle-theatre");
        foreach (string boss in kit.Ids.Where(id => kit.Recipe(id).Boss))
        {
            board.Add(DrawFight(theatre, [new(boss, -1.5f, .25f, "Idle", 0)]), boss);
        }

        return board.Draw();
    }

    private SKImage DrawFight(Scene stage, Combatant[] opponents) => Images.Draw(Scene.Width, Scene.Height, canvas =>
    {
        foreach (var layer in stage.Layers)
        {
            using var picture = stage.Draw(layer);
            canvas.DrawImage(picture, -Scene.Spare, 0, SKSamplingOptions.Default);
            if (layer.Name == "floor")
            {
                DrawCombatants(canvas, Team.Concat(opponents), SKColor.Parse(stage.Hour.Tint));
            }
        }
    });

    // Those who stand nearer come last.
    private void DrawCombatants(SKCanvas canvas, IEnumerable<Combatant> combatants, SKColor tint)
    {
        using var hour = new SKPaint { ColorFilter = SKColorFilter.CreateLighting(tint, SKColors.Black) };
        canvas.SaveLayer(hour);
        foreach (var combatant in combatants.OrderByDescending(combatant => combatant.Up))
        {
            DrawCombatant(canvas, combatant);
        }

        canvas.Restore();
    }

    // Opponents stand on the left and look to the right.
    private void DrawCombatant(SKCanvas canvas, Combatant combatant)
    {
        const float zoom = 0.1f;
        var actor = new Actor(kit, combatant.Id);
        bool isBoss = actor.Recipe.Boss;
        canvas.Save();
        canvas.Translate(MiddleX + combatant.Right * Step, MiddleY - combatant.Up * Step);
        canvas.Scale(actor.Recipe.Opponent != "" ? -zoom : zoom, zoom);
        using var shadow = new SKPaint
        {
            IsAntialias = true,
            Color = new SKColor(90, 40, 56, 76),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 27),
        };
        canvas.DrawOval(actor.WayAt(combatant.Motion, combatant.Moment), 0, isBoss ? 1240 : 400, isBoss ? 140 : 100, shadow);
        actor.Draw(canvas, combatant.Motion, combatant.Moment);
        canvas.Restore();
    }

    /// <summary>Its place is in steps from the middle of the stage, and it is shown at one moment of a motion.</summary>
    private sealed record Combatant(string Id, float Right, float Up, string Motion, float Moment);
}
