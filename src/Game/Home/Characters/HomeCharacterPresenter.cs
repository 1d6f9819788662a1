/*
 * Builds a board for each character, hands the boards to the looping scroll and lets the visible
 * character speak. CreateTeamBoards has to finish before the scroll gets the pages, and Subscribe
 * comes last because its handlers read both the list and the scroll's index. From then on a change
 * of index sets the name, picks a line and loads the figures nearby. ReDraw replaces the boards
 * but keeps the subscriptions, so Greet connects them only if that has not happened yet.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Home;

/// <summary>
/// A looping carousel of the player's characters, one visible at a time. The visible one says one of its lines, with voice
/// and facial expression.
/// </summary>
public sealed class HomeCharacterPresenter : Component
{
    private readonly List<(HomeDisplayInfo Who, CharacterPositionBoard Board)> _characters = [];
    /// <summary>
    /// The last line chosen, given to the next random choice; a rebuild clears it because it
    /// belonged to the former characters.
    /// </summary>
    private SerifData _nowShowingSerif;
    /// <summary>
    /// True until a line has been shown in full after a rebuild; it lets the first line stay silent
    /// when home opens over a window.
    /// </summary>
    private bool _isFirstSpeak = true;
    /// <summary>
    /// True once Subscribe has run. A second run would double the handlers, so that each change
    /// would pick two lines.
    /// </summary>
    private bool _followsScroll;

    [Fill] public InfiniteScroll InfiniteScroll { get; set; } = null!;
    [Fill] public SceneObject ObjectArea { get; set; } = null!;

    /// <summary>The speech bubble.</summary>
    [Fill] public SceneObject SerifArea { get; set; } = null!;
    [Fill] public TypesetTextSetter SerifText { get; set; } = null!;
    [Fill] public Text Speaker { get; set; } = null!;

    /// <summary>Tapping it plays another line.</summary>
    [Fill] public Button SerifChangeButton { get; set; } = null!;
    [Fill] public Template CharacterBoard { get; set; } = null!;

    /// <summary>The home buttons, which get out of the way while the carousel scrolls.</summary>
    [Fill(Optional = true)] public HomePresenter? HomePresenter { get; set; }

    private int Index => InfiniteScroll.NowDisplayOriginalyIndex.Value;

    public async Task Initialization(bool isBackFromPortal, bool isOpenOverWindow)
    {
        if (await CreateTeamBoards())
        {
            InfiniteScroll.Initialization(_characters.ConvertAll(character => character.Board.Object));
            Subscribe(isOpenOverWindow, isBackFromPortal);
        }
    }

    /// <summary>Redraws after the player has chosen other characters.</summary>
    public async Task ReDraw()
    {
        // Copied first, because destroying a board changes the collection of children.
        foreach (var board in ObjectArea.Children.ToArray())
        {
            board.Destroy();
        }

        // Reaches boards that no longer lie under ObjectArea; it must come before
        // CreateTeamBoards, which clears the list.
        _characters.ForEach(character => character.Board.Object.Destroy());
        if (await CreateTeamBoards())
        {
            InfiniteScroll.Redraw(_characters.ConvertAll(character => character.Board.Object));
            Greet();
        }
    }

    private void Greet()
    {
        // There was nobody to show until now.
        if (!_followsScroll)
        {
            Subscribe(isOpenOverWindow: false, isBackFromPortal: false);
            return;
        }

        // The handlers are already connected, but the index need not change after a redraw, so the
        // name and the line are set here.
        SetSpeakerName();
        ChoiceCharacterSerif(isOpenOverWindow: false, isBackFromPortal: false).Forget();
    }

    /// <summary>False when there are no characters to show.</summary>
    private async Task<bool> CreateTeamBoards()
    {
        _characters.Clear();
        _nowShowingSerif = default;
        _isFirstSpeak = true;
        // FillRing turns one character A into A A A, and A and B into A B A B. Each copy gets a
        // board of its own, which keeps its own IsDrawn.
        foreach (var who in FillRing(FindCharacters()))
        {
            _characters.Add((who, CharacterBoard.Create<CharacterPositionBoard>(ObjectArea)));
        }

        SerifArea.ActiveSelf = InfiniteScroll.Object.ActiveSelf = _characters.Count > 0;
        if (_characters.Count == 0)
        {
            return false;
        }

        // The first page and its neighbours are loaded before the scroll gets the boards.
        await DrawDisplayCharacters(0);
        return true;
    }

    private static List<HomeDisplayInfo> FindCharacters()
    {
        var team = UserTeam.GetActiveTeam();
        var shown = new List<HomeDisplayInfo>();
        // The reception character goes in first and so gets index 0, ahead of the team.
        if (UserHomeCharacter.Instance.GetDisplayInfo() is { } reception)
        {
            shown.Add(reception);
        }

        // OfType also drops null entries, so empty team places get no page.
        shown.AddRange(team.GetTeamHero().OfType<UserHeroCard>().Select(hero => new HomeDisplayInfo(hero)));
        shown.AddRange(team.GetTeamSidekick().OfType<UserSidekickCard>()
            .Where(sidekick => sidekick.CharacterId != SidekickMaster.PlayerCharacterId)
            .Select(sidekick => new HomeDisplayInfo(sidekick)));
        return shown;
    }

    /// <summary>The carousel needs at least three pages.</summary>
    private static List<HomeDisplayInfo> FillRing(List<HomeDisplayInfo> shown) => shown.Count switch
    {
        1 => [shown[0], shown[0], shown[0]],
        2 => [shown[0], shown[1], shown[0], shown[1]],
        _ => shown,
    };

    /// <summary>
    /// The index handler keeps both flags for as long as it is connected, whereas a tap on the
    /// bubble's button passes false for both.
    /// </summary>
    private void Subscribe(bool isOpenOverWindow, bool isBackFromPortal)
    {
        _followsScroll = true;
        InfiniteScroll.Moving.Subscribe(isMoving =>
        {
            SerifArea.ActiveSelf = !isMoving;
            SetSpeakerName();
        }).AddTo(this);
        HomePresenter?.SubscribeInfiniteScroll(InfiniteScroll);
        InfiniteScroll.NowDisplayOriginalyIndex.Subscribe(index =>
        {
            SetSpeakerName();
            ChoiceCharacterSerif(isOpenOverWindow, isBackFromPortal).Forget();
            DrawDisplayCharacters(index).Forget();
        }).AddTo(this);
        SerifChangeButton.OnTap(this, () => ChoiceCharacterSerif(isOpenOverWindow: false, isBackFromPortal: false));
    }

    /// <summary>Draws the visible character and its neighbours; the others are drawn when they come near.</summary>
    private Task DrawDisplayCharacters(int index)
    {
        var count = _characters.Count;
        // Adding count - 1 steps back by one without going negative. With five characters, index 0
        // gives 0, 1 and 4, and index 4 gives 4, 0 and 3.
        return Task.WhenAll(new[] { index, index + 1, index + count - 1 }.Select(near => Draw(near % count))).EndWith(this);
    }

    /// <summary>A figure that fails to load leaves its page empty; the home screen must still open.</summary>
    private async Task Draw(int index)
    {
        var (who, board) = _characters[index];
        if (board.IsDrawn)
        {
            return;
        }

        try
        {
            await board.DrawHomeCharacter(who.Card.CardId, who.IsHero);
        }
        catch (AssetMissingException failure)
        {
            // IsDrawn is still false here, so the figure is tried again when the page comes near
            // once more. Other exceptions are passed on.
            Log.Warning("{0} cannot be shown: {1}", who.Card.Name, failure.Message);
        }
    }

    private void SetSpeakerName()
    {
        // A rebuild clears and refills the list while the scroll still has its old index, which
        // may lie past the end.
        if (Index < _characters.Count)
        {
            Speaker.Value = _characters[Index].Who.Card.Name;
        }
    }

    private async Task ChoiceCharacterSerif(bool isOpenOverWindow, bool isBackFromPortal)
    {
        if (Index >= _characters.Count)
        {
            return;
        }

        var (who, board) = _characters[Index];
        _nowShowingSerif = who.Serifable.GetRandomSerifDataOnHome(_nowShowingSerif);
        // Only the voice is held back for the first line over a window; the text and the face
        // change all the same.
        if (!(_isFirstSpeak && isOpenOverWindow))
        {
            PlaySerifVoice(isBackFromPortal);
        }

        SerifText.ChangeTextKey(_nowShowingSerif.SerifTextKey ?? "");
        await board.ChangeFaceType(_nowShowingSerif.FacePrefix);
        _isFirstSpeak = false;
    }

    private void PlaySerifVoice(bool isBackFromPortal)
    {
        // No voice is played while the home screen's object is inactive, for instance when a line
        // is picked in the background.
        if (!isBackFromPortal && Object.IsActive)
        {
            Audio.PlayVoiceOrStop(_nowShowingSerif.VoiceFilename);
        }
    }
}
