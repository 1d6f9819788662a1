/*
 * Checks the plus and minus counter and the button that repeats while it is held. The constructor
 * makes one counter and records in _counts what NowCountReact sends. Down and Up put a single
 * touch into the host and run a frame, so that a test can hold a button for as long as Pass lets
 * the clock run.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class CounterTests : WidgetTest
{
    private readonly CountableButton _counter;
    private readonly List<int> _counts = [];

    public CounterTests()
    {
        _counter = Make<CountableButton>("""<counter at="0 0"/>""");
        _counter.NowCountReact.Subscribe(_counts.Add).AddTo(_counter);
    }

    [Fact]
    public void ADerivedClassReplacesTheButtonOfAPiece()
    {
        var button = Make<Button>("""<button class="LongTapIntervalButton" kind="primary" Button.Interactable="false"/>""");
        Assert.IsType<LongTapIntervalButton>(Assert.Single(button.Object.Components.OfType<Button>()));
        Assert.Equal(("primary", false), (button.Kind, button.Interactable));
    }

    [Fact]
    public void HoldingGoesOnInGrowingStepsAndNeverPastTheBound()
    {
        // The arguments are the upper bound, the lower bound and the starting count.
        _counter.InitButton(100, 0, 0);
        Down(_counter.PlusButton);
        Assert.Equal(1, _counter.NowCount);
        // The press counts once at once, and repeating begins only after a pause of a little more
        // than 0.2 seconds.
        Pass(0.2);
        Assert.Equal(1, _counter.NowCount);
        Pass(0.05);
        Assert.InRange(_counter.NowCount, 2, 4);
        Pass(3);
        Assert.Equal(100, _counter.NowCount);
        Up(_counter.PlusButton);
        // Letting go sets the step back to 1, so the next press starts small again.
        Assert.Equal(1, _counter.PlusButton.Value);
        // Equal to its own sorted copy means that the count never went down on the way.
        Assert.Equal(_counts.Order(), _counts);
        Assert.Equal("100", _counter.Count.Value);
    }

    [Fact]
    public void StepsStopGrowingBeforeTheyOverflow()
    {
        Down(_counter.PlusButton);
        Pass(30);
        Assert.Equal(1 << 20, _counter.PlusButton.Value);
    }

    [Fact]
    public void ALoweredBoundCutsWhatIsSentAndTheNextStep()
    {
        _counter.InitButton(5, 1, 9);
        _counter.UpdateMaxValue(3);
        // The start of 9 was cut to 5. Lowering the bound to 3 changes NowCount, but NowCountReact
        // keeps 5 until the next step.
        Assert.Equal((5, 3), (_counter.NowCountReact.Value, _counter.NowCount));
        Driver.Tap(_counter.PlusButton.Object);
        Assert.Equal(3, _counter.NowCountReact.Value);
    }

    [Fact]
    public void MinusStopsAtTheLowerBoundAndIsDeadAtZero()
    {
        _counter.InitButton(5, 1, 2);
        Driver.Tap(_counter.MinusButton.Object);
        Driver.Tap(_counter.MinusButton.Object);
        // At a lower bound of 1 the button stays live though it changes nothing; only a count of 0
        // disables it.
        Assert.Equal((1, true), (_counter.NowCount, _counter.MinusButton.Interactable));
        _counter.InitButton(5, 0, 0);
        Assert.False(_counter.MinusButton.Interactable);
    }

    private void Down(Button button) => Send(TouchKind.Down, button);

    private void Up(Button button) => Send(TouchKind.Up, button);

    private void Send(TouchKind kind, Button button)
    {
        Host.Touches.Add(new TouchInput(kind, GameDriver.ScreenPoint(button.Object)));
        Frame();
    }
}
