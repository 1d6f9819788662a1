using Quillfen.Engine.Workshop;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class CounterTests : WidgetTest
{
    const string Counter = """
        <group class="CountableButton" at="0 0" size="400 100">
          <button id="MinusButton" at="0 0" size="80"/>
          <text id="Count" at="100 0" size="100 80"/>
          <button id="PlusButton" at="220 0" size="80"/>
        </group>
        """;

    readonly CountableButton counter;
    readonly List<int> counts = [];

    public CounterTests()
    {
        counter = Make<CountableButton>(Counter.Replace("<button", "<panel class=\"LongTapIntervalButton\""));
        counter.NowCountReact.Subscribe(counts.Add).AddTo(counter);
    }

    [Fact]
    public void HoldingGoesOnInGrowingStepsAndNeverPastTheBound()
    {
        counter.InitButton(100, 0, 0);
        Down(counter.PlusButton);
        Assert.Equal(1, counter.NowCount);
        Pass(0.2);
        Assert.Equal(1, counter.NowCount);
        Pass(0.05);
        Assert.InRange(counter.NowCount, 2, 4);
        Pass(3);
        Assert.Equal(100, counter.NowCount);
        Up(counter.PlusButton);
        Assert.Equal(1, counter.PlusButton.Value);
        Assert.Equal(counts.Order(), counts);
        Assert.Equal("100", counter.Count.Value);
    }

    [Fact]
    public void StepsStopGrowingBeforeTheyOverflow()
    {
        Down(counter.PlusButton);
        Pass(30);
        Assert.Equal(1 << 20, counter.PlusButton.Value);
    }

    [Fact]
    public void ALoweredBoundCutsWhatIsSentAndTheNextStep()
    {
        counter.InitButton(5, 1, 9);
        counter.UpdateMaxValue(3);
        Assert.Equal((5, 3), (counter.NowCountReact.Value, counter.NowCount));
        Player.Tap(counter.PlusButton.Object);
        Assert.Equal(3, counter.NowCountReact.Value);
    }

    [Fact]
    public void MinusStopsAtTheLowerBoundAndIsDeadAtZero()
    {
        counter.InitButton(5, 1, 2);
        Player.Tap(counter.MinusButton.Object);
        Player.Tap(counter.MinusButton.Object);
        Assert.Equal((1, true), (counter.NowCount, counter.MinusButton.Interactable));
        counter.InitButton(5, 0, 0);
        Assert.False(counter.MinusButton.Interactable);
    }

    void Down(Button button) => Send(TouchKind.Down, button);

    void Up(Button button) => Send(TouchKind.Up, button);

    void Send(TouchKind kind, Button button)
    {
        Host.Touches.Add(new TouchInput(kind, Player.ScreenPoint(button.Object)));
        Frame();
    }
}
