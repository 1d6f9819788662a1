/*
 * Turns hint messages into visible views: an on message takes the next place from the position
 * calculator and fills the first inactive view of the pool, an off message hides the views and
 * drops the calculator. The calculator thus lasts for one press and also identifies that press
 * across the await in HintOn.
 */
namespace Quillfen.Game.Framework;

/// <summary>
/// Shows hints near the touch, using a fixed pool of views. They accumulate until all are hidden together.
/// </summary>
public sealed class HintPresenter : SingletonBehaviour<HintPresenter>
{
    private HintPositionCalculator? _places;
    private NotDisplayStatusList? _silent;

    [Fill(Optional = true)] public List<HintView> ObjectPool { get; set; } = [];
    [Fill(Optional = true)] public AssetReference NotDisplayStatusListRef { get; set; } = new("NotDisplayStatusList");

    /// <summary>Whether a status's hint may be shown to the player.</summary>
    public async Task<bool> IsDisplayStatus(int statusId)
    {
        _silent ??= await ResourceLoader.Load<NotDisplayStatusList>(NotDisplayStatusListRef, this);
        return !_silent.NotDisplayStatusIds.Contains(statusId);
    }

    protected override void OnStarted() => Messenger.Receive<HintMessage>().Subscribe(Receive).AddTo(this);

    private void Receive(HintMessage message)
    {
        if (message.IsOn)
        {
            HintOn(message.Hint).Forget();
        }
        else
        {
            HintOff();
        }
    }

    private async Task HintOn(Hint? hint)
    {
        var places = _places ??= new HintPositionCalculator(GameHost.Current.Touches.Position);
        if (hint is null)
        {
            return;
        }

        if (hint.HintType == HintType.Status)
        {
            var isTold = await IsDisplayStatus((hint as IdContainHint)?.Id ?? 0);
            // HintOff clears _places and a new press creates another calculator, so a different
            // reference means that this hint comes too late.
            var isFingerUp = _places != places;
            // A plain Hint has no id, so the answer for id 0 does not count for it.
            if (isFingerUp || (!isTold && hint is IdContainHint))
            {
                return;
            }
        }

        var place = places.CalculationHintPosition();
        ObjectPool.Find(view => !view.Object.ActiveSelf)?.SetHint(place, hint);
    }

    private void HintOff()
    {
        ObjectPool.ForEach(view => view.HintOff());
        _places = null;
    }
}
