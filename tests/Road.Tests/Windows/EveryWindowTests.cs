/*
 * Spreads the sample screens over six classes, while EveryWindowTest does the work: Share picks
 * the rows and Visit opens, checks and leaves a screen. A class takes the screens whose index
 * divided by six leaves its number. The numbers have to run from 0 to 5 and match Classes there,
 * or screens would be left out or visited twice.
 */
using Xunit;

namespace Quillfen.Tests;

// One table in several classes, because ./test spreads classes over the cores.

public sealed class EveryWindowTests1 : EveryWindowTest
{
    [Theory, MemberData(nameof(Share), 0)]
    public void OpensCleanlyAndCloses(string address, string sample) => Visit(address, sample);
}

public sealed class EveryWindowTests2 : EveryWindowTest
{
    [Theory, MemberData(nameof(Share), 1)]
    public void OpensCleanlyAndCloses(string address, string sample) => Visit(address, sample);
}

public sealed class EveryWindowTests3 : EveryWindowTest
{
    [Theory, MemberData(nameof(Share), 2)]
    public void OpensCleanlyAndCloses(string address, string sample) => Visit(address, sample);
}

public sealed class EveryWindowTests4 : EveryWindowTest
{
    [Theory, MemberData(nameof(Share), 3)]
    public void OpensCleanlyAndCloses(string address, string sample) => Visit(address, sample);
}

public sealed class EveryWindowTests5 : EveryWindowTest
{
    [Theory, MemberData(nameof(Share), 4)]
    public void OpensCleanlyAndCloses(string address, string sample) => Visit(address, sample);
}

public sealed class EveryWindowTests6 : EveryWindowTest
{
    /// <summary>
    /// Takes the screens with the indexes 5, 11, 17 and so on.
    /// </summary>
    [Theory, MemberData(nameof(Share), 5)]
    public void OpensCleanlyAndCloses(string address, string sample) => Visit(address, sample);
}
