/*
 * Leads a new player from the title past consent, looks, voice and name, and checks that the
 * watched taps blend one screen into the next.
 */
using Xunit;

namespace Quillfen.Tests;

public sealed class MakingChangeTests : TitleTest
{
    [Fact]
    public void TheStepsOfANewPlayerFlowIntoEachOther()
    {
        Run(GameStart.Open);
        TapInTurn("TapArea", "運びこむ");
        Driver.WaitFor("同意する");
        Driver.Seconds(3);
        Array.ForEach(["同意する", "この姿にする", "この声にする"], Watch);
        Write("InputField", "ほのか");
        TapAndSettle("どちらでもない");
        Watch("次へ");
    }

    private void Watch(string button) => Driver.Watch(button, () => TapAndSettle(button));
}
