/*
 * Collects a birthday from three lists, shows it back to the player and emits it through
 * Confirmed. OnStarted fills the lists and wires the buttons; OK leads to the confirmation only
 * when GetInputDate yields a date, and cancel leads back to the entry. Confirming changes no panel
 * here: EtherStoreWindow listens, registers the date and chooses what to show next.
 */
using System.Globalization;

namespace Quillfen.Game.Shop;

/// <summary>The panel that asks for the birthday, in two steps: entry and confirmation.</summary>
public sealed class AgeVerificationWindow : Component
{
    private const int FirstYear = 1920, LastYear = 2020, UsualYear = 2000;

    private readonly Subject<DateTime> _confirmed = new();

    [Fill] public SceneObject InputWindow { get; set; } = null!;
    [Fill] public DropDown Year { get; set; } = null!;
    [Fill] public DropDown Month { get; set; } = null!;
    [Fill] public DropDown Day { get; set; } = null!;
    [Fill] public SceneObject NoSuchDate { get; set; } = null!;
    [Fill] public Button InputOKButton { get; set; } = null!;
    [Fill] public SceneObject ConfirmWindow { get; set; } = null!;
    [Fill] public Text ConfirmBirthday { get; set; } = null!;
    [Fill] public Button ConfirmOKButton { get; set; } = null!;
    [Fill] public Button ConfirmCancelButton { get; set; } = null!;

    /// <summary>Emits the birthday that the player wants registered.</summary>
    public Observable<DateTime> Confirmed => _confirmed;

    /// <summary>
    /// Index 0 is the placeholder, which NumberOf cannot parse, so GetInputDate checks this first.
    /// </summary>
    private bool IsAllChosen => Year.Index > 0 && Month.Index > 0 && Day.Index > 0;

    /// <summary>Null while something is not chosen, and for a day that the month does not have.</summary>
    public DateTime? GetInputDate() => IsAllChosen && NumberOf(Day) <= DateTime.DaysInMonth(NumberOf(Year), NumberOf(Month))
        ? new DateTime(NumberOf(Year), NumberOf(Month), NumberOf(Day))
        : null;

    protected override void OnStarted()
    {
        Offer(Year, "----", FirstYear, LastYear);
        // The placeholder shifts the years by one: 2000 - 1920 + 1 = 81, while index 80 is 1999.
        Year.OpensAt = UsualYear - FirstYear + 1;
        Offer(Month, "--", 1, 12);
        // The list has 31 days whatever the month; GetInputDate turns down the surplus ones.
        Offer(Day, "--", 1, 31);
        InputOKButton.OnTap(this, ClickInputOKButton);
        // The date is read from the lists again, not kept from the entry step.
        ConfirmOKButton.OnTap(this, () => _confirmed.OnNext(GetInputDate()!.Value));
        ConfirmCancelButton.OnTap(this, () => ShowStep(InputWindow));
        ShowStep(InputWindow);
    }

    private static int NumberOf(DropDown list) => int.Parse(list.Options[list.Index], CultureInfo.InvariantCulture);

    private void Offer(DropDown list, string placeholder, int first, int last)
    {
        list.Options = [placeholder, .. Enumerable.Range(first, last - first + 1).Select(number => $"{number}")];
        // A new choice also clears the notice, which was about the former date.
        list.OnIndexChanged.Subscribe(_ => (InputOKButton.Interactable, NoSuchDate.ActiveSelf) = (IsAllChosen, false)).AddTo(this);
    }

    private void ClickInputOKButton()
    {
        // With all three chosen, null means a day such as 31 April.
        if (GetInputDate() is not { } date)
        {
            NoSuchDate.ActiveSelf = true;
            return;
        }

        ConfirmBirthday.Value = date.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
        ShowStep(ConfirmWindow);
    }

    private void ShowStep(SceneObject step) =>
        (InputWindow.ActiveSelf, ConfirmWindow.ActiveSelf) = (step == InputWindow, step == ConfirmWindow);
}
