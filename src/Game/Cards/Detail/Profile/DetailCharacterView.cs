/*
 * Fills the profile page from a hero's or a sidekick's card. Both overloads write the four credits
 * through DrawProfile and leave the story's text to DetailStoryView; a hero may have a second
 * story, shown in StillStoryView.
 */
namespace Quillfen.Game.Character.Detail;

/// <summary>The profile page: who the character is, and its stories.</summary>
public sealed class DetailCharacterView : Component
{
    [Fill] public Text IllustratorName { get; set; } = null!;
    [Fill] public Text VoiceActorName { get; set; } = null!;
    [Fill] public Text OfficeName { get; set; } = null!;
    [Fill] public Text JobName { get; set; } = null!;
    [Fill] public DetailStoryView DetailStoryView { get; set; } = null!;
    [Fill] public DetailStoryView StillStoryView { get; set; } = null!;

    public void Initialization(UserHeroCard card)
    {
        DrawProfile(card);
        DetailStoryView.DrawStory(card, isStillStory: false);
        // Set both ways, so a hero without a still also hides what an earlier hero left. The
        // second story is then looked up just for heroes that have one.
        StillStoryView.Object.ActiveSelf = card.HasStill();
        if (card.HasStill())
        {
            StillStoryView.DrawStory(card, isStillStory: true);
        }
    }

    public void Initialization(UserSidekickCard card)
    {
        DrawProfile(card);
        DetailStoryView.DrawStory(card);
    }

    /// <summary>
    /// Generic because heroes and sidekicks share these four values through UserCard but have
    /// different type arguments.
    /// </summary>
    private void DrawProfile<TCard, TMaster>(UserCard<TCard, TMaster> card)
        where TCard : UserCard<TCard, TMaster>
        where TMaster : CardMasterBase<TMaster>
    {
        IllustratorName.Value = card.Illustrator;
        VoiceActorName.Value = card.CharacterVoiceActor;
        OfficeName.Value = card.AffiliationOffice;
        JobName.Value = card.Job;
    }
}
