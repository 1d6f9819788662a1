/*
 * Shows one sidekick, drawn in full from the message and then in part whenever OnEnableAction
 * runs. Unlike the hero's window it keeps only the id, so each of those runs looks the card up
 * anew. Only the figure and the skin command are renewed then; name bar, backdrop and pages stay
 * as first drawn.
 */
using Quillfen.Game.CardSelect;

namespace Quillfen.Game.Character.Detail;

/// <summary>One sidekick in full: the player's own, or a lent one, whose template has no commands beside the figure.</summary>
public sealed class SidekickDetailWindow : DetailWindowBase
{
    private const int GreetingRarity = 3;

    /// <summary>0 for a lent sidekick.</summary>
    private int _sidekickId;

    [Fill] public SidekickDetailAreaPresenter DetailAreaPresenter { get; set; } = null!;
    [Fill] public CharacterDetailNameBarPresenter NameBarPresenter { get; set; } = null!;
    [Fill(Optional = true)] public Button? CharacterWatchButton { get; set; }
    [Fill(Optional = true)] public Button? GreetingMemoryButton { get; set; }
    [Fill(Optional = true)] public Button? CharacterViewChangeButton { get; set; }
    [Fill(Optional = true)] public CardCheckerPresenter? SkinChecker { get; set; }

    public override Task InitializationAsync(WindowMessage message)
    {
        // Comes first because it also sets the id that the commands and the skin mark use.
        var card = ReadCard(message);
        Messenger.Publish(new BaseBackGroundMessage(false));
        BindCommands(card);
        DrawSkinCommand(card);
        DrawBackdrop(card.Element);
        // A message without a relation level shows the values of level 1.
        return DrawAll(
            DrawFigure(card), NameBarPresenter.Draw(card), DetailAreaPresenter.Initialization(card, message.Read("relation", 1)));
    }

    /// <summary>The skin may have changed.</summary>
    public override void OnEnableAction(WindowMessage message)
    {
        // If no card is found, the window stays as it was drawn.
        if (UserSidekickCard.FindInAnyRank(_sidekickId) is { } card)
        {
            DrawSkinCommand(card);
            DrawAll(DrawFigure(card)).Forget();
        }
    }

    private UserSidekickCard ReadCard(WindowMessage message)
    {
        // A missing id marks a lent sidekick; this branch returns before the field is set, so it
        // stays 0.
        if (!message.Has("sidekickId"))
        {
            return message.Read<SupportSidekickCard>("supportSidekickCard");
        }

        _sidekickId = message.Read<int>("sidekickId");
        return OwnCards.Sidekick(_sidekickId);
    }

    private void BindCommands(UserSidekickCard card)
    {
        CharacterWatchButton?.OnTap(this, () => WindowMessage.CreateSidekickWatchWindow(SceneName, _sidekickId).Publish());
        CharacterViewChangeButton?.OnTap(this, () => WindowMessage.CreateSidekickSkinChangeWindow(SceneName, _sidekickId).Publish());
        // The player character is shut out at any rarity. For others the limit is inclusive:
        // rarity 2 disables the button, rarity 3 enables it.
        GreetingMemoryButton?.Interactable = card.CharacterId != SidekickMaster.PlayerCharacterId && card.Rarity >= GreetingRarity;
        GreetingMemoryButton?.OnTap(
            this, () => WindowMessage.CreateCharacterGreetingMemoryWindow(SceneName, CardType.Sidekick, _sidekickId).Publish());
    }

    /// <summary>
    /// Runs at the start and again in OnEnableAction, since the card's skins decide whether the
    /// button can be pressed. Without skins the mark is not asked for.
    /// </summary>
    private void DrawSkinCommand(UserSidekickCard card)
    {
        var hasSkins = CardSkinMaster.Find(card.StockId).GetSkins(card).Count > 0;
        CharacterViewChangeButton?.Interactable = hasSkins;
        if (hasSkins)
        {
            SkinChecker?.SetChecker(_sidekickId);
        }
    }

    /// <summary>
    /// The file name is read from the card passed in, so a new skin appears only if the caller has
    /// looked the card up again.
    /// </summary>
    private Task DrawFigure(UserSidekickCard card)
    {
        CardPositionMaster.SetRectParameter(card, DisplayType.CharacterDetail, DicingImage.Place);
        return DicingImage.SetFigure(card.GetFigureFilename(), "", 0);
    }
}
