/*
 * Prepares the lenders and bonuses from the opening message, hands them to BattleSupportSelector
 * and closes with the lender picked in a row. Initialization stores the team position and sets up
 * the subscriptions; InitializationAsync then fills the list. OnEnableAction takes in the reply of
 * a filter or sort window and redraws the list. The chosen filters and order live in the selector,
 * which also remembers them for other support lists.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Quest;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Support;

/// <summary>The list from which the player borrows a hero for a quest. It closes with the chosen lender and element.</summary>
public class BattleSupportSelectWindow : WindowBase
{
    [Fill] public BattleSupportSelector BattleSupportSelector { get; set; } = null!;
    [Fill] public Button BackButton { get; set; } = null!;

    /// <summary>Where in the team the support goes.</summary>
    public int Position { get; private set; } = 5;

    public override void Initialization(WindowMessage message)
    {
        // Without a position in the message the default of 5 stays.
        Position = message.Read("pos", Position);
        BackButton.OnTap(this, () => QuestManager.Instance.BackToQuestSelect(gameOver: true));
        Messenger.Receive<SupportSelectMessage>().Subscribe(SelectSupport).AddTo(this);
        // Only a long tap on an icon, while this window is active, opens the detail view.
        Messenger.Receive<SupportIconSelectMessage>().Where(icon => IsActive && icon.LongTap)
            .Subscribe(icon => icon.OpenDetail(SceneName)).AddTo(this);
    }

    public override async Task InitializationAsync(WindowMessage message)
    {
        try
        {
            List<QuestBonusBase> bonuses = [.. message.Read<List<QuestBonusBase?>>("event", []).OfType<QuestBonusBase>()];
            // This must come before the selector's Initialization, which loads its filters from
            // the same remembered store that is trimmed here.
            BattleSupportSelector.RemoveNotContainItemIdRewardFilter(EventItemFilter.ItemIdsOf(bonuses.OfType<QuestBonusRewardBase>()));
            await BattleSupportSelector.Initialization(ReadSupports(message), bonuses, message.Read("bannerAddress", ""));
        }
        finally
        {
            // The overlay is lowered even when reading the message or filling the list throws, so
            // that it does not stay over the window.
            LoadingOverlay.Lower();
        }
    }

    public override void OnEnableAction(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(true));
        // A filter reply is handled first, and a sort type in the same message is then ignored.
        if (HeroFilterReply.IsOne(message))
        {
            ApplyFilters(message);
        }
        else if (message.Has("sortType"))
        {
            BattleSupportSelector.ChangeSort(SupportHeroSortFactory.CreateSort(message.Read<int>("sortType")));
        }

        // AddFilter, RemoveFilter and ChangeSort only store the choice; the rows follow with this
        // call, which also runs when the message brings neither.
        BattleSupportSelector.Redraw();
    }

    /// <summary>Each hero with the skills that the quest grants it, for it fights with them.</summary>
    private static List<SupportUserData> ReadSupports(WindowMessage message)
    {
        var guests = message.Read<List<QuestBattleConditionSkillBonusGroup>>("battleConditionSkillBonus", []);
        var supports = message.Read<List<SupportUserData>>("supports", []);
        // Lenders without hero cards and slots without a hero are skipped.
        foreach (var hero in supports.SelectMany(support => support.HeroCards ?? []).Select(slot => slot.Value).OfType<SupportHeroCard>())
        {
            // The skills are written to the hero objects in the list itself and replace earlier
            // ones, so a second pass would not double them.
            hero.GrantedSkills = [.. QuestBattleConditionSkillBonusGroup.FindSkills(guests, hero.StockId, hero.SideKick?.StockId)];
        }

        return supports;
    }

    private void ApplyFilters(WindowMessage reply)
    {
        HeroFilterReply.ReadFilters(reply).ForEach(BattleSupportSelector.AddFilter);
        // An empty or missing bonus list means that the player switched the event filters off, so
        // both are removed, also from the remembered ones.
        if (reply.Read<List<QuestBonusRewardBase>>("event", []) is { Count: > 0 } bonuses)
        {
            BattleSupportSelector.AddFilter(new HeroEventItemFilter(bonuses));
            BattleSupportSelector.AddFilter(new SidekickEventItemFilter(bonuses));
        }
        else
        {
            BattleSupportSelector.RemoveFilter(FilterKind.HeroEventItemFilter);
            BattleSupportSelector.RemoveFilter(FilterKind.SidekickEventItemFilter);
        }
    }

    private void SelectSupport(SupportSelectMessage chosen) =>
        WindowMessage.CreateSupportSelectCloseMessage(SceneName, Position, chosen.SupportData, chosen.SupportElement).Publish();
}
