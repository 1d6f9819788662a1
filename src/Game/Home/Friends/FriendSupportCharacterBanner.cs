/*
 * Fills one slot of a player's support window with the hero and sidekick lent for SupportElement.
 * Initialization picks the hero card, takes the sidekick from it and hands each to its own draw
 * method, which switches between the icon and the empty mark. A press on an icon publishes a
 * SupportIconSelectMessage, which the friend window receives to open the details.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Support;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Friend;

/// <summary>The pair that another player lends for one element.</summary>
public sealed class FriendSupportCharacterBanner : Component
{
    [Fill] public HeroIconObject HeroIcon { get; set; } = null!;
    [Fill] public SidekickIconObject SidekickIcon { get; set; } = null!;
    [Fill] public SceneObject EmptyHero { get; set; } = null!;
    [Fill] public SceneObject EmptySidekick { get; set; } = null!;

    /// <summary>Holds the name, values and equipment, which an empty slot doesn't show.</summary>
    [Fill] public SceneObject Details { get; set; } = null!;
    [Fill] public TeamCharacterBannerParameterView ParameterView { get; set; } = null!;
    [Fill] public TeamBannerParallelWeaponView ParallelWeaponView { get; set; } = null!;
    [Fill] public TeamBannerEquipDrawer EquipDrawer { get; set; } = null!;

    /// <summary>
    /// Has to be set before Initialization, which reads it to choose the card.
    /// </summary>
    public Element SupportElement { get; set; }

    public void Initialization(SupportUserData player)
    {
        // A card with id 0 counts as no card, just like null, so either leaves the slot empty.
        var hero = player.GetHeroCard(SupportElement) is { CardId: not 0 } lent ? lent : null;
        DrawHero(hero);
        // Without a hero the sidekick is null too, as it is reached through the hero's card.
        DrawSidekick(hero?.SideKick is { CardId: not 0 } sidekick ? sidekick : null);
    }

    private void DrawHero(SupportHeroCard? hero)
    {
        EmptyHero.ActiveSelf = hero is null;
        HeroIcon.Object.ActiveSelf = Details.ActiveSelf = hero is not null;
        if (hero is null)
        {
            return;
        }

        HeroIcon.DrawSupportHeroIcon(hero);
        HeroIcon.DrawRankDetail(hero);
        ParameterView.Draw(hero);
        ParallelWeaponView.Draw(hero.ParallelWeapon);
        EquipDrawer.DrawSupportEquip(hero.EquipmentSkills).Forget();
        Bind(HeroIcon, longTap => new SupportIconSelectMessage(hero, IconType.Hero, longTap));
    }

    private void DrawSidekick(SupportSidekickCard? sidekick)
    {
        EmptySidekick.ActiveSelf = sidekick is null;
        SidekickIcon.Object.ActiveSelf = sidekick is not null;
        if (sidekick is not null)
        {
            SidekickIcon.CreateIcon(sidekick);
            Bind(SidekickIcon, longTap => new SupportIconSelectMessage(sidekick, IconType.Sidekick, longTap));
        }
    }

    private static void Bind(CardIconObject icon, Func<bool, SupportIconSelectMessage> message)
    {
        icon.IsSupport = true;
        // The two callbacks differ only in the longTap flag: false in the first, true in the
        // second.
        icon.Button.OnLongPress(() => Messenger.Publish(message(false)), () => Messenger.Publish(message(true)));
    }
}
