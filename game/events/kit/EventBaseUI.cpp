/*
 * Drives the common part of an event's screen: it fills the quests, recipes, stars, packages and
 * decoration, keeps the alarm dots up to date and leads to other screens. Init looks up the
 * event's table rows, OnOpenStart connects the screen to the EventController and fills the parts,
 * Execute refreshes what time can change, and OnCloseEnd saves and cuts the connection. The event
 * may end while the screen is open, so the methods ask Events::running again, and button handlers
 * pass through _CheckCanButtonAction first. Parts are tested for null because a template may lack
 * them.
 */
#include "game/events/kit/EventBaseUI.h"

#include "engine/ui/Button.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/EventMagicPotCraftData.h"
#include "game/data/tables/EventProgressRewardData.h"
#include "game/data/tables/EventShootingStarZodiacRewardData.h"
#include "game/data/tables/EventShopData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/DecoObjectController.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventCraftSlot.h"
#include "game/events/kit/EventInvitation.h"
#include "game/events/kit/EventQuestSlot.h"
#include "game/events/kit/EventSheet.h"
#include "game/events/kit/EventZodiacStar.h"
#include "game/framework/sound/SoundManager.h"
#include "game/items/InventoryController.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/net/WASServerClient.h"
#include "game/rewards/AskPrice.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/DecoParams.h"
#include "game/ui/params/EventParams.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(EventBaseUI)

using DefsValue::EventRewardInfo;

void EventBaseUI::AddEventUIPath(int eventId, const std::string& templateName) {
    UIManager& screens = UIManager::Instance();
    auto screen = screens.GetUI<EventBaseUI>(E_UIType::EventUI);
    // A screen that already belongs to this event is kept. One of another event has to be
    // destroyed first, because all events share the one E_UIType::EventUI and differ in their
    // template.
    if (screen && screen->uiEventId == eventId) return;
    screens.CloseDestory(E_UIType::EventUI);
    screens.UseTemplate(E_UIType::EventUI, templateName);
}

// Needs uiEventId to be set. The rows found here are used later without a null test, so this has
// to run before the screen opens.
void EventBaseUI::Init() {
    _eventData = Events::tables().GetEventData(uiEventId);
    _eventConstantData = Events::tables().GetEventConstantData(uiEventId);
    _eventMainMaterialId = Events::tables().GetEventMainMaterialId(uiEventId);
}

void EventBaseUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    // Without a running event the screen stays unconnected and its parts unfilled; OnCloseEnd then
    // finds that it is not the connected one and skips the saving.
    if (!EventController::Instance() || !Events::running(uiEventId)) return;
    Events::controller().ConnectEventUI(*this);
    keep(hideLobby());
    keep(hideTopBar());
    // Any later change of material runs this again, which also sets the start buttons anew.
    Listen(eMESSAGE_CODE::MaterialChange, &EventBaseUI::_UpdateEventMaterialInfo);
    keep(playMusic(eventBgmId));
    if (titleTxt) titleTxt->show(_eventData->local_event_name);
    if (endDateTxt)
        endDateTxt->countDownTo(Events::controller().GetEventEndTime(uiEventId),
                                {.style = TimeStyle::OneUnit, .key = "local_event_remain_time"});
    // The icon depends on _eventMainMaterialId, which Init has looked up.
    if (eventMoneyIcon)
        eventMoneyIcon->setSprite(
            EventController::GetEventRewardItemIcon(Event_Reward_Type::Material, _eventMainMaterialId));
    // The reward panel and the sheets start closed, whatever state the template or the last visit
    // left them in.
    if (rewardPanel) rewardPanel->object().hide();
    for (auto& sheet : object().findAll<EventSheet>()) sheet->Close();
    _UpdateEventMaterialInfo();
    SetQuestSlot();
    UpdateZodiacStar();
    UpdateEventCraft(0);
    SetEventSpecialDecoInfo();
    _CheckEventPackageBtns();
    ShowDots();
}

void EventBaseUI::Execute(float elapsed) {
    constexpr float pause = 0.5f;
    // The time is added before either test, so it also runs on while the event is not running.
    // With frames of 0.25 seconds the checks below run on each second frame.
    if ((_sinceCheck += elapsed) < pause || !Events::running(uiEventId)) return;
    _sinceCheck = 0;
    _CheckEventPackageBtns();
    _SetRefreshButton();
    ShowDots();
}

// Reads the event without a null test, so it may be called only while the event runs; ShowDots has
// tested that before.
bool EventBaseUI::_IsDecoWaiting() const { return Events::isDecoEarned(*Events::running(uiEventId)); }

// Sets each alarm to true or false anew, so a dot also goes out once its reason is gone. It is
// called after the steps that may change a reason, and twice a second by Execute for those that
// change with time.
void EventBaseUI::ShowDots() const {
    auto event = Events::running(uiEventId);
    if (!event) return;
    auto waits = [](auto& quest) { return quest->IsRewardWaiting(); };
    Events::setAlarm(E_AlarmType::EventQuest, std::ranges::any_of(event->eventQuestList, waits));
    Events::setAlarm(E_AlarmType::EventMaterial, event->game().canPay(*event));
    // One dot stands for three sources: the earned decoration, a star that can be claimed, and a
    // lottery box reward.
    Events::setAlarm(E_AlarmType::EventFixedReward, Events::isDecoEarned(*event) ||
                                                        ZodiacStarRules::_IsCanGetEventZodiacStarReward(*event) ||
                                                        LotteryBoxRules::CheckCanGetLotteryBoxReward(uiEventId));
    Events::setAlarm(E_AlarmType::EventDecoReward, _IsDecoWaiting());
    Events::setAlarm(E_AlarmType::EventPassReward, FactoryRules::IsCanGetEventPassReward(uiEventId));
    Events::setAlarm(E_AlarmType::EventCraft, MagicPotRules::_IsCanEventCraftExist(*event));
}

void EventBaseUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    if (auto travelers = TravelerController::Instance()) travelers->UpdateTravelerData();
}

void EventBaseUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    auto events = EventController::Instance();
    // Only the connected screen goes on. Otherwise a screen that closes late would cut the
    // connection of the one that took its place.
    if (!events || events->GetConnectedEventUI() != Ref<EventBaseUI>(this)) return;
    // exchange answers the old value and sets the flag back to true, so a false skips the update
    // for a single close and not for later ones.
    if (std::exchange(_saveToServer, true)) events->UpdateEventInfo(uiEventId);
    events->CutConnectEventUI();
    // After the connection is cut, the screen of an event that is over is destroyed; for an event
    // still on it is not destroyed here.
    if (!events->IsSpecificEventOn(uiEventId)) UIManager::Instance().CloseDestory(*this);
}

// An open reward panel takes the key first. The screen itself gets it when there is no panel or
// its Close answers false.
bool EventBaseUI::BackKey() { return (rewardPanel && rewardPanel->Close()) || UIBase::BackKey(); }

// More than a test: when the event is over it closes the screen and answers false, so a handler
// has only to return. While the event runs, it also refuses when _blockClose is set or the server
// client does not allow a ping check.
bool EventBaseUI::_CheckCanButtonAction() {
    if (Events::running(uiEventId)) return !_blockClose && WASServerClient::Instance().IsCanCheckPing();
    Close();
    return false;
}

// Its parts

void EventBaseUI::_UpdateEventMaterialInfo() {
    if (eventMoneyTxt)
        eventMoneyTxt->showPlain(InventoryController::Instance()->GetItem(_eventMainMaterialId)->GetCount());
    // Outside the test for the text, so the buttons are set in a template without a material count
    // too.
    SetStartButtons();
}

void EventBaseUI::SetQuestSlot() {
    auto quests = Events::controller().GetCurrentEventQuests(uiEventId);
    if (questSlot)
        showSlots(*questSlot, int(quests.size()),
                  [&](Object& slot, int index) { slot.get<EventQuestSlot>()->Init(*quests[size_t(index)], false); });
    // Also outside the test, as the refresh button does not depend on the quest slots.
    _SetRefreshButton();
}

void EventBaseUI::UpdateEventQuest(EventQuestElement&) {
    // The quest passed in is not looked at: all slots are updated, whichever one changed.
    for (auto& slot : object().findAll<EventQuestSlot>()) slot->UpdateInfo();
}

void EventBaseUI::UpdateEventCraft(int) {
    auto recipes = Events::tables().GetEventCraftDatas(uiEventId);
    // Stable, so recipes with the same slot_order keep their order from the table and do not
    // change places between two calls.
    std::ranges::stable_sort(recipes, {}, &CSVData::EventMagicPotCraftData::slot_order);
    if (craftSlot)
        showSlots(*craftSlot, int(recipes.size()),
                  [&](Object& slot, int index) { slot.get<EventCraftSlot>()->SetData(*recipes[size_t(index)]); });
    // Runs even where there are no recipe slots, so a call for a craft also brings the stars up to
    // date.
    for (auto& star : object().findAll<EventZodiacStar>()) star->Show();
}

void EventBaseUI::UpdateZodiacStar() {
    auto stars = Events::tables().GetShootingStarZodiacRewardDatas(uiEventId);
    if (!starSlot || !Events::running(uiEventId)) return;
    showSlots(*starSlot, int(stars.size()),
              [&](Object& slot, int index) { slot.get<EventZodiacStar>()->Init(*stars[size_t(index)]); });
    ShowDots();
}

// Shows one of three states: owned, with the bar and text hidden; earned but not yet taken, with
// the mark for it; or still being collected, with a faded picture. Ownership is read from the
// decoration count and not from the event's points.
void EventBaseUI::SetEventSpecialDecoInfo() {
    constexpr float notYet = 0.6f;
    auto event = Events::running(uiEventId);
    if (!eventDecoBtn || !event) return;
    int decoId = _eventConstantData->event_deco_id;
    bool isOwned = DecoObjectController::Instance()->GetDecoObjectCount(decoId) > 0;
    // At least 1, so that a goal of 0 in the table does not lead to a division by zero.
    float needed = std::max(_eventConstantData->max_deco_point, 1.f);
    // Held at 1, as points may pass the goal: 75 of 300 fill a quarter of the bar, and 104 of 100
    // fill all of it.
    float ratio = std::min(Events::decoPointsOf(*event) / needed, 1.f);
    bool isWaiting = Events::isDecoEarned(*event);

    eventDecoBtn->get<Button>()->setInteractable(!isOwned);
    eventDecoRewardImg->setSprite(EventController::GetEventRewardItemIcon(Event_Reward_Type::Deco, decoId));
    eventDecoName->showPlain("{0}", EventController::GetEventRewardItemName(Event_Reward_Type::Deco, decoId));
    eventDecoRewardImg->setAlpha(isOwned || isWaiting ? 1 : notYet);
    eventDecoBar->object().setShown(!isOwned);
    eventDecoBar->setValue(ratio);
    eventDecoText->object().setShown(!isOwned);
    eventDecoText->showPhrase(Phrase::exactPercent(ratio, 2));
    eventDecoCanGetObj->setShown(isWaiting);
    eventDecoEndGetObj->setShown(isOwned);
    ShowDots();
}

void EventBaseUI::AddMainEventDecoPoint(int getPoint) {
    // Takes the local data and not the running event, and without it nothing is added, saved or
    // drawn.
    auto record = Events::controller().GetEventLocalData(uiEventId);
    if (!record) return;
    Events::addTo(record->eventDecoPoint, getPoint);
    // Saved before the display is refreshed, which reads the points anew through
    // Events::decoPointsOf.
    Events::save(uiEventId);
    SetEventSpecialDecoInfo();
}

void EventBaseUI::_CheckEventPackageBtns() {
    if (!packageBtn) return;
    showSlots(*packageBtn, int(_eventData->connected_package.size()), [this](Object& button, int index) {
        int packageId = Events::controller().GetEventPackageId(uiEventId, index);
        // A package that is not on offer hides its button but keeps its slot, so that index goes
        // on matching the position in connected_package.
        button.setShown(packageId != -1);
        if (packageId == -1) return;
        const CSVData::ShopData& package = *Events::tables().GetEventPackageData(packageId);
        button.find("icon")->get<Image>()->setSprite(package.GetIcon());
        button.find("nameTxt")->get<LocalFont>()->show(package.EventShopData()->local_tag);
        button.find("newObj")->setShown(LocalUserInfo::Instance()->IsPackageNewMark(packageId));
        // Keeps the index and not the id, so the click looks up which package stands there at that
        // moment.
        button.get<Button>()->click.set({this, [this, index] { OnClickEventPackage(index); }});
    });
}

// New quests

Price EventBaseUI::_RefreshPrice() const {
    // Free once the waiting time is over; before that, the price is in rubies. As it depends on
    // the clock, two calls a moment apart can differ.
    if (Events::controller().GetEventQuestRefreshRemainTime(uiEventId) <= 0) return {};
    return {DefsValue::E_MoneyType::Ruby, _RefreshRubies()};
}
int EventBaseUI::_RefreshRubies() const { return _eventConstantData->cooltime_skip_ruby; }

void EventBaseUI::_SetRefreshButton() {
    auto event = Events::running(uiEventId);
    if (!refreshBtn || !event) return;
    refreshBtn->object().setShown(event->game().hasQuests());
    refreshBtn->show(_RefreshPrice());
    double wait = Events::controller().GetEventQuestRefreshRemainTime(uiEventId);
    refreshRemainTimeTxt->object().setShown(wait > 0);
    // The countdown wants a point in time, so the seconds left are added to now.
    refreshRemainTimeTxt->countDownTo(Events::now() + wait, {.style = TimeStyle::Clock});
}

Routine EventBaseUI::OnClickRefreshQuests() {
    // Stops before the question is put when the price cannot be paid.
    if (!_CheckCanButtonAction() || !canPayOrTell(_RefreshPrice())) co_return;
    // Lives until the coroutine ends, on each way out, so no other input comes in during the waits
    // below.
    Hold busy = blockInput();
    auto isTaken = [](auto& quest) { return quest->IsRewardComplete(); };
    // When all rewards have been taken, nothing is lost and the question carries no warning. An
    // empty list counts as all taken.
    const bool losesNone = std::ranges::all_of(Events::running(uiEventId)->eventQuestList, isTaken);
    const Phrase loss = losesNone ? Phrase() : "local_event_refresh_desc";
    if (!co_await ask("local_event_refresh", loss, _RefreshPrice()) || !co_await serverAnswers()) co_return;
    // Asked again after the waits: the time may have run out while the question stood open, and
    // then the refresh that was offered for rubies is free.
    Price price = _RefreshPrice();
    // The event may have ended during the waits, so it is tested before anything is paid; new
    // quests are set only after the payment went through.
    if (!Events::running(uiEventId) || !payOrOffer(price, UI_Type())) co_return;
    EventController& events = Events::controller();
    // The third argument tells a free refresh from a paid one, by the price taken just now and not
    // the one shown in the question.
    events.SetNewEventQuest(uiEventId, _eventData->quest_count, !price.takesMoney(), true);
    ItemLog::PriceList paid{{.priceType = E_GetItemPrice::Ruby, .priceId = 0, .priceCount = price.amount.toInt()}};
    // Also sent for a free refresh, as nothing here depends on the price.
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::Event, DefsValue::E_RewardType::None, 0,
                                                    std::string("EventQuestReset"), paid, "0");
    events.UpdateUdataInfo();
}

// Rewards

void EventBaseUI::ShowRewards(const std::vector<EventRewardInfo>& rewards) {
    // Only shows them: the caller has already granted the rewards, so a template without a panel
    // loses the display and not the gain.
    if (rewardPanel && !rewards.empty()) rewardPanel->Show(rewards);
}

// Hands out the result of a finished recipe in one of two ways. Other results go through GiveDrawn
// and appear in the reward panel. A traveler is granted and logged here step by step, and ends
// with an invitation in place of the panel.
void EventBaseUI::ShowCompleteCraftPop(const CSVData::EventMagicPotCraftData& craftData) {
    auto result = EventCraftSlot::ResultOf(craftData);
    if (craftData.craft_type != CraftType::Type_Traveler)
        return ShowRewards(
            {Events::controller().GiveDrawn(uiEventId, result, E_GetItemPrice::Event, craftData.slot_order)});
    Events::controller().GetEventReward(uiEventId, result, false);
    // The log names the recipe by its slot_order, the same number that GiveDrawn receives above
    // for other results.
    ItemLog::PriceList paid{
        {.priceType = E_GetItemPrice::Event, .priceId = uiEventId, .priceCount = craftData.slot_order}};
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::Event, DefsValue::E_RewardType::InviteTraveler,
                                                    craftData.result_item_id, result.rewardAmount, paid, "0");
    Events::controller().UpdateUdataInfo();
    inviteFromEvent(*Events::tables().GetTravelerData(craftData.result_item_id));
}

// Ways to other screens

Routine EventBaseUI::OnClickEventPackage(int packageIdx) {
    if (!_CheckCanButtonAction()) co_return;
    int packageId = Events::controller().GetEventPackageId(uiEventId, packageIdx);
    // Refreshed before the id is tested, so a package that is gone loses its button even though
    // the click leads nowhere.
    _CheckEventPackageBtns();
    // The id from before the wait is the one that is opened, even if the slot would now show
    // another package.
    if (packageId == -1 || !co_await serverAnswers()) co_return;
    ShopManager::Instance()->OpenPackagePopupUI(PackageSubscribePathInType::Event,
                                                Events::tables().GetEventPackageData(packageId));
}

void EventBaseUI::OnClickGuidePopUpUI(int guideId) {
    if (_CheckCanButtonAction()) openGuide(guideId);
}

void EventBaseUI::OnClickDecoPreview() {
    UIManager& screens = UIManager::Instance();
    // While this tutorial is on, the preview stays shut and the click has no effect.
    if (!_CheckCanButtonAction() || screens.TutorialId() == DefsValue::TutorialValue::TUTORIAL_INVITE_CRAFT_FRIENT_ID)
        return;
    screens.Show(E_UIType::DecoObjectPreviewerUI,
                 UI::DecoPreviewerParam{uiEventId, _eventConstantData->event_deco_id, true});
}

/// With the pieces that make its ticket, where some do.
void EventBaseUI::OnClickTravelerPreview() {
    int traveler = _eventData->preview_id1;
    // The first row whose result is the event's reward_id1 decides, and its id goes to the popup
    // with the traveler. Without such a row the popup gets the traveler alone.
    for (auto* pieces : Events::tables().GetEventProgressRewardDataByEventId(uiEventId))
        if (pieces->result_reward_id == _eventData->reward_id1) return OnClickPreview(traveler, pieces->id, {}, {});
    OnClickPreview(traveler, CraftType::Type_Traveler);
}

// Picks the screen by the type of the result. A type that is not named below opens nothing.
void EventBaseUI::OnClickPreview(int previewId, CraftType previewType) {
    if (!_CheckCanButtonAction()) return;
    if (previewType == CraftType::Type_Traveler)
        UIManager::Instance().Show(E_UIType::EventPreviewPopupUI,
                                   UI::UIParamEventData{uiEventId, {std::to_string(previewId)}});
    else if (previewType == CraftType::Type_Costume)
        UIManager::Instance().Show(E_UIType::CostumeShopPreviewUI, UI::UIParamCostumePreviewData{true, previewId});
    else if (previewType == CraftType::Type_Deco || previewType == CraftType::Type_DecoSpecial)
        UIManager::Instance().Show(E_UIType::DecoObjectPreviewerUI,
                                   UI::DecoPreviewerParam{uiEventId, previewId, false});
}

// Unlike the version that takes a type, this one passes two ids and tells the caller when the
// popup opens and closes. If the button check refuses, neither action runs.
void EventBaseUI::OnClickPreview(int previewId, int dataId, Callback<void()> startAction, Callback<void()> endAction) {
    if (!_CheckCanButtonAction()) return;
    UI::UIData popup{.uiType = E_UIType::EventPreviewPopupUI};
    popup.uiDataParamObject = UI::UIParamEventData{uiEventId, {std::to_string(previewId), std::to_string(dataId)}};
    // endAction is captured by value, because the popup closes long after this call has returned.
    // It runs when closing starts, not when it is finished.
    popup.callBackCloseStart = {this, [endAction](UIBase&) { endAction(); }};
    // Runs before the popup is shown, so whatever the caller prepares is done by then.
    startAction();
    UIManager::Instance().Show(popup);
}
