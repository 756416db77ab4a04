/*
 * Runs the screen of an event whose machine holds a deal of numbered capsules. The record keeps
 * the deal, the box shows it, and numIdx is what ties an entry to its capsule. A try pays, gives
 * the reward and saves before the machine plays its show; a shuffle pays for a new deal and lays
 * it. Where the capsules lie is kept in the settings between two visits.
 */
#include "game/events/capsules/EventBaseGachaPongUI.h"

#include "engine/store/Store.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/EventCapsuleRewardPoolData.h"
#include "game/data/tables/EventCapsuleStepData.h"
#include "game/data/tables/EventProgressRewardData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventWords.h"
#include "game/events/capsules/CapsuleBox.h"
#include "game/events/capsules/CapsuleMachine.h"
#include "game/events/kit/EventRewardPanel.h"
#include "game/framework/Util.h"
#include "game/items/InventoryController.h"
#include "game/platform/LogManager.h"
#include "game/rewards/AskPrice.h"
#include "game/travelers/GuestLetters.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

#include <fmt/ranges.h>
#include <numeric>

COMPONENT(EventBaseGachaPongUI)

using Machine = DataObject::EventTypeGachaPongData;
using DefsValue::E_MoneyType;

// Looked up anew each time, and it may find nothing. A routine that has waited must therefore
// check again.
static Found<Machine> machineOf(int eventId) { return Events::recordOf<Machine>(eventId, Event_Game_Type::GachaPong); }

void EventBaseGachaPongUI::OnOpenStart(const UI::UIParam& param) {
    EventBaseUI::OnOpenStart(param);
    if (!machineOf(uiEventId)) return Close();
    capsuleBox->clicked = {this, &EventBaseGachaPongUI::OnClickGachaRateInfo};
    _SetGachaCapsulePanel();
    SetStartButtons();
    ShowRewards(GachaPongRules::TakeLetter(uiEventId));
    _SetEventCharacterProgressRing();
}

void EventBaseGachaPongUI::OnCloseStart(bool bForceHide) {
    // The places are read while the capsules still lie in the box; the next visit puts them back
    // there.
    _SaveLocalCapsulePos();
    EventBaseUI::OnCloseStart(bForceHide);
}

// The capsules

/// Numbers the cells of the columns at random, but so that each column fills from below.
static std::vector<int> fillOrder() {
    constexpr size_t height = CapsuleBox::columnHeight;
    std::vector<int> order(CapsuleBox::most, -1);
    std::vector<size_t> cells(order.size());
    std::iota(cells.begin(), cells.end(), 0);
    Pebblestone::Util::Shuffle(cells);
    // Each pass numbers at least the lowest open cell of every unfinished column, so four passes
    // are enough. If cell 5 comes up before cell 4, it is skipped, 4 gets its number, and 5 has
    // its turn in the next pass. Within a column the lower capsule thus has the lower number, and
    // comes out first where several lie at exits.
    for (int number = 1; number <= int(cells.size());)
        for (size_t cell : cells)
            if (order[cell] == -1 && (cell % height == 0 || order[cell - 1] != -1)) order[cell] = number++;
    return order;
}

void EventBaseGachaPongUI::_SetGachaCapsulePanel() {
    // Not a copy: the numbers given below go into the record, and the save at the end keeps them.
    auto& deal = machineOf(uiEventId)->currentGachaCapsuleList;
    std::vector<int> order = fillOrder();
    std::vector<CapsuleBox::Content> contents;
    for (size_t i = 0; i < std::min(deal.size(), order.size()); i++) {
        // Only a new deal has -1 here. Old numbers must stay, since the saved places and the
        // opened capsules are found by them.
        if (deal[i].numIdx == -1) deal[i].numIdx = order[i];
        auto row = Events::tables().GetEventCapsuleRewardPoolData(deal[i].rewardId);
        // A reward without a row in the pool still gets a capsule, with the look of material.
        auto type = row ? row->capsule_type : Event_Capsule_Type::Material;
        contents.push_back({deal[i].numIdx, Asset<Template>::find(GachaPongRules::CapsuleLook(type))});
    }
    // All are laid first, opened ones too, so that each keeps the cell of its position in the
    // deal. The opened ones must leave before the places are loaded, because that compares the
    // number of saved places with the capsules left.
    capsuleBox->Lay(contents);
    _TakeOutOpened();
    _LoadLocalCapsulePos();
    Events::save(uiEventId);
}

void EventBaseGachaPongUI::_TakeOutOpened() {
    const auto& deal = machineOf(uiEventId)->currentGachaCapsuleList;
    auto isOpened = [&](const Ref<EventCapsule>& capsule) {
        auto dealt = std::ranges::find(deal, capsule->numIdx, &DataObject::LocalEventGachaCapsuleInfo::numIdx);
        // A capsule that the deal doesn't know counts as opened and goes as well.
        return dealt == deal.end() || dealt->gotReward;
    };
    auto capsules = capsuleBox->All(); // a copy, as they leave it
    for (auto& capsule : capsules)
        if (isOpened(capsule))
            if (Ref<Object> model = capsuleBox->TakeOut(*capsule)) model->destroyNow();
}

void EventBaseGachaPongUI::_SaveLocalCapsulePos() const {
    // Capsule 7 at 120.8, -35.2 becomes "7_120_-35"; fractions are cut off.
    std::vector<std::string> entries;
    for (auto& capsule : capsuleBox->All())
        entries.push_back(fmt::format("{}_{}_{}", capsule->numIdx, int(capsule->Place().x), int(capsule->Place().y)));
    settings().set(GachaPongRules::capsuleEventLocalPosKey, fmt::format("{}", fmt::join(entries, ";")));
}

void EventBaseGachaPongUI::_LoadLocalCapsulePos() {
    auto entries = Events::entriesOf(settings().text(GachaPongRules::capsuleEventLocalPosKey));
    // Places serve once. A shuffle later in the same visit uses the same numbers again, and must
    // not put new capsules where old ones lay.
    settings().set(GachaPongRules::capsuleEventLocalPosKey, "");
    std::map<int, Vec2> places;
    for (const std::string& entry : entries)
        if (auto saved = Events::numbersOf(entry, 3); !saved.empty())
            places[saved[0]] = {float(saved[1]), float(saved[2])};
    const auto& capsules = capsuleBox->All();
    auto isKnown = [&](auto& capsule) {
        return places.contains(capsule->numIdx) && capsuleBox->IsInside(places[capsule->numIdx]);
    };
    // All or none: if the counts differ, or one capsule has no saved place or one outside the
    // glass, every capsule stays in its column. Mixing saved places with columns could put two
    // capsules into each other.
    if (places.size() != capsules.size() || !std::ranges::all_of(capsules, isKnown)) return;
    for (auto& capsule : capsules) capsule->transform().setAnchoredPosition(places[capsule->numIdx]);
}

void EventBaseGachaPongUI::OnClickGachaRateInfo(EventCapsule& capsule) {
    if (!_CheckCanButtonAction()) return;
    for (auto& dealt : machineOf(uiEventId)->currentGachaCapsuleList) {
        // The tapped capsule only knows its number; the deal tells which reward pool it stands
        // for, and the rates shown are those of that pool.
        if (dealt.numIdx != capsule.numIdx) continue;
        auto row = Events::tables().GetEventCapsuleRewardPoolData(dealt.rewardId);
        UI::UIParamGachaDropProbabilityData rates{
            .dataType = GachaDropProbabilityDataType::Event,
            .title = "local_event_capsule_rate_title",
            .desc = "local_event_box_rate_desc",
            .itemIcon = GachaPongRules::GetGachaCapsuleSprite(row->capsule_type, uiEventId),
            .itemGroupId = dealt.rewardId,
            .eventId = uiEventId};
        return void(UIManager::Instance().Show(E_UIType::GachaDropProbabilityUI, rates));
    }
}

// A try

/// Rubies stand in where the step asks for no material, or the player has too little of it.
Price EventBaseGachaPongUI::_Fee() const {
    auto step = GachaPongRules::GetCurrentCapsuleStepData(uiEventId);
    int held = Events::materialOf(uiEventId);
    // With a fee of 10 material or 50 rubies, a player who holds 10 pays material and one who
    // holds 4 pays rubies. If the step has no ruby fee, the price stays in material even when too
    // little is held, so that the player is told what is missing. A step with neither fee is free.
    if (step->try_fee_material >= 1 && (held >= step->try_fee_material || step->try_fee_ruby <= 0))
        return Price::ofItem(_eventMainMaterialId, step->try_fee_material);
    return {step->try_fee_ruby > 0 ? E_MoneyType::Ruby : E_MoneyType::Free, step->try_fee_ruby};
}

void EventBaseGachaPongUI::SetStartButtons() {
    if (!machineOf(uiEventId)) return;
    // Counts what lies in the box and not the deal, so it has to be called after capsules were
    // laid or taken out.
    bool isEmpty = capsuleBox->All().empty();
    capsuleBtn->object().find("buttonTxt")->setShown(!isEmpty);
    isEmpty ? capsuleBtn->showClosed("local_event_10_empty") : capsuleBtn->show(_Fee());
}

/// It has no price on it, and so takes no rubies.
void EventBaseGachaPongUI::OnClickLever() {
    if (machineOf(uiEventId) && !_Fee().takesMoney()) _OnClickDoGacha();
}

Routine EventBaseGachaPongUI::_OnClickDoGacha() {
    if (!_CheckCanButtonAction()) co_return;
    _TakeOutOpened(); // one may still lie there when the screen was hidden while it came out
    Ref<EventCapsule> capsule = capsuleBox->Next();
    Price fee = _Fee();
    // Checked before the reward is drawn, so a player who can't pay changes nothing.
    if (!capsule || !canPayOrTell(fee)) co_return;
    DefsValue::EventRewardInfo reward = GachaPongRules::GetGachaPongCapsuleReward(uiEventId, capsule->numIdx);
    // The fee is taken only once there is a reward to give for it.
    if (reward.rewardType == Event_Reward_Type::None || !pay(fee)) co_return;
    bool isMaterial = fee.takesItems();
    // Reward and letter are given and saved before the show starts. If the screen closes in the
    // middle of it, the player has both, and _TakeOutOpened removes the capsule later.
    std::vector rewards{Events::controller().GiveDrawn(uiEventId, reward,
                                                       isMaterial ? E_GetItemPrice::Event : E_GetItemPrice::Ruby,
                                                       isMaterial ? fee.itemCount : fee.amount.toInt())};
    std::ranges::copy(GachaPongRules::TakeLetter(uiEventId), std::back_inserter(rewards));
    Events::save(uiEventId);

    // Lasts until the routine ends, so no second try can start during the show.
    Hold busy = blockInput();
    Ref<CapsuleMachine> machine = capsuleBox->get<CapsuleMachine>();
    Asset<Sprite> coin = EventController::GetEventRewardItemIcon(
        isMaterial ? Event_Reward_Type::Material : Event_Reward_Type::Ruby, isMaterial ? _eventMainMaterialId : 0);
    Asset<Sprite> content = EventController::GetEventRewardItemIcon(reward.rewardType, reward.rewardId);
    co_await machine->TakeCoin(coin);
    // The exit is read here because LetOut destroys the capsule.
    co_await machine->SelectExit(capsule->exitSlotIdx);
    co_await machine->LetOut(capsule, content);
    machine->PutAway();
    // Ring, rewards and button wait for the end of the show, or they would give away what is
    // inside.
    _SetEventCharacterProgressRing();
    ShowRewards(rewards);
    SetStartButtons();
}

// New quests and capsules

int EventBaseGachaPongUI::_RefreshRubies() const { return _eventConstantData->gachacapsule_cooltime_skip_ruby; }

Price EventBaseGachaPongUI::_ShufflePrice() const {
    // Once the wait is over the price is empty, which means free.
    if (Events::controller().GetEventRefreshRemainTime(uiEventId) <= 0) return {};
    return {E_MoneyType::Ruby, _eventConstantData->cooltime_skip_ruby};
}

void EventBaseGachaPongUI::_SetRefreshButton() {
    EventBaseUI::_SetRefreshButton();
    if (!machineOf(uiEventId)) return;
    shuffleBtn->show(_ShufflePrice());
    const bool hasTurned = GachaPongRules::GetCurrentCapsuleStepData(uiEventId)->step > 1; // and the next is dearer
    // The mark invites to a shuffle only when it is free and at least one step has been taken
    // since the first.
    shuffleMark->setShown(hasTurned && !_ShufflePrice().takesMoney());
    double wait = Events::controller().GetEventRefreshRemainTime(uiEventId);
    shuffleTimeTxt->object().setShown(wait > 0);
    shuffleTimeTxt->countDownTo(Events::now() + wait, {.style = TimeStyle::Clock});
}

Routine EventBaseGachaPongUI::OnClickShowRefreshPanel() {
    if (!_CheckCanButtonAction()) co_return;
    Hold busy = blockInput();
    if (!canPayOrTell(_ShufflePrice())) co_return;
    // The player is warned of a loss only while capsules are left in the box.
    const Phrase loss = capsuleBox->Next() ? "local_event_10_shuffle_desc" : Phrase();
    if (!co_await ask("local_event_10_shuffle", loss, _ShufflePrice())) co_return;
    // Worked out again, because time went on while the question was open: asked with 3 seconds
    // left and answered after 5, the shuffle is free.
    Price price = _ShufflePrice();
    // The new deal is made before the rubies go, so a deal that fails costs nothing. It is also
    // told whether this shuffle was free.
    if (!machineOf(uiEventId) || !canPayOrOffer(price, UI_Type()) ||
        !GachaPongRules::SetGachaPongCapsule(uiEventId, !price.takesMoney()) || !pay(price))
        co_return;
    if (price.takesMoney()) LogManager::SimpleEvent(DefsValue::LogToken::EVENT_PLAY_RESET);
    Events::save(uiEventId);
    Events::controller().UpdateUdataInfo();
    // The old capsules fall out for 0.6 seconds. Laying the new ones then destroys what is left of
    // them and closes the floor again, which the shake needs.
    capsuleBox->Drain();
    co_await gameSeconds(CapsuleBox::drainSeconds);
    _SetGachaCapsulePanel();
    capsuleBox->Shake();
    SetStartButtons();
    _SetRefreshButton();
}

// The traveler

void EventBaseGachaPongUI::_SetEventCharacterProgressRing() {
    auto traveler = Events::tables().GetTravelerData(_eventData->preview_id1);
    auto rows = Events::tables().GetEventProgressRewardDataByEventId(uiEventId);
    // The ring is for a traveler who can still be won: not one who is here for good, and not in an
    // event without progress rewards.
    bool isWanted = traveler && !rows.empty() && !GuestLetters::isHereForGood(traveler->id);
    eventCharacterBtn->setShown(isWanted);
    if (!isWanted) return;
    const auto& letter = *rows.front();
    InventoryController& inventory = *InventoryController::Instance();
    const int needed = letter.need_reward_amount;
    // Whoever owns the letter has a full ring, however few pieces are left in the inventory.
    const int held =
        inventory.IsHaveItem(letter.result_reward_id) ? needed : inventory.GetItemCount(letter.need_reward_id);
    eventCharacterImg->setSprite(traveler->UiIcon());
    // The text stops at the goal: 45 pieces of 30 read 30/30.
    eventCharacterMaterialCountTxt->showPlain("{0}/{1}", std::min(held, needed), needed);
    // The amount needed must not be zero, as it divides here.
    eventCharacterBar->setValue(float(held) / float(needed));
    eventCharacterMark->setShown(GuestLetters::hasLetterTo(traveler->id));
}
