using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;

namespace Quillfen.Tests;

/// <summary>
/// Touches what it finds on the screen. It prefers what it has touched least and what makes the game ask the server, lets
/// battles run on auto, and wants to leave a place the more the longer it has been there.
/// </summary>
internal sealed class RandomFinger(GameHost host, GameDriver driver, Func<int> countRequests, Random dice)
{
    /// <summary>After so many touches in one place there was no way out of it.</summary>
    private const int MostTouchesInOnePlace = 250;
    private const int TouchesBeforeLeaving = 30, LinesRead = 6;
    private const double BattleSeconds = 8, LongPressSeconds = 1.1, DoubleTapSeconds = 0.08;

    /// <summary>What deletes the account or the game's data, and can only be followed by a new start.</summary>
    private static readonly string[] Never = ["DataTransferButton", "CacheButton", "ReloadButton", "LastConfirmButton"];

    /// <summary>What ends a battle or the whole game early.</summary>
    private static readonly string[] Rarely = ["TitleButton", "RetireButton"];

    private readonly Dictionary<string, int> _touched = [];
    private readonly Dictionary<string, double> _tastes = [];
    private readonly Dictionary<string, int> _seen = [];
    private readonly Dictionary<string, string> _leadsTo = [];
    private readonly HashSet<string> _asksServer = [];
    private int _requests;
    private string? _last;
    private string _place = "";
    private int _touchesHere;

    /// <summary>How often it has touched something in each place.</summary>
    public string Summary => string.Join(", ", _seen.OrderByDescending(place => place.Value).Select(place => $"{place.Key} {place.Value}"));

    public bool IsStuck => _touchesHere > MostTouchesInOnePlace;

    private bool IsInBattle => driver.FindAll<BattleAutoButtonPresenter>().Any();

    /// <summary>One touch. Returns what it was, in words.</summary>
    public string Touch()
    {
        if (BattleMode.Instance.AutoMode && dice.Next(10) > 0 && IsInBattle)
        {
            driver.Seconds(BattleSeconds);
            return "watched the battle";
        }

        NotePlace();
        var targets = TouchTarget.FindAll(host).FindAll(target => !Never.Contains(target.Name));
        if (targets.Count == 0)
        {
            driver.Seconds(0.5);
            return "waited, for there was nothing to touch";
        }

        var target = Choose(targets);
        Remember(target);
        return $"{Use(target)} {target}";
    }

    private TouchTarget Choose(List<TouchTarget> targets)
    {
        var weights = targets.ConvertAll(Weigh);
        var rest = dice.NextDouble() * weights.Sum();
        var index = weights.FindIndex(weight => (rest -= weight) < 0);
        return targets[Math.Max(0, index)];
    }

    private double Weigh(TouchTarget target)
    {
        if (target.Name == "AutoButton" && target.Object.FindAbove<BattleAutoButtonPresenter>() is not null)
        {
            return BattleMode.Instance.AutoMode ? 0 : 100;
        }

        if (target.Name == "SkipButton" && _touchesHere > LinesRead)
        {
            return _touchesHere;
        }

        var key = KeyOf(target);
        var weight = TasteFor(key) / Math.Pow(1 + _touched.GetValueOrDefault(key), 1.5);
        if (_leadsTo.TryGetValue(key, out var place) && place != _place)
        {
            weight = Math.Max(weight, 0.5) * 3 / (3 + _seen[place]);
        }

        weight *= (target.Button?.Kind == "primary" ? 3 : 1) * (_asksServer.Contains(key) ? 4 : 1);

        var staysTooLong = _touchesHere > TouchesBeforeLeaving || _seen[_place] > TouchesBeforeLeaving;
        return Rarely.Contains(target.Name) ? weight * 0.05
            : !IsWayOut(target) ? weight
            : staysTooLong ? (_touchesHere + _seen[_place]) / 20.0
            : weight * 0.3;
    }

    /// <summary>From a fifth to five times the usual, so that every run has its favourite places.</summary>
    private double TasteFor(string key) =>
        _tastes.TryGetValue(key, out var taste) ? taste : _tastes[key] = Math.Pow(5, (2 * dice.NextDouble()) - 1);

    private static bool IsWayOut(TouchTarget target) => target.Object.Get<UnderMenuButton>() is not null
        || target.Object.Get<WindowDestroyButton>() is not null || target.Button is { LeadsBack: true };

    private string Use(TouchTarget target)
    {
        switch (dice.Next(20))
        {
            case 0:
                driver.Hold(target.Object, LongPressSeconds);
                return "held";
            case 1:
                driver.TapAt(target.Point);
                driver.Seconds(DoubleTapSeconds);
                driver.TapAt(target.Point);
                return "tapped twice";
            case 2 or 3:
                var way = new Vector2(dice.Next(-300, 300), dice.Next(-500, 500));
                driver.Drag(target.Point, Vector2.Clamp(target.Point + way, Vector2.One, Screen.Size - Vector2.One));
                return $"dragged by {way}";
            default:
                driver.TapAt(target.Point);
                Write();
                return "tapped";
        }
    }

    /// <summary>Into the field that the tap has opened.</summary>
    private void Write()
    {
        if (TextInput.Current.IsActive)
        {
            TextInput.Current.Insert("花" + dice.Next(100));
            TextInput.Current.End();
        }
    }

    private void NotePlace()
    {
        var place = TouchTarget.PlacesOf(host);
        _seen[place] = _seen.GetValueOrDefault(place) + 1;
        (_place, _touchesHere) = (place, place == _place ? _touchesHere + 1 : 0);
        var requests = countRequests();
        if (_last is not null)
        {
            _leadsTo[_last] = place;
            if (requests > _requests)
            {
                _asksServer.Add(_last);
            }
        }

        _requests = requests;
    }

    private void Remember(TouchTarget target) => _touched[_last = KeyOf(target)] = _touched.GetValueOrDefault(_last) + 1;

    /// <summary>Counters on a button don't make it another.</summary>
    private static string KeyOf(TouchTarget target) =>
        $"{target.Place}/{target.Name}/{string.Concat(target.Text.Where(letter => !char.IsDigit(letter)))}";
}
