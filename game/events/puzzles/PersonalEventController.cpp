/*
 * Keeps the puzzles' records in step with the server and shows the lobby's puzzle button to match.
 * Init starts a load that repeats until the records arrive; _TakeRecords then merges them with
 * what the device has saved and makes an open puzzle the current one. DoOpenPuzzleEvent waits for
 * that load, and asks the server before it opens anything. Later changes leave through
 * _SaveDataToServer, by way of UpdatePersonalEventInfo or EndPersonalEvent.
 */
#include "game/events/puzzles/PersonalEventController.h"

#include "engine/store/Store.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/PersonalEventBoxData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/events/EventWords.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/lobby/MenuUI.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/PersonalEventOpenRequest.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedParts.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

// Puzzles and the server. A record stays on the device from its change until the server has it, and counts meanwhile:
// its pieces were paid for.

COMPONENT(PersonalEventController)

static void showPuzzleButton(bool isShown) {
    // Without a lobby menu nothing happens and nothing is remembered, so a menu that appears later
    // has to be told again.
    if (auto lobby = UIManager::Instance().menuUI) lobby->SetPersonalEventBtnOpen(isShown);
}

void PersonalEventController::onCreate() {
    SingletonMB::onCreate();
    // Who comes may open a puzzle.
    for (auto code : {eMESSAGE_CODE::ChangeRainbowCoin, eMESSAGE_CODE::TravelerInvite})
        _messages.Listen(code, this, &PersonalEventController::_RefreshButton);
    _messages.Listen(
        eMESSAGE_CODE::ServerStateChange,
        {this, [this](const IMessage&) {
             // Changes of connection count only after Init has been called, so that they can't
             // start the load early.
             if (_hasBegun)
                 GamePlayManager::Instance()->CallAfterFrame({this, &PersonalEventController::_FollowConnection});
         }});
}

void PersonalEventController::_RefreshButton() {
    if (_isLoaded) showPuzzleButton(true);
}

void PersonalEventController::_FollowConnection() {
    if (!WASServerClient::Instance().IsConnectNetwork()) {
        // A stopped load no longer counts as running, which lets Init start a new one when the
        // connection returns.
        _loading.stop();
        return showPuzzleButton(false);
    }
    if (!_puzzle) return Init();
    _RefreshButton();
}

void PersonalEventController::Init() {
    _hasBegun = true;
    // Can be called again at any time: a running load, a current puzzle or a lost connection ends
    // it here. _isLoaded isn't asked, so without a current puzzle a reconnection fetches the
    // records once more.
    if (_loading.running() || _puzzle || !WASServerClient::Instance().IsConnectNetwork()) return;
    _loading = _Load();
}

/// Without the records a puzzle would begin anew, and overwrite the one that the server has.
Routine PersonalEventController::_Load() {
    constexpr float pause = 60;
    while (true) {
        const Reply reply =
            co_await fetch(WAS::ServerAPI::PersonalEvent_GET_ALL_INFO, WAS::Object::BaseRequest(), Refusal::Untold);
        // The type is tested and not the length: an empty list is a real answer from a server that
        // has no records, while a failed request has no list and is tried again after a minute.
        if (reply["personal_events"].type() == Json::Type::List) co_return _TakeRecords(reply["personal_events"]);
        showPuzzleButton(false);
        co_await engineSeconds(pause);
    }
}

void PersonalEventController::_TakeRecords(const Json& records) {
    _isLoaded = true;
    // Gives a record to the puzzles that the server doesn't mention, too, before its own are laid
    // over them.
    for (auto* puzzle : Events::tables().PersonalEventData()) RecordOf(*puzzle);
    for (const Json& told : records.items()) {
        int index = int(told["p_idx"].integer()), id = int(told["pe_id"].integer());
        auto puzzle = Events::tables().GetPersonalEventData(id);
        if (!puzzle) continue;
        const std::string text =
            SavedParts::Instance().NewerText(WAS::ServerAPI::PersonalEvent_UPDATE_EVENT, id, told["pe_data"].text());
        // Whether the puzzle is open is read from the merged text, so a newer change on the device
        // counts over the server's.
        const Record& record = LocalUserInfo::Instance()->AddLocalPersonalEventData(index, id, text);
        if (record.isOpen) SetPersonalEventInfo(index, id, int(told["try_count"].integer()));
    }
    showPuzzleButton(true);
}

void PersonalEventController::SetPersonalEventInfo(int serverIdx, int id, int tryCount) {
    _puzzle = Events::tables().GetPersonalEventData(id);
    // The id has to be in the tables. _TakeRecords skips those that aren't before it calls this.
    Record& record = RecordOf(*_puzzle);
    record.serverIdx = serverIdx;
    record.tryCount = tryCount;
}

Routine PersonalEventController::DoOpenPuzzleEvent(Record& record) {
    if (_isOpening || _loading.running() || !_isLoaded) co_return;
    // The id is copied because the player's records may change during the waits below; after them
    // the record is looked up again and the reference isn't used.
    int id = record.id;
    // Set before the first wait, so that a second tap ends at once instead of sending another
    // request.
    _isOpening = true;
    Reply reply;
    if (co_await serverAnswers()) {
        // Works on a copy, so a refusal or a lost answer leaves the player's own record closed.
        Record opened = *LocalUserInfo::Instance()->GetLocalPersonalEventData(id);
        opened.isOpen = true;
        WAS::Object::PersonalEventOpenRequest request;
        request.pe_id = id;
        request.pe_data = toJson(opened);
        request.period = Events::tables().constantData().puzzle_gacha_event_period_min;
        reply = co_await askServer(WAS::ServerAPI::PersonalEvent_NEW_OPEN_EVENT, request);
    }
    _isOpening = false;
    const Json& told = reply["new_peronal_event"];
    if (!reply || told["pe_id"].integer() != id) co_return;
    RecordOf(*Events::tables().GetPersonalEventData(id)).isOpen = true;
    SetPersonalEventInfo(int(told["p_idx"].integer()), id, int(told["try_count"].integer()));
    UpdatePersonalEventInfo();
    UIManager::Instance().Show(E_UIType::PersonalPuzzleEventUI);
}

void PersonalEventController::UpdatePersonalEventInfo() {
    if (_puzzle) _SaveDataToServer(RecordOf(*_puzzle));
}

/// With the save, which has what its pieces have cost.
void PersonalEventController::_SaveDataToServer(const Record& record) {
    SavedParts::Instance().ChangePart(WAS::ServerAPI::PersonalEvent_UPDATE_EVENT, record.id, toJson(record));
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    showPuzzleButton(WASServerClient::Instance().IsConnectNetwork());
}

void PersonalEventController::EndPersonalEvent(const Puzzle& puzzle) {
    Record& record = RecordOf(puzzle);
    record.isOpen = record.canGetReward = false;
    record.endGetReward = true;
    // With _puzzle gone, UpdatePersonalEventInfo would save nothing, so the record is handed to
    // the save directly.
    if (_puzzle.get() == &puzzle) _puzzle = nullptr;
    _SaveDataToServer(record);
}
