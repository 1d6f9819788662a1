/*
 * Checks that the same condition on the receiver is worded differently in a skill's text depending
 * on whether the skill aims at its user, the team or an enemy.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Packing;
using Quillfen.Packing.Tables;
using Xunit;

namespace Quillfen.Tests;

public sealed class SkillTextTests
{
    /// <summary>Whom a condition means depends on whom the effect meets.</summary>
    [Theory]
    [InlineData(Target.Own, "自分がピンチなら")]
    [InlineData(Target.TeamAll, "その味方がピンチなら")]
    [InlineData(Target.Enemy, "相手がピンチなら")]
    public void AConditionNamesWhoeverTheEffectMeets(Target target, string expected)
    {
        var problems = new Problems();
        var words = Words.Read(new TableSources(Sources.Find(AppContext.BaseDirectory), problems));
        var skill = new SkillRecipe { To = target };
        // The written effect is the same in the three cases, so the wording can differ only
        // through the recipe's To.
        var written = JObject.Parse("""{ "when": { "ReceiverPinchExecTrigger": 1 }, "ChangeView": 5 }""");
        var entry = EffectEntry.Read(written, skill, 0, 0, words, problems);

        // Only the beginning is compared, because the words for the effect itself come after the
        // condition.
        Assert.StartsWith(expected, new SkillTexts(words, new Dictionary<string, StatusRecipe>(), problems).Tell(skill, [entry]));
    }
}
