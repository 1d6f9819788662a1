using Quillfen.Game.Office.Room;

namespace Quillfen.Game.Office.Setting;

/// <summary>A choice among what the player owns for the room. It stays here until it is saved.</summary>
/// <param name="saved">Null when the player no longer holds what the room has: nothing is chosen then.</param>
public abstract class OfficeSelectModel<TData>(TData? saved)
    where TData : class
{
    private readonly TData? _saved = saved;

    public ReactiveProperty<TData?> NowSelectData { get; } = new(saved);

    public abstract List<TData> GetSelectableData();

    public virtual void Set(TData data) => NowSelectData.Value = data;

    /// <summary>Sends the choice if it is owned and differs from the saved one.</summary>
    public Task Save() =>
        NowSelectData.Value is { } choice && !choice.Equals(_saved) && GetSelectableData().Contains(choice)
            ? Send(choice) : Task.CompletedTask;

    protected abstract Task Send(TData choice);
}

public sealed class OfficeBackGroundSelectModel(IOfficeBackGroundSetter setter) : OfficeSelectModel<BackGroundData>(setter.GetNowBgData())
{
    public override List<BackGroundData> GetSelectableData() => setter.GetPlayableBgData();

    protected override Task Send(BackGroundData choice) => setter.SetBg(choice);
}

public sealed class OfficeBgmSelectModel(IOfficeBgmSetter setter) : OfficeSelectModel<BgmData>(setter.GetNowBgmData())
{
    public override List<BgmData> GetSelectableData() => setter.GetPlayableBgmData();

    public override void Set(BgmData data)
    {
        base.Set(data);
        Audio.PlayBGM(data.BgmAddress);
    }

    protected override Task Send(BgmData choice) => setter.SetBgm(choice);
}
