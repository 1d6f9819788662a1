/*
 * Checks that a skill text marks in orange what is new against its former text.
 */
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class SkillTextComparisonTests
{
    /// <summary>
    /// Square brackets stand for the colour tags. Existing tags stay whole around a mark, and words
    /// that were merely removed mark nothing.
    /// </summary>
    [Theory]
    [InlineData("敵単体に110%のダメージ。", "敵単体に130%のダメージ。", "敵単体に[130%]のダメージ。")]
    [InlineData("自分を回復。", "自分を回復。速度を2アップ（3ターン）。", "自分を回復。[速度を][2][アップ]（[3][ターン]）。")]
    [InlineData("敵に<color=red>火傷</color>。", "敵に<color=red>大火傷</color>。", "敵に<color=red>[大火傷]</color>。")]
    [InlineData("味方を回復。敵を攻撃。", "敵を攻撃。", "敵を攻撃。")]
    public void NewWordsAndNumbersAreMarked(string former, string text, string marked) => Assert.Equal(
        marked.Replace("[", "<color=orange>").Replace("]", "</color>"), SkillTextComparison.MarkChanges(text, former));
}
