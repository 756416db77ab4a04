/*
 * Runs a lottery in two steps: a pull draws a ticket, and a ticket is later exchanged for a
 * reward. Both pulls draw, settle the cost and give the ticket before _Show hands over to the
 * derived screen's _ShowPull, so nothing depends on the show reaching its end. Each routine blocks
 * input while it runs, and checks its conditions again after waiting, because they may no longer
 * hold. Rows on the sheets call back into OnClickGetReward, OnClickSelectCharacter and ShowRates.
 */
#include "game/events/lottery/EventLotteryUI.h"

#include "game/data/definitions/LogToken.h"
#include "game/data/tables/EventLotteryBoxPoolData.h"
#include "game/data/tables/EventLotteryBoxTicketData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventSheet.h"
#include "game/events/lottery/EventLotteryRows.h"
#include "game/framework/ResourceManager.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Ads.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/widgets/Slots.h"

void EventLotteryUI::OnOpenStart(const UI::UIParam& param) {
    EventBaseUI::OnOpenStart(param);
    // The sheets and the curtain are left alone when the event is not running, as the screen goes
    // away at once.
    if (!Events::running(uiEventId)) return Close();
    rewardListPanel->Close();
    selectCharacterPanel->Close();
    curtain->hide();
}

// Tickets

bool EventLotteryUI::_CanPull() const {
    auto record = Events::controller().GetEventLocalData(uiEventId);
    // One ad left is enough, even without any material.
    return record && (record->adRemainCount > 0 || Events::materialOf(uiEventId) >= _eventConstantData->base_fee);
}

void EventLotteryUI::SetStartButtons() {
    auto event = Events::running(uiEventId);
    if (!event) return;
    Price price = Price::ofItem(_eventMainMaterialId, _eventConstantData->base_fee);
    int adsLeft = event->localEventData->adRemainCount;
    bool isOpen = LotteryBoxRules::GetRemainRewardTicket(uiEventId) >= 1;
    isOpen ? gachaBtn->show(price) : gachaBtn->showClosed("local_event_10_empty");
    // Both are needed: with no tickets remaining, leftover ads open nothing.
    gachaAdBtn->setInteractable(isOpen && adsLeft > 0);
    canAdOpenCountTxt->showPlain("{0}/{1}", adsLeft, _eventConstantData->special_fee1);
}

void EventLotteryUI::OnClickDoGacha(bool useMaterial) {
    if (!_CheckCanButtonAction() || LotteryBoxRules::GetRemainRewardTicket(uiEventId) < 1) return;
    if (useMaterial)
        _PullForMaterial();
    else
        _PullForAd();
}

Routine EventLotteryUI::_PullForMaterial() {
    Hold busy = blockInput();
    Price price = Price::ofItem(_eventMainMaterialId, _eventConstantData->base_fee);
    // The first check tells the player what is missing. The one after the wait is silent, and
    // catches material spent in the meantime.
    if (!canPayOrTell(price) || !co_await serverAnswers() || !canPay(price)) co_return;
    EventRewardInfo ticket = LotteryBoxRules::GetEventLotteryTicket(uiEventId);
    // Drawn before paying, so that an empty draw costs nothing; a payment that fails gives no
    // ticket.
    if (ticket.rewardType == Event_Reward_Type::None || !pay(price)) co_return;
    Events::controller().GiveDrawn(uiEventId, ticket, E_GetItemPrice::Event, price.itemCount);
    Asset<Sprite> coin = EventController::GetEventRewardItemIcon(Event_Reward_Type::Material, _eventMainMaterialId);
    co_await _Show(ticket, coin);
}

Routine EventLotteryUI::_PullForAd() {
    Hold busy = blockInput();
    // The server is asked first, so nobody watches an ad while it doesn't answer.
    if (!co_await serverAnswers() || !co_await watchAd()) co_return;
    // Fetched only after the ad, so that the count is the one that holds now.
    auto record = Events::controller().GetEventLocalData(uiEventId);
    if (!record || record->adRemainCount < 1) co_return;
    EventRewardInfo ticket = LotteryBoxRules::GetEventLotteryTicket(uiEventId);
    if (ticket.rewardType == Event_Reward_Type::None) co_return;
    // Only a draw that brought a ticket uses up an ad, and the lower count is saved before the
    // ticket is given.
    record->adRemainCount--;
    Events::save(uiEventId);
    LogManager::SimpleEvent(DefsValue::LogToken::EVENT_COMMON_AD_USE);
    Events::controller().GiveDrawn(uiEventId, ticket, E_GetItemPrice::Ad, 0);
    co_await _Show(ticket, ResourceManager::LoadSpriteFromAtlas("lobby", "video"));
}

Routine EventLotteryUI::_Show(EventRewardInfo ticket, Asset<Sprite> coin) {
    // The buttons show the new state at once, while the list of tickets follows when the show has
    // ended.
    SetStartButtons();
    Hold busy = blockInput();
    co_await _ShowPull(ticket, coin);
    _SetRewardList();
}

// What they open

void EventLotteryUI::OnClickShowRewardList() {
    if (!_CheckCanButtonAction()) return;
    _SetRewardList();
    rewardListPanel->Open();
}

void EventLotteryUI::_SetRewardList() {
    constexpr int grades = 6;
    // Rows count from 0 and grades from 1, so rows 0 to 5 show grades 1 to 6.
    showSlots(*lotteryReward, grades,
              [this](Object& row, int index) { row.get<EventLotteryReward>()->Show(uiEventId, index + 1); });
}

EventLotteryUI::EventRewardInfo EventLotteryUI::_OpenBox(int grade, EventRewardInfo reward) {
    EventRewardInfo given = LotteryBoxRules::OpenBox(uiEventId, grade, reward);
    // The tickets held and the boxes left have both changed, so the rows are filled again.
    _SetRewardList();
    return given;
}

Routine EventLotteryUI::OnClickGetReward(int grade) {
    if (!_CheckCanButtonAction() || !LotteryBoxRules::HasTicketFor(uiEventId, grade)) co_return;
    Hold busy = blockInput();
    if (!co_await serverAnswers() || !LotteryBoxRules::HasTicketFor(uiEventId, grade)) co_return;
    // Grade 1 lets the player choose. No ticket is taken yet: that happens in
    // OnClickSelectCharacter, and leaving the panel costs nothing.
    if (grade == 1) {
        auto rewards = Events::tables().GetEventLotteryBoxPoolDatas(uiEventId, grade);
        showSlots(*lotteryCharacter, int(rewards.size()),
                  [&](Object& card, int index) { card.get<EventLotteryCharacter>()->Show(*rewards[size_t(index)]); });
        selectCharacterPanel->Open();
        co_return;
    }
    EventRewardInfo reward = LotteryBoxRules::GetLotteryBoxReward(uiEventId, grade);
    // With None the box is not opened.
    if (reward.rewardType != Event_Reward_Type::None) ShowRewards({_OpenBox(grade, reward)});
}

Routine EventLotteryUI::OnClickSelectCharacter(int poolId) {
    constexpr int grade = 1;
    if (!_CheckCanButtonAction() || !LotteryBoxRules::HasTicketFor(uiEventId, grade)) co_return;
    Hold busy = blockInput();
    if (!co_await serverAnswers()) co_return;
    curtain->show();
    // The panel closes only once the curtain is down, so the change happens out of sight.
    co_await play(*curtain, "Fall");
    selectCharacterPanel->Close();
    std::vector<EventRewardInfo> rewards;
    // Asked again after the server and the curtain. If the ticket has gone by then, the curtain
    // still rises, and the list of rewards stays empty.
    if (LotteryBoxRules::HasTicketFor(uiEventId, grade)) {
        auto row = Events::tables().GetEventLotteryBoxPoolData(uiEventId, poolId);
        LotteryBoxRules::UpdateEventLotteryReward(uiEventId, grade, 0, 1);
        rewards.push_back(_OpenBox(grade, Events::rewardOf(row.get(), 0, poolId)));
    }
    co_await play(*curtain, "Rise");
    curtain->hide();
    ShowRewards(rewards);
}

void EventLotteryUI::ShowRates(int grade) {
    if (!_CheckCanButtonAction()) return;
    UI::UIParamGachaDropProbabilityData rates{
        .dataType = GachaDropProbabilityDataType::Event,
        .title = rateTitle,
        .desc = "local_event_box_rate_desc",
        .itemIcon = ResourceManager::LoadSpriteFromAtlas(_eventData->icon_path, _eventData->icon_name),
        .itemGroupId = grade,
        .eventId = uiEventId};
    // Without a ticket row for the grade, the general title and the event's icon stay. Grade 1
    // gets a title about choosing, the others one with the ticket's name.
    if (auto ticket = Events::tables().GetEventLotteryBoxTicketData(uiEventId, grade)) {
        Phrase name = EventController::GetEventRewardItemName(ticket->reward_type, ticket->reward_id);
        rates.title =
            grade == 1 ? Phrase("local_lottery_select_character_title") : Phrase("local_event_box_rate_title", name);
        rates.itemIcon = EventController::GetEventRewardItemIcon(ticket->reward_type, ticket->reward_id);
    }
    UIManager::Instance().Show(E_UIType::GachaDropProbabilityUI, rates);
}
