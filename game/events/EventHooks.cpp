/*
 * Members of other classes whose answers depend on events: icons, a traveler's top level, saved
 * tokens, the shop's new mark and the opening of screens. They fetch the controllers at each call
 * and keep no state of their own here. The traveler and the shop also cope with a missing
 * EventController, and then answer as if there were no events.
 */
#include "engine/store/Store.h"
#include "game/Engine.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/EventData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventController.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/framework/MessageSender.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedShop.h"
#include "game/state/SavedTokenEvents.h"
#include "game/state/records/IdList.h"
#include "game/ui/UIManager.h"

// Where icons, rows and the saved state ask the events.

DefsFunc::Icon DefsFunc::GetTokenIcon() {
    auto money = MoneyDataController::Instance();
    return money->GetTokenIcon() ? money->GetTokenIcon() : money->ExplorationFactory.tokenImg;
}

DefsFunc::IconAndName DefsFunc::GetPuzzlePieceInfo(int id) {
    auto puzzles = PersonalEventController::Instance();
    return {puzzles->GetPuzzleSprite(id), puzzles->GetPuzzlePieceName(id)};
}

DefsFunc::Icon DefsFunc::GetGoalRewardIcon(int eventId) {
    return EventController::Instance()->GetCurrentGameBoardBoxImage(eventId, true, Event_Grade_Type::Legend);
}

namespace CSVData {

int TravelerData::Happy_Level_Max() const {
    // Only travelers invited by ticket can be affected by an event; the others keep the value of
    // their row.
    if (invite_fee_type != DefsValue::E_TravelerInviteFeeType::Ticket) return happy_level_max;
    Ref<EventController> events = EventController::Instance();
    if (!events || !events->IsAnyEventOn()) return happy_level_max;
    for (int eventId : events->GetOpenedEventIdList().value_or(std::vector<int>())) {
        // The top level drops to 0 only while an open event names this traveler as preview_id1 and
        // the player has them as a temporary guest of that same event.
        auto event = CSVDataManager::Instance().GetEventData(eventId);
        if (event && event->preview_id1 == id && LocalUserInfo::Instance()->IsTempInvitedTraveler(id, eventId))
            return 0;
    }
    return happy_level_max;
}

} // namespace CSVData

void SavedTokenEvents::ResetEventTokenDatas() {
    // Both lists are emptied before they are saved, so that the saved state is empty too.
    TokenEventMissions.TokenMissionDatas.clear();
    TokenRewardDatas.TokenRewwardDatas.clear();
    SaveTokenMissionData();
    SaveTokenRewardData();
    MoneyDataController::Instance()->ResetToken();
}

bool SavedShop::IsPackageNewMarkExceptEventPackage() const {
    auto events = EventController::Instance();
    auto packages = events ? events->GetEventPackageIdList() : std::nullopt;
    // With new marks on 5 and 9 and event packages {5}, the 9 makes this true; with a mark on 5
    // alone it is false. Without a list nothing is left out, so any mark counts.
    return std::ranges::any_of(Shop.listPackageAlramData, [&](const auto& alarm) {
        return alarm.isNewMark && !(packages && std::ranges::count(*packages, alarm.id));
    });
}

/// The first look at the puzzle events comes with a coin to try them.
void UIManager::_CheckFirstOpen(E_UIType uiType) {
    const std::string& seen = enumName(uiType);
    // The name of the screen type is the key of the setting, so each type gets past this once.
    if (settings().integer(seen) != 0) return;
    settings().set(seen, 1);
    if (uiType != E_UIType::PersonalPuzzleEventUI) return;
    MoneyDataController& money = *MoneyDataController::Instance();
    // The coin is only for players who have none and never played such an event; the message below
    // goes out either way.
    if (money.GetRainbowCoin() == 0 && !LocalUserInfo::Instance()->IsAnyPlayedPersonalEventInfo())
        money.AddRainbowCoin(1, true);
    MessageSender::Instance().OpenPersonalEvent();
}

void UIManager::AddEventUIPath(int eventId, const std::string& templateName) {
    // A screen that already shows this event is left open. One of another event has to go first,
    // since both use the same UI type.
    if (auto screen = GetUI<EventBaseUI>(E_UIType::EventUI); screen && screen->uiEventId == eventId) return;
    CloseDestory(E_UIType::EventUI);
    UseTemplate(E_UIType::EventUI, templateName);
}
