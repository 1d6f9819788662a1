using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Character.Detail;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>
/// Edits the equipment skills of one hero. The list lives here until the close button hands it to the window below, which saves it.
/// </summary>
public abstract class SkillSlotPresenter : Component
{
    [Fill] public HeroIconObject HeroIconObject { get; set; } = null!;
    [Fill] public Text InfoText { get; set; } = null!;
    [Fill] public SidekickLoveIndexIcon SidekickLoveIndexIcon { get; set; } = null!;
    [Fill] public List<SkillBlockAreaView> Slots { get; set; } = [];
    [Fill] public Button CloseButton { get; set; } = null!;

    /// <summary>How a quest or a run changes the hero.</summary>
    public HeroSelectorOption Option { get; set; } = new();

    /// <summary>As it will fight.</summary>
    public UserHeroCard? HeroCard { get; private set; }

    public UserSidekickCard? SidekickCard { get; private set; }

    /// <summary>In slot order; null is an empty slot, and the list may end before the last slot.</summary>
    public List<SkillMaster?> NowEquipmentSkills { get; private set; } = [];

    public int NowRelation => UserFavorability.GetFavorability(HeroCard, SidekickCard);

    public Task Initialization(UserHeroCard? hero, UserSidekickCard? sidekick, IEnumerable<int> skillIds)
    {
        (HeroCard, SidekickCard) = (hero is null ? null : Option.Limit(hero), sidekick);
        NowEquipmentSkills = [.. skillIds.Select(SkillMaster.Find)];
        return Draw();
    }

    /// <summary>Takes the picker's choice, and whatever the cards have gained in a window above.</summary>
    public Task Resume(WindowMessage message)
    {
        HeroCard = UserHeroCard.FindInAnyRank(HeroCard?.CardId ?? 0) is { } hero ? Option.Limit(hero) : HeroCard;
        SidekickCard = UserSidekickCard.FindInAnyRank(SidekickCard?.CardId ?? 0) ?? SidekickCard;
        if (message.Has("skillId"))
        {
            Equip(message.Read<int>("slotId"), SkillMaster.Find(message.Read<int>("skillId")));
        }

        return Draw();
    }

    /// <summary>In slot order; 0 is an empty slot.</summary>
    public List<int> GetNowEquipmentSkillIds() => NowEquipmentSkills.ConvertAll(skill => skill?.SkillId ?? 0);

    /// <summary>The message that closes the window and carries the list.</summary>
    protected abstract WindowMessage CreateResult(List<int> skillIds);

    protected override void OnStarted()
    {
        foreach (var (index, slot) in Slots.Index())
        {
            slot.Button.OnTap(this, () => OpenSkillList(index));

            // Holding a skill only shows its hints.
            slot.SkillBlockView.Button?.OnLongPress(() => { }).AddTo(this);
            slot.Lock.OnTap(this, () => WindowMessage.CreateOpenFrontWindow(SceneName, $"EquipSlot{index + 1}ConditionWindow").Publish());
        }

        CloseButton.OnTap(this, Close);
        Messenger.Receive<IconSelectMessage>().Where(_ => IsActive).Subscribe(OpenDetail).AddTo(this);
    }

    private Task Draw()
    {
        HeroIconObject.Object.ActiveSelf = HeroCard is not null;
        SidekickLoveIndexIcon.Object.ActiveSelf = SidekickCard is not null;
        Slots.ForEach(slot => slot.Object.ActiveSelf = HeroCard is not null);
        if (HeroCard is not { } hero)
        {
            return Task.CompletedTask;
        }

        HeroIconObject.CreateIcon(hero);
        HeroIconObject.DrawRankDetail(hero);
        InfoText.Value = $"Lv {hero.Level}\u3000\u3000{hero.Name}";
        if (SidekickCard is not null)
        {
            SidekickLoveIndexIcon.Draw(SidekickCard, NowRelation);
        }

        Slots[1].Object.ActiveSelf = EquipSkillConditionChecker.HasSecondSlot(hero);
        return Task.WhenAll(Slots.Select((slot, index) => slot.Draw(
            EquipSkillConditionChecker.GetSlotCondition(hero, NowEquipmentSkills, index), NowEquipmentSkills.ElementAtOrDefault(index))));
    }

    private void OpenSkillList(int index)
    {
        if (HeroCard is not null && EquipSkillConditionChecker.IsOpen(HeroCard, index))
        {
            WindowMessage.CreateSkillEquipmentWindow(SceneName, HeroCard.CardId, index + 1, GetNowEquipmentSkillIds()).Publish();
        }
    }

    private void Equip(int slotId, SkillMaster? skill)
    {
        while (NowEquipmentSkills.Count < slotId)
        {
            NowEquipmentSkills.Add(null);
        }

        NowEquipmentSkills[slotId - 1] = skill;
    }

    private void OpenDetail(IconSelectMessage icon)
    {
        if (icon.Type == IconType.Hero)
        {
            WindowMessage.CreateHeroDetailWindow(SceneName, icon.Id, teamId: null, hero: HeroCard).Publish();
        }
        else if (icon is { Type: IconType.Sidekick, Id: not 0 })
        {
            WindowMessage.CreateSidekickDetailWindow(SceneName, icon.Id, NowRelation).Publish();
        }
    }

    private void Close() =>
        (HeroCard is null ? WindowMessage.CreateDestroyWindowMessage(SceneName) : CreateResult(GetNowEquipmentSkillIds())).Publish();
}
