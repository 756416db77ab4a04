/*
 * Runs the dream slots, the pictures they fill and the paid pages of event stories. A slot's state
 * is not stored but worked out by stateOf from the table row, the saved slot and the clock, and
 * start, isWorthAnAd and collect check it before they act. The way through is start, which pays
 * and begins the dream, perhaps shortenForAd, then collect, which ends the dream and draws a
 * piece. Progress is kept in LocalUserInfo; the functions here hold no state of their own.
 */
#include "game/quests/dream/Dreams.h"

#include "engine/math/Random.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/DreamPictureConstantData.h"
#include "game/data/tables/DreamPictureData.h"
#include "game/data/tables/DreamPictureSlotData.h"
#include "game/data/tables/EventStoryBookData.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/net/DailyResetDataController.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/state/LocalUserInfo.h"

namespace Dreams {

static LocalUserInfo& player() { return *LocalUserInfo::Instance(); }
static const CSVData::DreamPictureConstantData& constants() {
    return CSVDataManager::Instance().DreamPictureConstantData();
}

// Needs a saved slot, as it does not check for null; stateOf and isWorthAnAd make sure of one
// first. Zero or less means the dream is over.
static double secondsLeft(int slotIdx) {
    return player().GetLocalDreamPictureSlotData(slotIdx)->GetEndDreamingTime() - GameTimer::Instance().CurrentTime();
}

static bool isOpen(const CSVData::DreamPictureSlotData& slot) {
    if (slot.open_condition == UnlockCondition::Area_Open)
        return TravelAreaController::Instance()->IsOpenedTravelArea(slot.open_condition_value);
    // A condition of another kind than these two keeps the slot locked.
    return slot.open_condition == UnlockCondition::None;
}

State stateOf(int slotIdx) {
    auto row = CSVDataManager::Instance().GetDreamPictureSlotData(slotIdx);
    auto saved = player().GetLocalDreamPictureSlotData(slotIdx);
    if (!row || !saved || !isOpen(*row)) return State::Locked;
    if (!saved->isFindingPicture) return State::Idle;
    return secondsLeft(slotIdx) > 0 ? State::Dreaming : State::Ready;
}

Price price() { return Price::ofItem(constants().start_dream_material_id, constants().start_dream_material_count); }

bool start(int slotIdx) {
    // pay comes last, as it takes the price: a slot that is not idle, or a player with nothing
    // left to find, must be refused before that.
    if (stateOf(slotIdx) != State::Idle || !player().CanFindDreamPicture() || !pay(price())) return false;
    player().StartDreamPictureFind(slotIdx);
    player().DoImmediatelyUpdateUserData();
    return true;
}

bool isWorthAnAd(int slotIdx) {
    return stateOf(slotIdx) == State::Dreaming && secondsLeft(slotIdx) >= constants().need_ad_button_show_time;
}

void shortenForAd(int slotIdx) {
    auto saved = player().GetLocalDreamPictureSlotData(slotIdx);
    // Only a running find is asked for, not the state Dreaming, so an ad that ends after the dream
    // became ready still counts.
    if (!saved || !saved->isFindingPicture || saved->remainAdCount <= 0) return;
    player().ReduceDreamPictureTime(slotIdx);
    player().DoImmediatelyUpdateUserData();
    LogManager::SimpleEvent(DefsValue::LogToken::DREAMPICTURE_REDUCETIME_AD);
}

/// Each picture is as likely as any other, however many pieces it misses.
static std::optional<Piece> drawPiece() {
    // Maps a picture's id to the number of pieces it misses. That number bounds the index below,
    // so it must match the length of the picture's remaining list.
    const std::map<int, int> unfinished = player().CanGetDreamPictureDataIds();
    if (unfinished.empty()) return std::nullopt;
    // The first roll picks the picture, the second one of its missing pieces: with {4: 1, 7: 9}
    // each picture has a chance of one half, so the last piece of 4 is nine times as likely as a
    // given piece of 7.
    auto [id, missing] = *std::next(unfinished.begin(), dice().below(int(unfinished.size())));
    return Piece{id, player().GetRemainDreamPicturePieceList(id)[size_t(dice().below(missing))]};
}

std::optional<Piece> collect(int slotIdx) {
    if (stateOf(slotIdx) != State::Ready) return std::nullopt;
    player().EndDreamPictureFind(slotIdx);
    player().DoImmediatelyUpdateUserData();
    std::optional<Piece> piece = drawPiece();
    if (!piece) return std::nullopt;
    player().OpenDreamPicturePiece(piece->pictureId, piece->number);
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::DreamPicture, DefsValue::E_RewardType::DreamPicture,
                                                    piece->pictureId, piece->number, price().logged(), "0");
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::GetDreamPictureCount, 0);
    return piece;
}

void refillAds() {
    if (DailyResetDataController::Begin(DailyResetDataType::DreamPictureAdLimit))
        player().ResetDreamPictureSlotsAdCount();
}

float progressOf(int pictureId) {
    return std::min(float(player().GetLocalDreamPictureData(pictureId).openedPieceList.size()) /
                        CSVData::DreamPictureData::pieces,
                    1.f);
}

bool isOpen(const CSVData::EventStoryBookData& page) {
    return player().IsOpenedEventStoryBook(std::to_string(page.id));
}
Price priceOf(const CSVData::EventStoryBookData& page) { return {DefsValue::E_MoneyType::Ruby, page.open_ruby}; }

bool open(const CSVData::EventStoryBookData& page) {
    // An opened page is turned away before pay, so it is not charged twice.
    if (isOpen(page) || !pay(priceOf(page))) return false;
    player().OpenEventStoryBook(std::to_string(page.id));
    player().DoImmediatelyUpdateUserData();
    return true;
}

float progressOfStory(int eventId) {
    auto pages = CSVDataManager::Instance().GetEventStoryBookDatas(eventId);
    auto opened = std::ranges::count_if(pages, [](auto* page) { return isOpen(*page); });
    // Without pages the division would be by zero; 3 of 4 opened give 0.75.
    return pages.empty() ? 0 : float(opened) / float(pages.size());
}

} // namespace Dreams
