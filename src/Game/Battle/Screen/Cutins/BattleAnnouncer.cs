namespace Quillfen.Game.Battle;

/// <summary>Plays the timelines that announce the battle's start, each turn and the victory.</summary>
public sealed class BattleAnnouncer : Component, IBattleView
{
    private TimelinePlayer? _start, _turn, _end;

    [Fill] public BattleCutinPresenter Presenter { get; set; } = null!;

    public async Task Prepare(BattleDataHolder battle)
    {
        var all = await Task.WhenAll(Create("battle_start"), Create("battle_turn"), Create("battle_end"));
        (_start, _turn, _end) = (all[0], all[1], all[2]);
    }

    public Task PlayStart() => Play(_start);

    public Task PlayTurn() => Play(_turn);

    public Task PlayEnd() => Play(_end);

    private Task Play(TimelinePlayer? director) => director is null ? Task.CompletedTask : Presenter.PlayCutin(director);

    private async Task<TimelinePlayer?> Create(string address)
    {
        var director = (await this.LoadOrSkip<Template>(address))?.Create<TimelinePlayer>(Presenter.InstantiateArea);
        director?.Object.ActiveSelf = false;
        return director;
    }
}
