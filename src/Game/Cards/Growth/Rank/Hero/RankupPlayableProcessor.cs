namespace Quillfen.Game.Powerup;

/// <summary>A hero in the picture and skin that it wears before or after a rank up.</summary>
public sealed record RankupFigure(UserHeroCard Hero, VisualType VisualType, int SkinId);

/// <summary>Gives a rank-up timeline its two figures and the button that skips it.</summary>
public sealed class RankupPlayableProcessor(string address, RankupFigure before, RankupFigure after, Button button)
    : PlayableProcessor(address)
{
    protected override async Task<TimelinePlayer> Set(TimelinePlayer player)
    {
        var view = player.Object.Get<RankupResultView>()!;
        view.DrawStep(after.Hero);
        await view.DrawImage(before, after);
        view.SetButton(button);
        return player;
    }
}
