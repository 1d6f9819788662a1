/*
 * Pins down how NaturalOrder sorts names: numbers count by value, whether written in plain,
 * full-width, circled, Roman or Chinese digits, and spelling variants of one name share a rank.
 */
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests.Cards;

public class NaturalOrderTests
{
    [Theory]
    [InlineData("第2座", "第10座")]
    [InlineData("第九座", "第十二座")]
    [InlineData("第二十三座", "第100座")]
    [InlineData("第九千九百座", "第一万座")]
    [InlineData("Stage V", "Stage IX")]
    [InlineData("Stage Ⅸ", "Stage 10")]
    [InlineData("②番", "１１番")]
    [InlineData("3番", "⑳番")]
    [InlineData("LIME", "MIX")]
    [InlineData("あ", "ア")]
    [InlineData("座", "座2")]
    public void TheFirstComesBeforeTheSecond(string first, string second)
    {
        Assert.True(NaturalOrder.Compare(first, second) < 0);
        Assert.True(NaturalOrder.Compare(second, first) > 0);
    }

    [Theory]
    [InlineData("Star House", "ｓｔａｒ　ＨＯＵＳＥ")]
    [InlineData("ｶﾞﾗｽﾊﾟﾝ", "ガラスパン")]
    [InlineData("第二〇座", "第020座")]
    [InlineData("ⅻ", "⑫")]
    public void SpellingsOfOneNameShareARank(string one, string other)
    {
        // The "1" between the two spellings must rank below both, so a Rank that gave everything
        // the same number would fail.
        var ranks = NaturalOrder.Rank([one, "1", other]);
        Assert.Equal(ranks[one], ranks[other]);
        Assert.True(ranks["1"] < ranks[one]);
    }
}
