/*
 * Runs an event screen with goods on a turning wheel, and gives some of the event's main material
 * for watching an ad. The wheel is turned in the interface, and Execute copies its angle to the
 * model on the stage in every frame. The ad routine keeps its remaining count in the event record
 * and refreshes its button through SetStartButtons.
 */
#include "game/events/exchange/EventBaseExchangeRewardUI.h"

#include "game/data/definitions/LogToken.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventRewardPanel.h"
#include "game/events/kit/EventStage.h"
#include "game/events/kit/EventZodiacStar.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Ads.h"
#include "game/rewards/screens/PayButton.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/widgets/drag/CommonMoveRotatePanel.h"

COMPONENT(EventBaseExchangeRewardUI)

void EventBaseExchangeRewardUI::OnOpenStart(const UI::UIParam& param) {
    EventBaseUI::OnOpenStart(param);
    if (!Events::running(uiEventId)) return Close(); // it has just ended
    // Reached only while the event runs; a screen that closes at once doesn't set up the wheel.
    ratateRewardPanel->Init();
}

void EventBaseExchangeRewardUI::Execute(float elapsed) {
    // The base class goes first, and the angle is copied after it. Until a stage is there, the
    // copy is left out.
    EventBaseUI::Execute(elapsed);
    if (auto stage = stageView->stage())
        stage->find("wheel")->transform().setLocalAngles({0, 0, thisRectTr->transform().localAngles().z});
}

void EventBaseExchangeRewardUI::_UpdateEventMaterialInfo() {
    EventBaseUI::_UpdateEventMaterialInfo();
    UpdateZodiacStar();
}

void EventBaseExchangeRewardUI::UpdateZodiacStar() {
    EventBaseUI::UpdateZodiacStar();
    auto guest = Events::tables().GetTravelerData(DefsValue::E_TravelerInviteFeeType::Ticket, _eventData->reward_id1);
    // The date is shown only if the event has such a traveler and the player has that one on loan
    // from this very event.
    characterDateObj->setShown(guest && LocalUserInfo::Instance()->IsTempInvitedTraveler(guest->id, uiEventId));
    characterDateTxt->countDownTo(Events::controller().GetEventEndTime(uiEventId),
                                  {.style = TimeStyle::OneUnit, .key = "local_event_limit_character_time"});
}

void EventBaseExchangeRewardUI::ShowRewards(const std::vector<DefsValue::EventRewardInfo>& rewards) {
    EventBaseUI::ShowRewards(rewards);
    stageView->Act("cheer");
}

// Stamps for an ad

void EventBaseExchangeRewardUI::SetStartButtons() {
    auto record = Events::controller().GetEventLocalData(uiEventId);
    // Without a record the texts and the button stay as they are.
    if (!record) return;
    canAdOpenCountTxt->showPlain("{0} / {1}", record->adRemainCount, _eventConstantData->special_fee1);
    adGetTxt->showPlain("+{0}", _eventConstantData->add_value_by_ad1);
    adBtn->setInteractable(record->adRemainCount > 0);
}

Routine EventBaseExchangeRewardUI::OnClickGetAdReward() {
    if (!_CheckCanButtonAction() || Events::controller().GetEventLocalData(uiEventId)->adRemainCount <= 0) co_return;
    Hold busy = blockInput();
    if (!co_await watchAd()) co_return;
    // The record is looked up again because the event may have ended, or the last ad been used,
    // while this one was playing. A record found before the wait must not be used after it.
    auto record = Events::controller().GetEventLocalData(uiEventId);
    if (!record || record->adRemainCount <= 0) co_return;
    record->adRemainCount--;
    Events::changeItem(_eventMainMaterialId, _eventConstantData->add_value_by_ad1);
    // One save covers both the used ad and the material given for it.
    Events::save(uiEventId);
    SetStartButtons();
    LogManager::SimpleEvent(DefsValue::LogToken::EVENT_COMMON_AD_USE);
}

// The wheel

void EventBaseExchangeRewardUI::OnClickRateInfo(int groupId) {
    if (!_CheckCanButtonAction()) return;
    UIManager::Instance().Show(E_UIType::GachaDropProbabilityUI,
                               UI::UIParamGachaDropProbabilityData{GachaDropProbabilityDataType::Event,
                                                                   "item_local_name_30021", "local_event_box_rate_desc",
                                                                   Asset<Sprite>::find("Event_Exchange/icn_random"),
                                                                   groupId, uiEventId});
}

void EventBaseExchangeRewardUI::OnClickNextReward(bool right) {
    constexpr double oneStep = 1;
    // A press within a second of the last accepted one is dropped: after a turn at 10.0, the next
    // counts from 11.0 on. Dropped presses don't prolong the wait.
    if (clocks().game() - _turnedAt < oneStep) return;
    _turnedAt = clocks().game();
    ratateRewardPanel->ForceMoveByButton(right);
}
