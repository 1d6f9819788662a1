/*
 * Binds the portal's buttons to an EventPortalModel and draws each one as open, limited or out of
 * term. Initialization must come first, since it creates the model that all drawing reads; Redraw
 * can then be called again without binding the taps anew. Quest and sales buttons are drawn at
 * once, while the gacha, mission and shop buttons may first wait for the gacha list. A tap asks
 * the model again, so it doesn't depend on what was last drawn.
 */
using Quillfen.Game.Event;
using Quillfen.Game.UI;
using SubButtonType = Quillfen.Game.Event.EventPortalSubButtonLayout.SubButtonType;

namespace Quillfen.Game.Questselect;

/// <summary>The commands of an event's portal, each with the time for which it stays open.</summary>
public sealed class EventPortalPresenter : PortalPresenterBase
{
    private EventPortalModel _model = null!;

    [Fill] public Button ShopButton { get; set; } = null!;
    [Fill] public Button GachaButton { get; set; } = null!;
    [Fill] public LimitButton SalesButton { get; set; } = null!;
    [Fill] public LimitButton EventMainButton { get; set; } = null!;
    [Fill] public LimitButton EventFreeButton { get; set; } = null!;
    [Fill] public LimitButton EventSpecialButton { get; set; } = null!;
    [Fill] public UserItemView UserItemView { get; set; } = null!;
    [Fill(Optional = true)] public QuestNewView? EventMainQuestNewView { get; set; }
    [Fill(Optional = true)] public QuestNewView? EventFreeQuestNewView { get; set; }
    [Fill(Optional = true)] public DungeonButtonPresenter? DungeonButton { get; set; }

    /// <summary>Without one, the gacha, mission and store buttons stay as the template has them.</summary>
    [Fill(Optional = true)] public EventPortalSubButtonLayout? SubButtonLayout { get; set; }

    /// <summary>
    /// Pairs each button with its quest type, so that binding the taps and drawing run over the
    /// same set. A button left out here would get neither.
    /// </summary>
    private (LimitButton Button, PortalButtonType Type)[] QuestButtons =>
        [(EventMainButton, PortalButtonType.Main), (EventFreeButton, PortalButtonType.Free),
            (EventSpecialButton, PortalButtonType.SpecialQuest)];

    public async Task Initialization(EventPortalInfo portalInfo, bool isBack)
    {
        // Must precede the bindings: the gacha handler takes its method from this very instance,
        // while the lambdas read the field only when tapped.
        _model = new EventPortalModel(portalInfo);
        OnLeave(ShopButton, () => _model.OpenStore(SceneName));
        OnLeave(SalesButton.Button, () => _model.OpenSales(SceneName));
        OnLeave(GachaButton, _model.OpenGacha);
        foreach (var (button, type) in QuestButtons)
        {
            OnLeave(button.Button, () => _model.OpenQuestChapter(SceneName, type));
        }

        await Task.WhenAll(DrawStage(_model, isBack), Redraw());
    }

    /// <summary>Draws everything but the character and the line.</summary>
    public Task Redraw()
    {
        DrawButtons();
        MissionChecker.DrawChecker();
        _model.PlayBGM();
        return Task.WhenAll(DrawSubButtons(), UserItemView.Draw(_model.Info.EventItemIds));
    }

    private void DrawButtons()
    {
        DrawSalesButton();
        // Without a score attack quest this passes 0, which keeps the chapter set in the template.
        DungeonButton?.Initialization(_model.GetQuestInfo(QuestType.EventScoreAttack)?.ChapterId ?? 0);
        foreach (var (button, type) in QuestButtons)
        {
            DrawQuestButton(button, type);
        }

        EventMainQuestNewView?.DrawNewView(_model.Info.HasNewEventMainQuest() || _model.Info.HasNewSpecialQuest());
        EventFreeQuestNewView?.DrawNewView(_model.Info.HasNewHighDifficultyQuest());
    }

    private void DrawSalesButton()
    {
        var regionIds = _model.Info.SalesRegionId;
        SalesButton.Object.ActiveSelf = regionIds.Count > 0;
        // Only the first region decides the term, though a tap passes the whole list on. A region
        // that has yet to start is drawn as before its term, one that has ended as after it.
        var region = regionIds is [var first, ..] ? RegionMaster.Find(first) : null;
        if (region?.IsInTerm() == true)
        {
            DrawLimit(SalesButton, region.GetRemainingTime());
        }
        else
        {
            SalesButton.DrawForceOutOfTerm(isBefore: !Term.IsOpen(region?.StartAt, null));
        }
    }

    private void DrawQuestButton(LimitButton button, PortalButtonType type)
    {
        // Visibility depends on the quest infos alone, so a button whose chapters are all closed
        // stays visible and is drawn as out of term below.
        button.Object.ActiveSelf = _model.GetQuestInfoList(type).Count > 0;
        var chapters = _model.GetChapters(type);
        // A null here is an open chapter without an end. Min skips nulls, so they are looked for
        // separately: 5 hours and 2 days give 5 hours, but 5 hours and null give no limit.
        var remainingTimes = chapters.Where(chapter => chapter.IsInTerm()).Select(chapter => chapter.GetRemainingTime()).ToList();
        if (remainingTimes.Count == 0)
        {
            // One chapter still to come is enough for the look of before the term, even if the
            // others have ended.
            button.DrawForceOutOfTerm(isBefore: chapters.Exists(chapter => !Term.IsOpen(chapter.StartAt, null)));
            return;
        }

        // The nearest end is shown, but none while one of the chapters has no end.
        DrawLimit(button, remainingTimes.Contains(null) ? null : remainingTimes.Min());
        // Comes after the limit is drawn, because it darkens a button that is in term but has
        // nothing to play.
        if (!chapters.Exists(chapter => chapter.ExistsPlayableQuest()))
        {
            button.DrawForceBlackOut();
        }
    }

    private static void DrawLimit(LimitButton button, TimeSpan? remainingTime)
    {
        // The value is read only in this branch; a button without a near end, or with no end,
        // shows no limit.
        if (LimitDrawer.IsNear(remainingTime))
        {
            button.DrawSimpleLimit(remainingTime.Value);
        }
        else
        {
            button.DrawWithoutLimit();
        }
    }

    private async Task DrawSubButtons()
    {
        if (_model.ExistGacha)
        {
            // The gacha's term is read from the cached list, so the list has to be requested
            // before the buttons are drawn. If the wait is cancelled, drawing goes on with what
            // the cache holds.
            await ServerDataCacher.GetGachaList(reload: false).EndWith(this).IgnoreCancel();
        }

        GachaButton.Object.ActiveSelf = _model.ExistGacha;
        DrawSubButton(GachaButton, SubButtonType.Gacha, _model.IsGachaInTerm);
        DrawSubButton(MissionButton, SubButtonType.Mission, _model.IsMissionInTerm);
        DrawSubButton(ShopButton, SubButtonType.Shop, _model.IsShopInTerm);
    }

    private void DrawSubButton(Button button, SubButtonType type, bool isInTerm)
    {
        // Without a layout both the place and the interactable state are left alone. With one, a
        // type that it doesn't list keeps its present place but still follows its term.
        if (SubButtonLayout is not null)
        {
            button.Place.Position = SubButtonLayout.GetPos(type, _model.ExistGacha) ?? button.Place.Position;
            button.Interactable = isInTerm;
        }
    }
}
