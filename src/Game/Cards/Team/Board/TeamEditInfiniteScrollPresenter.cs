using Quillfen.Game.UI;
using Utility;

namespace Quillfen.Game.TeamEdit;

/// <summary>Pages through any number of teams with three boards: the current team and its two neighbours.</summary>
public class TeamEditInfiniteScrollPresenter : InfiniteScroll
{
    private readonly List<OnOffComponentView> _toggles = [];
    private TeamIndexerModel _indexer = null!;

    /// <summary>The page dot of a team.</summary>
    [Fill] public Template Toggle { get; set; } = null!;

    /// <summary>The page dot of the team of a quest's previous run.</summary>
    [Fill] public Template TemporaryToggle { get; set; } = null!;
    [Fill] public SceneObject ToggleArea { get; set; } = null!;

    public CircularList<TeamEditPresenter> TeamEdits { get; } = new([]);

    public int NowPresenterIndex => Index.Value;

    public UserTeam NowOpenTeam => _indexer.GetNowTeam();

    /// <summary>Makes one board a frame, as three at once would hold up the picture.</summary>
    public async Task Initialization(TeamIndexerModel indexer, Canvas canvas, TeamEditStateModel stateModel, Template boardTemplate)
    {
        _indexer = indexer;
        foreach (var team in new[] { indexer.GetNowTeam(), indexer.GetAfterTeam(), indexer.GetBeforeTeam() })
        {
            var board = boardTemplate.Create<TeamEditPresenter>(Content.Object);
            board.Initialization(team, indexer, stateModel, canvas);
            TeamEdits.Add(board);
            await NextFrame();
        }

        Initialization([.. TeamEdits.Select(board => board.Object)]);
        ReDrawToggle();
    }

    public TeamEditPresenter GetNowOpenTeamEditPresenter() => TeamEdits[NowPresenterIndex];

    /// <summary>Follows an indexer that was given another initial team.</summary>
    public void ResetPresenter()
    {
        GetNowOpenTeamEditPresenter().ReDraw(NowOpenTeam);
        ReDrawNeighbours();
        ReDrawToggle();
    }

    public override void SetNextScroll()
    {
        base.SetNextScroll();
        _indexer.PlusIndex();
        ReDrawNeighbours();
        MarkToggle();
    }

    public override void SetForwardScroll()
    {
        base.SetForwardScroll();
        _indexer.MinusIndex();
        ReDrawNeighbours();
        MarkToggle();
    }

    private void ReDrawNeighbours()
    {
        TeamEdits[NowPresenterIndex + 1].ReDraw(_indexer.GetAfterTeam());
        TeamEdits[NowPresenterIndex - 1].ReDraw(_indexer.GetBeforeTeam());
    }

    private void ReDrawToggle()
    {
        _toggles.DestroyAndClear();
        _toggles.AddRange(_indexer.GetAllTeamOrderByToggleIndex()
            .Select(team => (team is TemporaryQuestTeam ? TemporaryToggle : Toggle).Create<OnOffComponentView>(ToggleArea)));
        MarkToggle();
    }

    private void MarkToggle()
    {
        var current = _indexer.GetToggleIndex();
        foreach (var (index, toggle) in _toggles.Index())
        {
            toggle.Set(index == current);
        }
    }
}
