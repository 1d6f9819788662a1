using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>Tells how long the current round of the score attack lasts; hidden while there is none.</summary>
public sealed class RegularScoreAttackLimitDrawer : Component
{
    [Fill] public Text NextLimit { get; set; } = null!;

    public static string CreateLimitText(TimeSpan span) => LimitDrawer.Describe(span, "UI_REGULAR_SCORE_ATTACK_LIMIT_");

    protected override void OnCreated() => WallClock.Instance.NowReactive.Subscribe(_ => Draw()).AddTo(this);

    private void Draw()
    {
        var remaining = RegularScoreAttackMaster.GetNowActiveChapters().FirstOrDefault()?.GetRemainingTime();
        NextLimit.Object.ActiveSelf = remaining is not null;
        NextLimit.Value = CreateLimitText(remaining ?? TimeSpan.Zero);
    }
}
