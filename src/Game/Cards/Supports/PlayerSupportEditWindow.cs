using Quillfen.Game.Character;
using Quillfen.Game.Support;

namespace Quillfen.Game.TeamEdit;

/// <summary>The heroes that the player lends to others. Each result of a window above it becomes the save of one slot.</summary>
public sealed class PlayerSupportEditWindow : WindowBase
{
    [Fill] public PlayerSupportEditPresenter Presenter { get; set; } = null!;

    public override void OnEnableAction(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(true));
        if (ReadChangedSlot(message) is { IsStored: false } slot)
        {
            Presenter.Regist(slot).Forget();
        }
        else
        {
            Presenter.Redraw();
        }
    }

    /// <summary>The whole new content of the slot that the message is about; null when it changes none.</summary>
    private static SupportSlotContent? ReadChangedSlot(WindowMessage message)
    {
        if (message.Has("useSeal") && message.Has("useFan"))
        {
            return SupportSlotContent.Of(message.Read<int>("pos")) with
            {
                UseFanValue = message.Read<int>("useFan"),
                UseSealSkillEffect = message.Read<bool>("useSeal"),
            };
        }

        if (!message.Has("supportElement"))
        {
            return null;
        }

        var slot = SupportSlotContent.Of(message.Read<Element>("supportElement").ConvertElementToPositionId());
        if (message.Has("isEquip"))
        {
            return slot with { EquipmentSkillIds = message.Read<List<int>>("equipSkillIds") };
        }

        if (!message.Has("id"))
        {
            return null;
        }

        var cardId = message.Read<int>("id");
        return message.Read<bool>("isHero") ? slot.WithHero(cardId) : slot with { SidekickCardId = cardId };
    }
}
