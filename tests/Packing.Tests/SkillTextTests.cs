using Newtonsoft.Json.Linq;
using Quillfen.Packing;
using Quillfen.Packing.Tables;
using Xunit;

namespace Quillfen.Tests;

public sealed class SkillTextTests
{
    /// <summary>Whom a condition means depends on whom the effect meets.</summary>
    [Theory]
    [InlineData("Own", "自分がピンチなら")]
    [InlineData("TeamAll", "その味方がピンチなら")]
    [InlineData("Enemy", "相手がピンチなら")]
    public void AConditionNamesWhoeverTheEffectMeets(string target, string expected)
    {
        var problems = new Problems();
        var sources = new TableSources(Sources.Find(AppContext.BaseDirectory).Content, problems);
        var words = new Words(sources, problems);
        var skill = new SkillRecipe { To = target };
        var entry = new EffectEntry(JObject.Parse("""{ "when": { "ReceiverPinchExecTrigger": 1 }, "ChangeView": 5 }"""), skill, 0, words, problems);

        Assert.StartsWith(expected, new SkillTexts(words, new Dictionary<string, StatusRecipe>(), problems).Tell(skill, [entry]));
    }
}
