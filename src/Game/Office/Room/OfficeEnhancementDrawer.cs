namespace Quillfen.Game.Office.Room;

/// <summary>What stands at the room's edges: level, experience, the time to the next present, music and wallpaper.</summary>
public sealed class OfficeEnhancementDrawer : Component, IOfficeRoomSetter
{
    [Fill] public OfficeLvStarDrawer StarDrawer { get; set; } = null!;
    [Fill] public OfficeTimeRewardRemainingTimeDrawer NextTimeRewardGetAt { get; set; } = null!;

    /// <summary>Holds the experience that the next level needs. Hidden at the highest level.</summary>
    [Fill] public SceneObject NextLevel { get; set; } = null!;
    [Fill] public Text OfficePt { get; set; } = null!;
    [Fill] public Text BgmName { get; set; } = null!;
    [Fill] public Text BgName { get; set; } = null!;

    public Task Set(IOfficeInfo info)
    {
        DrawNextTimeRewardGetAt();
        NextLevel.ActiveSelf = info.GetNextLvNeedExp() > 0;
        OfficePt.SetNumber(info.GetNextLvNeedExp());
        BgmName.Value = info.GetBgmTitle();
        BgName.Value = info.GetBackGroundTitle();
        StarDrawer.Draw(info).Forget();
        return Task.CompletedTask;
    }

    public void DrawNextTimeRewardGetAt() => NextTimeRewardGetAt.Draw();

    protected override void OnStarted() => WallClock.Instance.NowReactive.Subscribe(_ => DrawNextTimeRewardGetAt()).AddTo(this);
}
