/*
 * Collects unlocked content in a waiting list, shows it in the slots and, on HideInfo, sends an
 * icon for each entry to its button. Events come in by message or by CheckOpenEventNotice and take
 * one of two event types, with the id kept in `_mainEventDic`. What has been announced is written
 * to the settings only in HideInfo, so a notice that was never dismissed can come again after a
 * restart. ShowFirstOpenUI must set the end action before ShowInfo needs it.
 */
#include "game/lobby/notices/MenuContentUnlockNotice.h"

#include "engine/motion/TweenGroup.h"
#include "engine/store/Store.h"
#include "game/events/EventController.h"
#include "game/framework/MessageSender.h"
#include "game/lobby/notices/MenuContentUnlockNoticeSlot.h"
#include "game/social/SocialController.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(MenuContentUnlockNotice)

/// The setting that remembers it; none for what is not remembered.
static const char* checkerOf(DefsValue::E_UnlockNoticeType type) {
    switch (type) {
        using enum DefsValue::E_UnlockNoticeType;
    case MainEvent1: return "MainEventCheck1";
    case MainEvent2: return "MainEventCheck2";
    case MiniGame: return "MiniGame_OpenChecker";
    case DreamPicture: return "DreamPicture_OpenChecker";
    default: return nullptr;
    }
}

static constexpr const char* announcedEvents = "MainEventsAnnounced"; ///< a setting: "23;26"

static bool wasAnnounced(int eventId) {
    // The added separators make ids match whole: in ";23;26;" the search for ";2;" finds nothing.
    const std::string all = ";" + settings().text(announcedEvents) + ";";
    return all.find(";" + std::to_string(eventId) + ";") != std::string::npos ||
           settings().integer("MainEventCheck1") == eventId || settings().integer("MainEventCheck2") == eventId;
}

/// With all others that run: more of them may do so than there are checks. One that comes again later is news again.
static void rememberEvent(int eventId) {
    std::string all = std::to_string(eventId);
    auto events = EventController::Instance();
    auto running = (events ? events->GetAllEventIds() : std::nullopt).value_or(std::vector<int>());
    running.push_back(LocalUserInfo::Instance()->User.tokenEventID); // the season is none of them
    for (int other : running)
        if (other != eventId && wasAnnounced(other)) all += ";" + std::to_string(other);
    // Writes the list anew instead of appending, so ended events drop out: with "23;26" stored and
    // 26 and 30 running, announcing 30 leaves "30;26".
    settings().set(announcedEvents, all);
}

bool MenuContentUnlockNotice::WasAnnounced(Type type) {
    return (type != Type::MiniGame && type != Type::DreamPicture) || settings().integer(checkerOf(type)) != 0;
}

void MenuContentUnlockNotice::onCreate() {
    // Content that is open already at creation counts as known; only a later change from closed to
    // open is announced.
    _isOpenSocialContent = SocialController::Instance()->IsOpenContent();
    noticeObj->hide();
    _messages.Listen(eMESSAGE_CODE::CheckSocialOpenContent, this, &MenuContentUnlockNotice::_OnCheckSocialOpenContent);
    _messages.Listen(this, &MenuContentUnlockNotice::_OnMainEventOpen);
}

void MenuContentUnlockNotice::AddUnlockNotice(Type type, Callback<void()> landed) {
    // A type waits once at most; for a repeated one the new `landed` is dropped along with it.
    if (std::ranges::count(_contentUnlockNoticeList, type, &Waiting::type) == 0)
        _contentUnlockNoticeList.push_back({type, std::move(landed)});
}

void MenuContentUnlockNotice::_OnCheckSocialOpenContent() {
    if (_isOpenSocialContent || !SocialController::Instance()->IsOpenContent()) return;
    _isOpenSocialContent = true;
    AddUnlockNotice(Type::Social);
    ShowInfo();
}

void MenuContentUnlockNotice::_OnMainEventOpen(const Message::MainEventOpen& message) {
    _AddMainEvent(message.eventId);
}

void MenuContentUnlockNotice::_AddMainEvent(int eventId) {
    if (wasAnnounced(eventId)) return;
    // An event that already holds a type is not queued twice, though the settings do not know it
    // yet.
    for (Type type : {Type::MainEvent1, Type::MainEvent2})
        if (_EventIdOf(type) == eventId) return;
    for (Type type : {Type::MainEvent1, Type::MainEvent2})
        if (_mainEventDic.emplace(type, eventId).second) return AddUnlockNotice(type);
}

void MenuContentUnlockNotice::CheckOpenEventNotice() {
    const EventController& events = *EventController::Instance();
    if (!events.IsAnyEventOn()) return;
    for (int eventId : events.GetAllEventIds().value_or(std::vector<int>())) _AddMainEvent(eventId);
    // Runs even if no event was added, which then reports the end of the notices if nothing else
    // waits.
    ShowInfo();
}

void MenuContentUnlockNotice::ShowInfo() {
    if (_contentUnlockNoticeList.empty() || !object().active()) {
        noticeObj->hide();
        return _noticeEndAction();
    }
    // Asked before the panel is shown, so the opening plays once and not again when lines are
    // added to an open panel.
    if (!noticeObj->shown()) TweenGroup(*noticeObj, "Open").restart();
    noticeObj->show();
    for (size_t index = 0; index < noticeSlots.size(); index++) {
        // Entries beyond the last slot get no line, but HideInfo still sends and remembers them.
        if (index < _contentUnlockNoticeList.size()) {
            const Type type = _contentUnlockNoticeList[index].type;
            noticeSlots[index]->Open(type, _EventIdOf(type));
        } else {
            noticeSlots[index]->Close();
        }
    }
}

void MenuContentUnlockNotice::HideInfo() {
    // The list is emptied before the loop, so a ShowInfo called from one of the callbacks does not
    // show the same entries again.
    for (auto& [type, landed] : std::exchange(_contentUnlockNoticeList, {})) {
        int eventId = _EventIdOf(type);
        if (eventId != 0) rememberEvent(eventId);
        // Event types store their id, such as 26, and the others store 1, which WasAnnounced reads
        // as done.
        if (const char* checker = checkerOf(type)) settings().set(checker, eventId != 0 ? eventId : 1);
        MessageSender::Instance().ItemAcquireIconEffect(type, eventId, effectPosTr->transform().position(), 1, false, 0,
                                                        {this, [this, landed = std::move(landed)] {
                                                             landed();
                                                             _noticeEndAction();
                                                         }});
    }
    noticeObj->hide();
}
