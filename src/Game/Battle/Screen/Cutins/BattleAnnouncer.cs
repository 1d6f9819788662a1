namespace Quillfen.Game.Battle;

/// <summary>Plays the timelines that announce the battle's start, each turn and the end.</summary>
public sealed class BattleAnnouncer : Component, IBattleView
{
    private TimelinePlayer? _start, _turn, _end, _quietEnd;

    [Fill] public BattleCutinPresenter Presenter { get; set; } = null!;

    public async Task Prepare(BattleDataHolder battle)
    {
        var all = await Task.WhenAll(
            Create("battle_start"), Create("battle_turn"), Create("battle_end"), Create("battle_quiet_end"));
        (_start, _turn, _end, _quietEnd) = (all[0], all[1], all[2], all[3]);
    }

    public Task PlayStart() => Play(_start);

    public Task PlayTurn() => Play(_turn);

    /// <summary>Cheers whoever of the team still stands, won or lost. Where nobody does, the curtain closes.</summary>
    public Task PlayEnd() => Play(Array.Exists(BattleDataHolder.Instance.TeamList, hero => hero.IsAlive) ? _end : _quietEnd);

    private Task Play(TimelinePlayer? director) => director is null ? Task.CompletedTask : Presenter.PlayCutin(director);

    private async Task<TimelinePlayer?> Create(string address)
    {
        var director = (await this.LoadOrSkip<Template>(address))?.Create<TimelinePlayer>(Presenter.InstantiateArea);
        director?.Object.ActiveSelf = false;
        return director;
    }
}
