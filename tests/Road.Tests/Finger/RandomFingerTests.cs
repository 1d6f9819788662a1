/*
 * Splits the seeds over three classes, each passing its own remainder to Share, where Shares must
 * equal their number. Of the usual seeds 1 to 6, the first class takes 1 and 4.
 */
using Xunit;

namespace Quillfen.Tests;

// One table in several classes, because ./test spreads classes over the cores.

public sealed class RandomFingerTests1 : RandomFingerTest
{
    [Theory, MemberData(nameof(Share), 0)]
    public void FindsNoFault(int seed, int touches) => LetLoose(seed, touches);
}

public sealed class RandomFingerTests2 : RandomFingerTest
{
    [Theory, MemberData(nameof(Share), 1)]
    public void FindsNoFault(int seed, int touches) => LetLoose(seed, touches);
}

public sealed class RandomFingerTests3 : RandomFingerTest
{
    [Theory, MemberData(nameof(Share), 2)]
    public void FindsNoFault(int seed, int touches) => LetLoose(seed, touches);
}
