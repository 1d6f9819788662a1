namespace Quillfen.Game.Battle;

/// <summary>What every result window shows: the quest's name, and one hero's figure in front of the battle's place.</summary>
public abstract class BattleResultWindowBase : WindowBase
{
    protected const double PauseSeconds = 0.2;

    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text QuestSubName { get; set; } = null!;
    [Fill] public Image Backdrop { get; set; } = null!;
    [Fill] public CharacterDicingImage DicingImage { get; set; } = null!;

    protected int QuestId { get; private set; }

    protected List<UserBattleHero> Heroes { get; private set; } = [];

    /// <summary>A random hero, one with voices if there is any; null for an empty team.</summary>
    protected UserBattleHero? Featured { get; private set; }

    protected string? WinVoice => Featured is { HasVoice: true } ? Featured.GetVoiceFilename(VoiceKind.win) : null;

    private static BattleDataHolder Battle => BattleDataHolder.Instance;

    public override void Initialization(WindowMessage message)
    {
        Battle.Stage?.HideDirections();
        Heroes = [.. message.Read<List<UserBattleHero?>>("heroes").OfType<UserBattleHero>()];
        Featured = Heroes.Where(hero => hero.HasVoice).Random() ?? Heroes.Random();
        DrawTitle(message);
        if (Battle.BattleQuestEvent is { Background.Length: > 0 } fought)
        {
            Backdrop.TryPicture(fought.Background);
        }
    }

    protected virtual void DrawTitle(WindowMessage message)
    {
        QuestId = message.Read<int>("questId");
        var quest = QuestMaster.Find(QuestId) ?? MissingData.Report<QuestMaster>(QuestId);
        Title.Value = quest?.Name ?? "";
        QuestSubName.Value = quest?.SubName ?? "";
    }

    protected void PlayWinVoice()
    {
        if (WinVoice is { } voice)
        {
            Battle.Sounds?.PlayVoice(voice);
        }
    }

    /// <summary>What experience beyond the heroes' caps has become.</summary>
    protected List<Reward> ListOverflow(List<Reward> rewards) => new BattleEarnings(rewards, []).ListItems(Heroes);

    /// <summary>For windows without a list of items: experience beyond a hero's cap comes as items, which a popup then tells.</summary>
    protected async Task ShowExp(BattleResultExpPresenter presenter, List<Reward> rewards)
    {
        presenter.StartAnimation();
        var items = ListOverflow(rewards);
        await Until(() => presenter.DrawEnd && presenter.DrawRelationEnd);
        await Delay(PauseSeconds);
        if (items.Count > 0 && !LoadingOverlay.IsRaised)
        {
            WindowMessage.CreateItemGetWindow(SceneName, items).Publish();
        }
    }

    /// <summary>
    /// A hero that ended the battle in a pinch is shown damaged, if it has such a figure. After a victory all are happy but the fallen.
    /// </summary>
    protected async Task SetDicingImage()
    {
        if (Featured is not { } hero)
        {
            return;
        }

        CardPositionMaster.SetRectParameter(hero.StockId, CardType.Hero, 0, hero.VisualType, DisplayType.BattleResult, DicingImage.Place);
        var combatant = Array.Find(
            Battle.TeamList, member => member.BattleHero.SupportType == hero.SupportType && member.BattleHero.CardId == hero.CardId);
        var face = Battle.End is { IsWin: false } || combatant is { IsAlive: false } ? "" : CharacterDicingImage.HappyFace;
        var (figure, skinId) = combatant is { Data.IsPinch: true } && combatant.HaveDamagedSkin()
            ? (combatant.GetFigureBaseFilename(), combatant.DamageSkinId)
            : (hero.GetFigureFilename(), 0);
        await DicingImage.SetFigure(figure, face, skinId).IgnoreMissing();
        DicingImage.CenterFace();
    }
}
