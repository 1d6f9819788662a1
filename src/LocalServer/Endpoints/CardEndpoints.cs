/*
 * Changes how a hero or sidekick looks, which skill a hero has equipped and which parts its battle
 * model wears. Each endpoint first fetches the card through the inventory's Require methods, then
 * checks the choice against master data or the player's holdings, and writes to the card or, for
 * skills, to the hero's place in the active team. ReadVisual and ReadSkin serve both look
 * endpoints.
 */
namespace Quillfen.LocalServer.Endpoints;

/// <summary>Card visuals, battle models and equipped skills.</summary>
public static class CardEndpoints
{
    [Post("/api/card/hero/visual")]
    public static void SetHeroLook(Request request, PlayerGame game)
    {
        var card = game.Inventory.RequireHero(request.Int("heroCardId"));
        var visual = ReadVisual(request);
        // Only the still has a condition of its own; the other visuals are open to every hero.
        if (visual == VisualType.Still && !card.HasStill())
        {
            throw Refusal.NotOwned();
        }

        (card.VisualType, card.SkinId) = (visual, ReadSkin(request, card.StockId, CardType.Hero));
    }

    [Post("/api/card/sidekick/visual")]
    public static void SetSidekickLook(Request request, PlayerGame game)
    {
        // Both values are read before either is assigned, so a refused skin leaves the old look
        // whole.
        var card = game.Inventory.RequireSidekick(request.Int("sidekickCardId"));
        (card.VisualType, card.SkinId) = (ReadVisual(request), ReadSkin(request, card.StockId, CardType.Sidekick));
    }

    /// <summary>Puts a learned skill into a slot of the hero, wherever it stands in the active team.</summary>
    [Post("/api/card/equip/skill")]
    public static void Equip(Request request, PlayerGame game)
    {
        var (card, skill, slot) = (game.Inventory.RequireHero(request.Int("heroCardId")), request.Int("skillId", 0),
            request.Int("slotId", 1, 3));
        var team = game.Player.Teams.Find(game.Player.Profile.Value.ActiveTeamId);
        // Skills belong to the place in the team, not to the card, so a hero outside the active
        // team has nowhere to put one.
        if (team?.Positions.Find(one => one.HeroCardId == card.CardId) is not { } place)
        {
            throw Refusal.NotNow();
        }

        // The list may be shorter than the slot number. With [7] and slot 3 it grows to [7, 0, 0],
        // and the skill then goes to index 2.
        while (place.EquipmentSkillIds.Count < slot)
        {
            place.EquipmentSkillIds.Add(0);
        }

        place.EquipmentSkillIds[slot - 1] = skill;
        // The check comes after the write because ToHero must already carry the new skill.
        new TeamValidator(game).Check([place.ToHero()]);
    }

    [Post("/api/card/custom/battlemodel")]
    public static void SetModel(Request request, PlayerGame game)
    {
        var card = game.Inventory.RequireHero(request.Int("heroCardId"));
        var items = request.Ints("selectItems");
        if (items.Except(BattleModelCustomMaster.GetUsableItemIds(card.StockId, false)).Any())
        {
            throw Refusal.BadInput();
        }

        // What the model wears already may stay, also when the player no longer holds it.
        if (items.Except(card.GetCustomData().SelectItems).Any(item => game.Inventory.Count(item) == 0))
        {
            throw Refusal.NotOwned();
        }

        // The list replaces the former selection, so an item missing from it is taken off.
        card.SpineCustomInformation = new UserCardSpineCustomData(card.StockId) { SelectItems = items };
    }

    private static VisualType ReadVisual(Request request) =>
        (VisualType)request.Int("visualType", (int)VisualType.Stand, (int)VisualType.Still);

    private static int ReadSkin(Request request, int stock, CardType type)
    {
        var skin = request.Int("skinId", 0);
        // Skin 0 and a hero's damage skin pass without a lookup. Any other skin must be listed for
        // this stock and card type.
        var isBuiltIn = skin == 0 || (type == CardType.Hero && skin == CardSkinMaster.CreateDamageSkin(type).SkinId);
        var isKnown = isBuiltIn || CardSkinMaster.Find(stock).CheckCardType(type).Exists(one => one.SkinId == skin);
        return isKnown ? skin : throw Refusal.NotOwned();
    }
}
