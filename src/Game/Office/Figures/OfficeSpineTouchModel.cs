namespace Quillfen.Game.Office.Spine;

/// <summary>What a character does when touched: greet, and hand over the present if they hold it.</summary>
public sealed class OfficeSpineTouchModel(SpineViewModel spineViewModel)
{
    public SpineViewModel SpineViewModel => spineViewModel;

    /// <summary>Whether this character holds the present.</summary>
    public bool DrawReward { get; set; }

    public async Task OnClickAction(Component owner)
    {
        spineViewModel.BattleInAnimation();
        spineViewModel.PlayVoice();
        if (DrawReward && await OfficeAPIConnector.GetOfficeTimeReward().EndWith(owner) is { Count: > 0 } rewards)
        {
            WindowMessage.OfficeTimeRewardResultPopup(owner.SceneName, rewards).Publish();
        }
    }
}
