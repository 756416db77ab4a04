/*
 * Works out how far the puzzles have come, opens their boxes and hands over what a whole one
 * brings. A box goes from OpenEventBox through a draw of its grade and a draw from that grade's
 * pool to _Give, which records a new piece or turns a duplicate into an accessory. ChoosePiece
 * ends in _Give as well, but is paid for with the points that boxes have earned. TakeTarget then
 * brings the traveler or the decorations and ends the puzzle. States aren't stored but derived
 * from the record, while boxes and choices work on _puzzle, which may be null.
 */
#include "game/events/puzzles/PersonalEventController.h"

#include "game/data/rules/Icons.h"
#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/PersonalEventBoxData.h"
#include "game/data/tables/PersonalEventBoxPoolData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/data/tables/PersonalEventDecoData.h"
#include "game/data/tables/RandomBoxGradeSelectData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/DecoObjectController.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventInvitation.h"
#include "game/framework/Lists.h"
#include "game/framework/Util.h"
#include "game/items/InventoryController.h"
#include "game/net/DailyResetDataController.h"
#include "game/net/ServerAPI.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedParts.h"
#include "game/travelers/GuestLetters.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/Words.h"

// Pieces, boxes, and what a whole puzzle brings.

using DefsValue::EventRewardInfo;

int PersonalEventController::PiecesOf(const Puzzle& puzzle) { return puzzle.linked_data_id == VipPuzzle ? 10 : 5; }

// Pieces are kept as decimal text, from "1" up to PiecesOf, so whatever adds one has to write it
// in the same form.
bool PersonalEventController::HasPiece(const Puzzle& puzzle, int piece) {
    return contains(RecordOf(puzzle).puzzleInfoList, std::to_string(piece));
}

static bool isWholePuzzle(const PersonalEventController::Puzzle& puzzle) {
    for (int piece = 1; piece <= PersonalEventController::PiecesOf(puzzle); piece++)
        if (!PersonalEventController::HasPiece(puzzle, piece)) return false;
    return true;
}

// A puzzle for a traveler is over once that traveler is here for good, whatever its pieces say.
bool PersonalEventController::IsOver(const Puzzle& puzzle) {
    if (puzzle.linked_data_id != DecoPuzzle) return GuestLetters::isHereForGood(puzzle.target_id);
    // Pieces have paid for its other decorations, too, though the one that it shows may be from elsewhere.
    const Record& record = RecordOf(puzzle);
    // A whole puzzle owes its reward until that is taken, and an unfinished one owes something
    // from its first piece on. So with the decoration already owned, a puzzle without pieces is
    // over, but one with 2 of 5 is not.
    const bool isOwed = isWholePuzzle(puzzle) ? !record.endGetReward : !record.puzzleInfoList.empty();
    return !isOwed && DecoObjectController::Instance()->GetDecoObjectCount(puzzle.target_id) > 0;
}

bool PersonalEventController::AreAllOver() {
    return std::ranges::all_of(Events::tables().PersonalEventData(),
                               [](const Puzzle* puzzle) { return IsOver(*puzzle); });
}

Phrase PersonalEventController::TargetName(const Puzzle& puzzle) {
    if (puzzle.linked_data_id == DecoPuzzle)
        return DefsFunc::GetRewardName(DefsValue::E_RewardType::Deco, puzzle.target_id);
    return Events::tables().GetTravelerDataInAll(puzzle.target_id)->GetLocalName();
}

Asset<Sprite> PersonalEventController::PictureOf(const Puzzle& puzzle) {
    return Asset<Sprite>::find("dream/" + puzzle.puzzle_atlas);
}

// Asking is enough to create a record: the first call for a puzzle adds one with server index 0
// and whatever text the device has saved. Even StateOf can therefore add to the player's data.
PersonalEventController::Record& PersonalEventController::RecordOf(const Puzzle& puzzle) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    auto known = player.GetLocalPersonalEventData(puzzle.id);
    if (known) return *known;
    const SavedParts& parts = SavedParts::Instance(); // which may have one that the server has lost
    return player.AddLocalPersonalEventData(0, puzzle.id,
                                            parts.NewerText(WAS::ServerAPI::PersonalEvent_UPDATE_EVENT, puzzle.id, ""));
}

// The order of the tests decides. Pieces come before the date and the traveler, so a puzzle with
// one piece stays InProgress even if its unlock date lies ahead. Over comes first, because a whole
// puzzle would otherwise still count as Ready after its traveler has come.
PersonalEventController::State PersonalEventController::StateOf(const Puzzle& puzzle) {
    if (IsOver(puzzle)) return State::Over;
    if (isWholePuzzle(puzzle)) return State::Ready;
    if (!RecordOf(puzzle).puzzleInfoList.empty()) return State::InProgress;
    if (puzzle.GetUnlockDate() > Events::now()) return State::WaitsForDate;
    bool waits = puzzle.linked_data_id == DecoPuzzle && puzzle.unlock_target_id > 0 &&
                 !TravelerController::Instance()->IsHaveTraveler(puzzle.unlock_target_id);
    return waits ? State::WaitsForTraveler : State::Open;
}

// With a puzzle under way the mark means that a box can be opened now, by an ad or for the price
// of one. Without one, it means that some puzzle can be begun, continued or collected.
bool PersonalEventController::IsNewMarkOn() const {
    if (_puzzle)
        return CanEventAdBoxOn() || canPay(PriceOf(Event_Box_Open_Type::Ruby, 1)) ||
               canPay(PriceOf(Event_Box_Open_Type::RainbowCoin, 1));
    return std::ranges::any_of(Events::tables().PersonalEventData(), [](const Puzzle* puzzle) {
        const State state = StateOf(*puzzle);
        return state == State::InProgress || state == State::Open || state == State::Ready;
    });
}

Asset<Sprite> PersonalEventController::GetPuzzleSprite(int) const {
    return _puzzle ? Asset<Sprite>::find("lobby/Icn_Puzzle") : Asset<Sprite>();
}

Phrase PersonalEventController::GetPuzzlePieceName(int puzzleId) const {
    return _puzzle ? Phrase("local_puzzle_piece", TargetName(*_puzzle), puzzleId) : "";
}

// Boxes

Found<CSVData::PersonalEventBoxData> PersonalEventController::GetBoxData(Event_Box_Open_Type openType) const {
    if (_puzzle)
        for (auto* box : Events::tables().GetPersonalEventBoxDatas(_puzzle->linked_data_id))
            if (box->open_type == openType) return box;
    return nullptr;
}

Price PersonalEventController::PriceOf(Event_Box_Open_Type openType, int count) const {
    using DefsValue::E_MoneyType;
    // Needs a current puzzle that has a box of this type, since the row is used unchecked.
    // Anything but Ruby is priced in rainbow coins: a fee of 30 makes 300 for ten boxes.
    return {openType == Event_Box_Open_Type::Ruby ? E_MoneyType::Ruby : E_MoneyType::RainbowCoin,
            GetBoxData(openType)->open_fee_count * count};
}

bool PersonalEventController::IsCanFreeAdBoxOn() const {
    return _puzzle && DailyResetDataController::IsDue(DailyResetDataType::PuzzleBox);
}
int PersonalEventController::GetCanEventAdCount() const {
    if (!_puzzle) return 0;
    // When the daily reset is due, the ledger still holds what was left before it, so the full
    // daily limit counts instead.
    return IsCanFreeAdBoxOn() ? GetBoxData(Event_Box_Open_Type::Ads)->oneday_limit
                              : LocalUserInfo::Instance()->Ledger.puzzleAds;
}

/// After so many others an Epic is certain, and the first box for coins is one.
Event_Grade_Type PersonalEventController::_SelectBoxGrade(const CSVData::PersonalEventBoxData& box) {
    // The counter holds how many draws by rate are left before a certain Epic. With
    // epic_fixed_count at 3, a first box for coins starts at 0: it is an Epic and sets the counter
    // to 3. The next three store 2, 1 and 0 and are drawn by rate, and the one after them is an
    // Epic again. Other boxes start at 3. An Epic that comes by luck doesn't reset the count.
    if (box.epic_fixed_count >= 1) {
        Record& record = RecordOf(*_puzzle);
        auto counter = record.fixedEpicCounts.find(&DataObject::LocalEventEpicCount::eventBoxDataId, box.id);
        int left = counter                                             ? counter->epicCount
                   : box.open_type == Event_Box_Open_Type::RainbowCoin ? 0
                                                                       : box.epic_fixed_count;
        LocalUserInfo::Instance()->UpdateFixedEpicCount(record, box.id, left > 0 ? left - 1 : box.epic_fixed_count);
        if (left <= 0) return Event_Grade_Type::Epic;
    }
    return Events::drawGrade(box.common_box_rate, box.uncommon_box_rate, box.rare_box_rate, box.epic_box_rate);
}

static EventRewardInfo accessoryForPiece(int piece) {
    constexpr int boxGrade = 2;
    CSVData::Rows<CSVData::AccessoryData> pool;
    for (auto* grade : Events::tables().GetRandomBoxGradeSelectDataList(boxGrade))
        if (grade->reward_type == E_RandomBoxRewardType::Accessory)
            std::ranges::copy(Events::tables().GetAccessoryRandomBoxDataList(grade->grade), std::back_inserter(pool));
    // The accessories of all the grades go into one pool and are drawn by their own rates. If
    // nothing is drawn, the result is noReward, but it still tells below which piece it replaces.
    auto* drawn = drawByShare(pool, &CSVData::AccessoryData::boxdrop_rate);
    EventRewardInfo reward = drawn ? Events::reward(Event_Reward_Type::Accessory, drawn->id, 1) : Events::noReward();
    reward.beforeChangeType = Event_Reward_Type::PuzzlePiece;
    reward.beforeChangeId = piece;
    return reward;
}

/// The ticket comes with the last piece, and not when a screen has shown that: the game may end between the two.
EventRewardInfo PersonalEventController::_Give(EventRewardInfo reward) {
    Record& record = RecordOf(*_puzzle);
    // Has to be read before the piece is added. Comparing before and after finds the one piece
    // that completes the puzzle, say the fifth of five, so that later duplicates don't bring
    // another ticket or reopen the reward.
    const bool wasWhole = isWholePuzzle(*_puzzle);
    if (reward.rewardType == Event_Reward_Type::PuzzlePiece &&
        !addOnce(record.puzzleInfoList, std::to_string(reward.rewardId)))
        reward = accessoryForPiece(reward.rewardId);
    grant(Events::asReward(reward), {.flies = false});
    if (wasWhole || !isWholePuzzle(*_puzzle)) return reward;
    record.canGetReward = true;
    record.endGetReward = false;
    auto traveler =
        _puzzle->linked_data_id == DecoPuzzle ? nullptr : Events::tables().GetTravelerDataInAll(_puzzle->target_id);
    // A traveler with another kind of fee gets no ticket here, and TakeTarget deals with the
    // invitation.
    if (traveler && traveler->invite_fee_type == DefsValue::E_TravelerInviteFeeType::Ticket)
        grant(DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::Item, traveler->invite_fee_value, 1), {});
    return reward;
}

static int pointsOf(Event_Box_Open_Type openType) {
    const auto& constants = Events::tables().constantData();
    return openType == Event_Box_Open_Type::Ads    ? constants.personal_event_ad_openboxpoint
           : openType == Event_Box_Open_Type::Ruby ? constants.personal_event_ruby_openboxpoint
                                                   : constants.personal_event_rainbowcoin_openboxpoint;
}

PersonalEventController::Rewards PersonalEventController::OpenEventBox(Event_Box_Open_Type openType, int count,
                                                                       bool isFree) {
    auto box = GetBoxData(openType);
    bool isAd = openType == Event_Box_Open_Type::Ads;
    if (!box || (isAd && !CanEventAdBoxOn())) return {};
    // Has to be read before Begin, which ends the state of being due: after it, the count would
    // come from the old ledger. With a limit of 5, the free box stores 5 and the next ad stores 4.
    const int adsLeft = GetCanEventAdCount();
    if (isAd) LocalUserInfo::Instance()->Ledger.puzzleAds = isFree ? adsLeft : adsLeft - 1;
    if (isFree) DailyResetDataController::Begin(DailyResetDataType::PuzzleBox);
    LocalUserInfo::Instance()->SaveLedger();
    Rewards rewards;
    // Grades are drawn box by box, so the count towards an Epic moves on within one batch. A draw
    // that finds no row adds nothing, and the list can then be shorter than count.
    for (int opened = 0; opened < count; opened++)
        if (auto* row =
                Events::draw(Events::tables().GetPersonalEventBoxPoolDatas(box->data_id, _SelectBoxGrade(*box))))
            rewards.push_back(_Give(Events::reward(row->reward_type, row->reward_id, row->reward_amount)));
    // Points go by the boxes opened and not by the rewards that came, and a free box earns none.
    if (!isFree) LocalUserInfo::Instance()->AddLocalPersonalOpenBoxPoint(count * pointsOf(openType));
    UpdatePersonalEventInfo();
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    return rewards;
}

int PersonalEventController::PieceChoices() {
    // Whole choices only: 250 points at 100 for a choice make 2, and the other 50 stay for later.
    return LocalUserInfo::Instance()->GetLocalPersonalOpenBoxPoint() /
           Events::tables().constantData().personal_event_max_openboxpoint;
}

bool PersonalEventController::ChoosePiece(int piece) {
    // Refusing a piece that the player has keeps _Give from turning the choice into an accessory.
    // All the tests come before the points are used, so a refusal costs nothing.
    if (!_puzzle || piece < 1 || piece > PiecesOf(*_puzzle) || HasPiece(*_puzzle, piece) || PieceChoices() < 1)
        return false;
    LocalUserInfo::Instance()->UseLocalPersonalOpenBoxPoint();
    _Give(Events::reward(Event_Reward_Type::PuzzlePiece, piece, 1));
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::PersonalEvent, Event_Reward_Type::PuzzlePiece,
                                                    piece, 1, {{E_GetItemPrice::PersonalPuzzlePoint}}, "0");
    UpdatePersonalEventInfo();
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    return true;
}

/// The puzzle ends when all has come, since the lobby looks then whether anything is left to do.
PersonalEventController::Rewards PersonalEventController::TakeTarget(const Puzzle& puzzle) {
    if (StateOf(puzzle) != State::Ready) return {};
    if (puzzle.linked_data_id != DecoPuzzle) {
        const auto& traveler = *Events::tables().GetTravelerDataInAll(puzzle.target_id);
        // Pieces have paid for one who comes for rubies, or whose letter is lost.
        inviteFromEvent(traveler, !GuestLetters::hasLetterTo(traveler.id));
        EndPersonalEvent(puzzle);
        // The list is empty for a traveler as well as for a puzzle that isn't Ready, so an empty
        // result doesn't mean failure.
        return {};
    }
    Rewards decorations;
    // One origin serves the whole loop, so the decorations of one puzzle share a single random
    // key.
    RewardOrigin origin{
        E_GetItemRoute::PersonalEvent, {{.priceId = puzzle.id}}, Pebblestone::Util::GetRandomStringKey(5)};
    for (auto* row : Events::tables().GetPersonalEventDecoDatas(puzzle.group_id)) {
        const auto decoration = DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::Deco, row->deco_id, 1);
        decorations.push_back(Events::reward(Event_Reward_Type::Deco, row->deco_id, 1));
        // What grant returns may differ from what was asked for. The list keeps the decoration,
        // and notes beside it what came in its place.
        if (auto came = grant(decoration, origin); came.RewardType != decoration.RewardType)
            decorations.back().instead = came;
    }
    EndPersonalEvent(puzzle);
    return decorations;
}
