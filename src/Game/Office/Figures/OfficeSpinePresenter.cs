/*
 * Turns the mediator's cast into models, touch areas and a greeting. InitializationAsync clears
 * the old figures, chooses a new cast, loads all models side by side, and only then orders the
 * buttons, draws the marker and greets. A character's place in the front-to-back list decides its
 * button, its sorting order and whether it holds the present. Between rebuilds, CheckCanEarnReward
 * keeps the marker up to date.
 */
using Quillfen.Engine.Skeletons;

namespace Quillfen.Game.Office.Spine;

/// <summary>Shows the office's characters, each under a touch area, and lets one of them hold the present when it is ready.</summary>
public sealed class OfficeSpinePresenter : Component
{
    private const int NearestOrder = 4;

    private readonly UserOfficeTimeRewardGetter _timeReward = new();
    private readonly LatestLoad _rebuilds = new();
    private readonly List<SceneObject> _createdSpines = [];
    private bool _previousCanEarnReward;

    [Fill] public ISpineCreator SpineCreator { get; set; } = null!;

    /// <summary>Given to the characters from front to back.</summary>
    [Fill] public List<OfficeSpineTouchObject> Buttons { get; set; } = [];
    [Fill] public OfficeSpineNameBar OfficeSpineNameBar { get; set; } = null!;

    public OfficeCharacterMediator? Mediator { get; private set; }

    /// <summary>Chooses and places everybody anew.</summary>
    public async Task InitializationAsync()
    {
        var turn = _rebuilds.Begin();
        Clear();
        Mediator = new OfficeCharacterMediator();
        var showsGuest = UserOffice.Instance.GetNowGuestSetting();
        // The smallest y comes first, and whoever exceeds the number of buttons is dropped from
        // the back. A visitor at y -2.5 stands before all staff, whose y is at least -2, and so
        // gets index 0 and order 4.
        var shown = Mediator.SpineCharacters.Where(character => showsGuest || !character.IsGuest)
            .OrderBy(character => character.BasePosition.Y).Take(Buttons.Count).ToList();
        OfficeSpineNameBar.DrawNameBar(shown.Find(character => character.IsGuest));
        var figures = await Task.WhenAll(shown.Select((character, index) => SettingButton(index, character, turn)));
        ReplacementButton();
        // Must follow the loading: Refresh marks the touch model that Init has just given to the
        // button.
        DrawMarker();
        Greet(figures);
    }

    /// <summary>Shows or hides the marker when the present has become ready or was collected.</summary>
    public void CheckCanEarnReward()
    {
        // Runs at each tick of the clock, so the buttons are touched only when the answer differs
        // from the one last drawn.
        if (_timeReward.CanEarnAnyReward() != _previousCanEarnReward)
        {
            DrawMarker();
        }
    }

    /// <summary>A hidden visitor counts.</summary>
    public bool IsOfficeContainThreeMember() => Mediator?.SpineCharacters.Count > 2;

    private void Clear()
    {
        _createdSpines.DestroyAndClear();
        Buttons.ForEach(button => button.Object.ActiveSelf = false);
    }

    private async Task<SpineViewModel> SettingButton(int index, OfficeSpineCharacter character, LatestLoad.Turn turn)
    {
        var order = NearestOrder - index;
        var spine = await SpineCreator.CreateSpine(character.GetSpineAddress(), character.BasePosition, order);
        // A newer rebuild may have begun during the load. Its Clear could not know this model, so
        // it is destroyed here, and the exception ends the older rebuild before it reaches the
        // buttons' order, marker or greeting.
        if (!turn.IsLatest)
        {
            spine.Destroy();
            throw new OperationCanceledException();
        }

        _createdSpines.Add(spine);
        var figure = new SpineViewModel(spine.Find<Skeleton>(includeHidden: true)!, character, order);
        Buttons[index].Init(new OfficeSpineTouchModel(figure), character.BasePosition);
        return figure;
    }

    /// <summary>Where areas overlap, the nearer character gets the touch.</summary>
    private void ReplacementButton() => Buttons.ForEach(button => button.Object.SiblingIndex = 0);

    private void DrawMarker()
    {
        _previousCanEarnReward = _timeReward.CanEarnAnyReward();
        // With two staff and a visitor shown, index 0 is the visitor, so the present goes to index
        // 1, the nearer of the staff. With two characters or fewer the nearest holds it.
        var holder = IsOfficeContainThreeMember() ? 1 : 0;
        for (var index = 0; index < Buttons.Count; index++)
        {
            Buttons[index].Refresh(_previousCanEarnReward && index == holder);
        }
    }

    private void Greet(SpineViewModel[] figures)
    {
        if (IsActive && figures.Length > 0)
        {
            Array.ForEach(figures, figure => figure.BattleInAnimation());
            UniUtility.GetRandom(figures).PlayVoice();
        }
    }
}
