/*
 * Works out from one portal's info which quest chapters, shop and gacha its buttons lead to, and
 * opens them on request. The queries look things up anew at each call, in the master tables or the
 * cached gacha list, so an answer can change while the portal is shown. The opening methods check
 * again for a usable target and do nothing without one, except for the sales window, which opens
 * unconditionally.
 */
using Quillfen.Game.Event;
using Quillfen.Game.Gacha;

namespace Quillfen.Game.Questselect;

/// <summary>Where the buttons of an event's portal lead, and which of those places are open now.</summary>
public sealed class EventPortalModel(EventPortalInfo info) : PortalModelBase(info)
{
    public EventPortalInfo Info => info;

    public bool ExistGacha => info.GachaId is not null;

    /// <summary>Known from the cached list; no request is made.</summary>
    public bool IsGachaInTerm => ServerDataCacher.GetCachedGachaList().Exists(gacha => gacha.GachaId == info.GachaId);

    public bool IsShopInTerm => info.ShopId != 0 && ShopMaster.FindStore(info.ShopId)?.IsActive() == true;

    public List<EventPortalQuestInfo> GetQuestInfoList(PortalButtonType type) =>
        info.QuestInfos.FindAll(one => one.PortalButtonType == type);

    public EventPortalQuestInfo? GetQuestInfo(QuestType questType) => info.QuestInfos.Find(one => one.QuestType == questType);

    /// <summary>
    /// An id without a chapter master is dropped, so the list can be shorter than the button's
    /// quest infos, or empty.
    /// </summary>
    public List<ChapterMaster> GetChapters(PortalButtonType type) =>
        [.. GetQuestInfoList(type).Select(one => ChapterMaster.Find(one.ChapterId)).OfType<ChapterMaster>()];

    /// <summary>Opens the only chapter of the button that has started, or a choice among several.</summary>
    public void OpenQuestChapter(string sceneName, PortalButtonType type)
    {
        // With null as the end only the start counts, so a chapter that has ended still opens. Of
        // three chapters with one yet to start, two are offered; with none started, a tap does
        // nothing.
        var started = GetChapters(type).FindAll(chapter => Term.IsOpen(chapter.StartAt, null));
        if (started is [var only])
        {
            WindowMessage.CreateQuestSelectWindow(sceneName, only, fromPortal: true).PublishWithOverlay();
        }
        else if (started.Count > 1)
        {
            WindowMessage.CreateChapterSelectWindow(
                sceneName, started.ConvertAll(chapter => chapter.ChapterId), fromPortal: true, info.LogoAddress).Publish();
        }
    }

    public void OpenStore(string sceneName)
    {
        if (info.ShopId != 0)
        {
            WindowMessage.CreateStoreWindow(sceneName, storeAddress: null, info.ShopId).PublishWithOverlay();
        }
    }

    public void OpenSales(string sceneName) => WindowMessage.CreateSalesStatusWindow(sceneName, info.SalesRegionId).PublishWithOverlay();

    public void OpenGacha()
    {
        if (info.GachaId is { } gachaId and not 0)
        {
            GachaMoveButton.MoveTo(gachaId);
        }
    }
}
