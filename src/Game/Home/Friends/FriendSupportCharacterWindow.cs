using Quillfen.Game.Support;

namespace Quillfen.Game.Friend;

/// <summary>All the supports that one player lends. The friend window below it opens their details.</summary>
public sealed class FriendSupportCharacterWindow : WindowBase
{
    [Fill] public Text PlayerName { get; set; } = null!;
    [Fill] public List<FriendSupportCharacterBanner> SupportBanner { get; set; } = [];

    public override void Initialization(WindowMessage message)
    {
        var player = message.Read<SupportUserData>("supportData");
        PlayerName.Value = player.PlayerName;
        SupportBanner.ForEach(banner => banner.Initialization(player));
    }

    public override void OnEnableAction(WindowMessage message) => Messenger.Publish(new BaseBackGroundMessage(true));
}
