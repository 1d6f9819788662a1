/*
 * Builds the messages that open quest, chapter and event windows. The factories pack their
 * arguments into a JSON object under string keys and hand it, with the scene name and a window
 * address, to Open, Front or the constructor. The window reads the values back by key, as
 * TowerQuestWindow does with "chapterId", so a key or value type changed here must change in the
 * reader too. For quest selection, the overload that takes a ChapterMaster picks one of the other
 * two by IsInCommonList, and the return from a quest follows the same split.
 */
using Quillfen.Game.Quest.BoostItem;

namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    /// <summary>
    /// For the common list, which needs the group type as well. The enum travels as its number, and
    /// a null chapterId as 0, so the key holds a number in both cases.
    /// </summary>
    public static WindowMessage CreateQuestSelectWindow(
        string sceneName, QuestGroupType type, int? chapterId, bool fromPortal) =>
        Open(sceneName, WindowAddressConstant.QuestSelectWindow, new()
        {
            ["type"] = (int)type,
            ["chapterId"] = chapterId ?? 0,
            ["fromPortal"] = fromPortal,
        });

    /// <summary>
    /// For a chapter with a window of its own. The address already selects the window, so no type
    /// is sent.
    /// </summary>
    public static WindowMessage CreateQuestSelectWindow(
        string sceneName, string address, int chapterId, bool fromPortal) =>
        Open(sceneName, address, new() { ["chapterId"] = chapterId, ["fromPortal"] = fromPortal });

    /// <summary>The chapter's own window if it has one, such as the tower; otherwise the common quest list.</summary>
    public static WindowMessage CreateQuestSelectWindow(string sceneName, ChapterMaster chapter, bool fromPortal) =>
        chapter.IsInCommonList
            ? CreateQuestSelectWindow(sceneName, chapter.GroupType, chapter.ChapterId, fromPortal)
            : CreateQuestSelectWindow(sceneName, chapter.QuestSelectPrefabAddress, chapter.ChapterId, fromPortal);

    /// <summary>The chapter of the quest from which the player comes back, with that quest in view.</summary>
    public static WindowMessage CreateQuestReturnWindow(string sceneName, QuestMaster quest, bool fromPortal) =>
        quest.Chapter!.IsInCommonList
            ? Open(sceneName, WindowAddressConstant.QuestSelectWindow, new()
            {
                ["type"] = (int)quest.Chapter.GroupType,
                ["chapterId"] = quest.ChapterId,
                ["fromPortal"] = fromPortal,
                ["questId"] = quest.QuestId,
            })
            : CreateQuestSelectWindow(sceneName, quest.Chapter, fromPortal);

    /// <summary>
    /// The logo decides which window opens: null or "" leads to BreedChapterSelectWindow, other
    /// text to ChapterSelectWindow.
    /// </summary>
    public static WindowMessage CreateChapterSelectWindow(
        string sceneName, IReadOnlyList<int> chapterIds, bool fromPortal, string? logo)
    {
        var json = new JObject { ["chapterIds"] = JsonText(chapterIds), ["fromPortal"] = fromPortal };
        if (string.IsNullOrEmpty(logo))
        {
            return Front(sceneName, WindowAddressConstant.BreedChapterSelectWindow, json);
        }

        // Added only on this path, so the message for the window without a logo lacks the key
        // altogether.
        json["logo"] = logo;
        return Front(sceneName, WindowAddressConstant.ChapterSelectWindow, json);
    }

    /// <summary>
    /// A null textKey still puts its key into the message, with a null value.
    /// </summary>
    public static WindowMessage CreateQuestHintWindow(string sceneName, QuestType questType, string? textKey) =>
        Front(sceneName, WindowAddressConstant.QuestHintWindow, new()
        {
            ["questType"] = (int)questType,
            ["textKey"] = textKey,
        });

    public static WindowMessage CreateScoreAttackSelectWindow(string sceneName) =>
        Front(sceneName, WindowAddressConstant.RegularScoreAttackSelectWindow, []);

    public static WindowMessage CreateBattleBonusCharacterWindow(
        string sceneName, IEnumerable<QuestBattleConditionSkillBonusGroup> bonusGroups) =>
        Front(sceneName, WindowAddressConstant.BattleBonusCharacterWindow, new()
        {
            ["bonusGroups"] = DataJson.ToToken(bonusGroups),
        });

    public static WindowMessage CreateQuestBonusHelpWindow(string sceneName) =>
        Front(sceneName, WindowAddressConstant.BattleBonusCharacterHelpWindow);

    /// <summary>
    /// Only the id travels, so the window has to look the quest up itself.
    /// </summary>
    public static WindowMessage CreateQuestDetailWindow(string sceneName, int questId) =>
        Front(sceneName, WindowAddressConstant.QuestDetailWindow, new() { ["questId"] = questId });

    public static WindowMessage CreateUseBoostItemWindow(
        string sceneName, int questId, IEnumerable<BoostItemUseSetting> setting) =>
        Front(sceneName, WindowAddressConstant.SupportBoostItemUseWindow, new()
        {
            ["questId"] = questId,
            ["setting"] = DataJson.ToToken(setting),
        });

    /// <summary>
    /// JArray spreads the sequence into one number per element: ids 3 and 5 become [3,5], and an
    /// empty sequence becomes an empty array.
    /// </summary>
    public static WindowMessage CreateQuestEffectWindow(string sceneName, int questId, IEnumerable<int> skillIds) =>
        Front(sceneName, WindowAddressConstant.QuestEffectUseWindow, new()
        {
            ["questId"] = questId,
            ["skillIds"] = new JArray(skillIds),
        });

    /// <summary>
    /// The stamina is the caller's figure at the time of the call; the message does not follow
    /// later changes.
    /// </summary>
    public static WindowMessage CreateStaminaWindowMessage(string sceneName, int questId, int nowStamina) =>
        Front(sceneName, WindowAddressConstant.StaminaWindow, new()
        {
            ["questId"] = questId,
            ["nowStamina"] = nowStamina,
        });

    public static WindowMessage CreateTicketWindowMessage(string sceneName, int needTicket) =>
        Front(sceneName, WindowAddressConstant.QuestTicketWindow, new() { ["needTicket"] = needTicket });

    /// <summary>
    /// Carries the same key as CreateTicketWindowMessage and differs from it in the address alone.
    /// </summary>
    public static WindowMessage CreateEventTicketWindowMessage(string sceneName, int needTicket) =>
        Front(sceneName, WindowAddressConstant.EventQuestTicketWindow, new() { ["needTicket"] = needTicket });

    public static WindowMessage CreateQuestConditionNoticeWindowMessage(string sceneName, int questId) =>
        Front(sceneName, WindowAddressConstant.QuestConditionNoticeWindow, new() { ["questId"] = questId });

    public static WindowMessage CreateQuestExecuteOperationWindowMessage(string sceneName, int questId) =>
        Front(sceneName, WindowAddressConstant.QuestExecuteOperationWindow, new() { ["questId"] = questId });

    public static WindowMessage CreateQuestOutOfTermWindow(string sceneName) =>
        Front(sceneName, WindowAddressConstant.QuestOutOfTermWindow);

    /// <summary>
    /// Here the caller chooses both the address and the way of opening. The argument has to be a
    /// JSON object, or a JSON null for a window that takes none; an array, a number or a string
    /// throws before a message is made.
    /// </summary>
    public static WindowMessage CreateQuestGeneralWindowMessage(
        string sceneName, string address, JToken argument, OpenWindowType windowType) =>
        new(sceneName, address, windowType, argument.Type switch
        {
            JTokenType.Object => (JObject)argument,
            JTokenType.Null or JTokenType.None => null,
            _ => throw new ArgumentException($"A window's argument is an object, not {argument}", nameof(argument)),
        });

    /// <summary>
    /// The event is looked up first, so an unknown id throws and no message is built. An event
    /// without EventPortalInfo yields a null address, for which OpenPortal has EventPortalWindow as
    /// the alternative.
    /// </summary>
    public static WindowMessage CreateEventPortalWindow(string sceneName, int eventId, bool isBack) =>
        OpenPortal(sceneName, EventOf(eventId).EventPortalInfo?.PortalWindowAddress,
            WindowAddressConstant.EventPortalWindow, eventId, isBack);

    public static WindowMessage CreateEventSelectWindow(string sceneName, bool isPast) =>
        Front(sceneName, WindowAddressConstant.EventSelectWindow, new() { ["isPast"] = isPast });

    /// <summary>
    /// The address is a literal here, so a search through the uses of WindowAddressConstant does
    /// not find this window.
    /// </summary>
    public static WindowMessage CreateAddAdvWindow(string sceneName, string? label) =>
        Open(sceneName, "AddAdvWindow", new() { ["label"] = label });

    /// <summary>
    /// Turns a missing event into an exception that names the id, so that the caller can read the
    /// event's properties without a null check.
    /// </summary>
    private static EventMaster EventOf(int eventId) =>
        EventMaster.Find(eventId) ?? throw new ArgumentException($"There is no event {eventId}", nameof(eventId));

    /// <summary>
    /// Takes the event's own address, which may be null, and the common one to use otherwise. Both
    /// kinds of portal window receive the same two keys.
    /// </summary>
    private static WindowMessage OpenPortal(
        string sceneName, string? address, string otherwise, int eventId, bool isBack) =>
        Open(sceneName, Or(address, otherwise), new() { ["eventId"] = eventId, ["isBack"] = isBack });
}
