#include "engine/store/Store.h"
#include "game/events/EventWords.h"
#include "game/items/InventoryController.h"

// What an event needs before it is played, by its game. "-1" marks what a record has never had.

static bool isUnset(const std::string& field) { return field == "-1"; }

void EventController::RefillDay(CurrentEventInfo& info) {
    using enum Event_Game_Type;
    const CSVData::EventConstantData& rules = *info.constantData;
    std::string freePlays = std::to_string(rules.limited_free_play_count);
    if (info.type() == MatchCard)
        info.record<DataObject::EventTypeMatchCardData>().oneDayLimit = freePlays;
    else if (info.type() == ShootingStar)
        info.record<DataObject::EventTypeShootingStarData>().oneDayLimit = freePlays;
    else if (info.isBoard() || info.type() == LotteryBox || info.type() == ExchangeReward)
        info.localEventData->adRemainCount = rules.special_fee1;
}

void EventController::_SetEventByTypeAndId(CurrentEventInfo& info, bool isNewDay) {
    using namespace DataObject;
    int id = info.id();
    LocalEventData& record = *info.localEventData;
    auto refillAds = [&] {
        if (record.adRemainCount < 0 || isNewDay) RefillDay(info);
    };
    if ((info.isBoard() || info.type() == Event_Game_Type::MagicPot) && isUnset(record.eventCraftCount))
        record.eventCraftCount = "0";

    // Quests come after all else that is read from the record: drawing them writes it.
    switch (info.type()) {
    case Event_Game_Type::MagicPot:
        info.rewardGetInfoList = Events::entriesOf(record.rewardGetInfo);
        _SetEventQuestInfo(info);
        break;
    case Event_Game_Type::GameBoard:
    case Event_Game_Type::Monopoly: {
        constexpr int firstMaterial = 50;
        auto& board = info.record<EventTypeAdvantureData>();
        _SetDuplicateCheckDic(info, record.rewardGetInfo);
        info.rewardGetInfoList = Events::entriesOf(board.fixedRewardGetInfo);
        _SetEventQuestInfo(info);
        if (isUnset(board.currentBoardStageId)) {
            Events::changeItem(GetEventMainMaterialId(id), firstMaterial);
            board.currentBoardStageId = board.currentBoardStageStep = "0";
            info.type() == Event_Game_Type::GameBoard ? SetGameBoardDataInit(id, false)
                                                      : SetMonopolyDataInit(id, false);
        }
        refillAds();
        break;
    }
    case Event_Game_Type::MatchCard: {
        auto& cards = info.record<EventTypeMatchCardData>();
        if (isUnset(cards.cardGameCount) || isNewDay) RefillDay(info);
        if (isUnset(cards.cardGameCount)) {
            cards.cardGameCurrentScore = cards.boxOpenCount = cards.cardGameCount = "0";
            cards.currentGameState = Event_GameState::Ready;
        }
        _SetDuplicateCheckDic(info, record.rewardGetInfo);
        break;
    }
    case Event_Game_Type::GachaPong:
        _SetDuplicateCheckDic(info, record.rewardGetInfo);
        _SetEventQuestInfo(info);
        if (isUnset(info.record<EventTypeGachaPongData>().currentGachaStep)) SetGachaPongCapsule(id, true);
        break;
    case Event_Game_Type::Bingo: _SetEventBingoInfo(info); break;
    case Event_Game_Type::ShootingStar: {
        auto& stars = info.record<EventTypeShootingStarData>();
        if (isUnset(stars.gamePlayCount) || isNewDay) RefillDay(info);
        if (isUnset(stars.gamePlayCount)) {
            stars.currentGameState = Event_GameState::Ready;
            stars.gamePlayCount = "0";
            stars.gamePlayInfo = "0_0_2";
        }
        info.rewardGetInfoList = Events::entriesOf(record.rewardGetInfo);
        break;
    }
    case Event_Game_Type::LotteryBox: {
        auto& box = info.record<EventTypeLotteryBoxData>();
        _SetDuplicateCheckDic(info, box.limitedRewardGetInfo);
        _SetEventQuestInfo(info);
        if (isUnset(box.currentDataStep)) SetEventLotteryBoxInfo(id);
        refillAds();
        break;
    }
    case Event_Game_Type::ExchangeReward:
        refillAds();
        info.rewardGetInfoList = Events::entriesOf(record.rewardGetInfo);
        break;
    case Event_Game_Type::Factory: _SetEventFactoryInfo(info); break;
    default: break;
    }

    std::string reminder = fmt::format("Event_Noti_{}", id);
    if (!settings().has(reminder)) settings().set(reminder, 0);
    _SetPackages(info);
    UpdateEventInfo(id);
}

/// What the server knows to have been given and the device has lost comes back.
void EventController::_SetDuplicateCheckDic(CurrentEventInfo& info, const std::string& checkStr) {
    info.duplicateCheckDic.clear();
    for (const std::string& entry : Events::entriesOf(checkStr)) {
        auto numbers = Events::numbersOf(entry, 2);
        if (numbers.empty()) continue;
        int itemId = numbers[0], given = numbers[1], held = InventoryController::Instance()->GetItemCount(itemId);
        info.duplicateCheckDic[itemId] = std::max(given, held);
        if (given > held && BlockedCapsuleReward(info) != itemId) Events::changeItem(itemId, given - held);
    }
}
