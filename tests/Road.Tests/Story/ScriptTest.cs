using Quillfen.Game.Adv;

namespace Quillfen.Tests;

/// <summary>Plays scenes that the test writes itself, in the story window over the home screen.</summary>
public abstract class ScriptTest : PlayerTest
{
    private readonly JObject _scenes = [];

    /// <param name="rows">"Command arg1 arg2 ...", with "-" for an empty argument, or ":text" for a line.</param>
    protected void Scenario(string label, params string[] rows) => _scenes[label] = new JArray(rows.Select(Row));

    /// <summary>Returns the player while it shows the first line.</summary>
    protected AdvEngine Play(params string[] rows)
    {
        Scenario("test", rows);
        StartHome();
        Host.Assets.Provide(AdvEngine.BooksAddress, ScenarioBooks.Read(new JObject { ["book"] = _scenes }.ToString()));
        Open(WindowMessage.CreateAddAdvWindow(HomeScene, "test"));
        return Story!;
    }

    private static JObject Row(string row)
    {
        if (row.StartsWith(':'))
        {
            return new JObject { ["command"] = "Say", ["text"] = row[1..] };
        }

        var words = row.Split(' ');
        var made = new JObject { ["command"] = words[0], ["text"] = "……" };
        foreach (var (number, word) in words.Index().Skip(1).Where(one => one.Item != "-"))
        {
            made["arg" + number] = word;
        }

        return made;
    }
}
