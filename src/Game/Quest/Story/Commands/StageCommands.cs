namespace Quillfen.Game.Adv;

/// <summary>Shows a character, or changes its face.</summary>
public class AdvCommandCharacter(ScenarioRow row, AdvEngine engine) : ScenarioCommand
{
    protected AdvCharacter Character { get; } = AdvCharacter.Read(row);

    protected AdvEngine Engine => engine;

    public override Task Load() => Character.Figure.Length > 0 ? AdvFiles.Load<PictureSet>(Character.Figure) : Task.CompletedTask;

    public override Task Do(ScenarioRunner runner) => Show(runner);

    /// <summary>Null when the row has no figure, or that is missing; the loader has logged it then.</summary>
    protected async Task<AdvFigure?> Show(ScenarioRunner runner)
    {
        try
        {
            return Character.Figure.Length == 0
                ? null
                : engine.Cast.Show(Character, await AdvFiles.Load<PictureSet>(Character.Figure).WaitAsync(runner.Ending));
        }
        catch (AssetMissingException)
        {
            return null;
        }
    }
}

/// <summary>Shows a character as a black silhouette, until a later row shows it again.</summary>
public sealed class AdvCommandShadowMaskCharacter(ScenarioRow row, AdvEngine engine) : AdvCommandCharacter(row, engine)
{
    public override async Task Do(ScenarioRunner runner) => (await Show(runner))?.Blacken();
}

/// <summary>A line of the story. The next row waits until the page is turned.</summary>
public sealed class AdvCommandSay(ScenarioRow row, AdvEngine engine) : AdvCommandCharacter(row, engine)
{
    private readonly string _text = row.Text;

    public override async Task Do(ScenarioRunner runner)
    {
        Engine.Cast.Light(await Show(runner));
        var (name, text) = (runner.Variables.Fill(Character.Name), runner.Variables.Fill(_text));
        Engine.Backlog.Add(name, text);
        await Engine.Page.Show(name, text);
    }
}

/// <summary>Changes the picture of a background layer.</summary>
public sealed class AdvCommandBg(ScenarioRow row, AdvEngine engine) : ScenarioCommand
{
    private readonly string _address = row.Need<string>(1);
    private readonly float _fadeTime = row.Or(6, AdvStockCommands.UsualFade);

    private readonly SceneObject _layer = engine.Backgrounds.FindLayer(row[3])
        ?? throw new ScenarioException(row, $"{row[3]} is not contained in layer setting");

    public override Task Load() => AdvFiles.Load<Sprite>(_address);

    public override async Task Do(ScenarioRunner runner) =>
        engine.Backgrounds.Show(await AdvFiles.Load<Sprite>(_address).WaitAsync(runner.Ending), _layer, _fadeTime);
}
