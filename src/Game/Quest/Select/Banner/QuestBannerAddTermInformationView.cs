namespace Quillfen.Game.Questselect;

/// <summary>Announces a quest's campaign and its end in turn. Raised rewards go before a changed cost.</summary>
public sealed class QuestBannerAddTermInformationView : Component
{
    [Fill] public TypesetFadeIn Fader { get; set; } = null!;

    public void Draw(QuestMaster quest)
    {
        QuestCampaign? campaign = quest.RewardUpRate?.IsInTerm() == true ? quest.RewardUpRate
            : quest.OverwriteStamina is { IsActive: true } ? quest.OverwriteStamina
            : null;
        Object.ActiveSelf = campaign is not null;
        if (campaign is not null)
        {
            var description = GameText.Get(campaign.DescriptionTextKey);
            Fader.SetTextList(campaign.EndAt is null ? [description] : [campaign.GetEndTermString(), description]);
        }
    }
}
