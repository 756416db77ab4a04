/*
 * Plays a dice board on the record of the running event, and keeps only the built spaces in
 * memory. The factory chooses the game by the event's type and builds its board. Roll then moves
 * the recorded position, Land pays for the space or names the card that waits, _DoEventCardAction
 * plays that card, and _ResetBoard starts the next stage. Spaces are numbered from 1, and what
 * lies on them is stored as text, so the same board can be built again from the record.
 */
#include "game/events/boards/DiceBoard.h"

#include "engine/store/Store.h"
#include "game/data/tables/EventGameBoardData.h"
#include "game/data/tables/EventGameBoardGoalRewardData.h"
#include "game/data/tables/EventGameBoardRandomEventData.h"
#include "game/events/EventWords.h"
#include "game/events/boards/GameBoard.h"
#include "game/events/boards/MonopolyBoard.h"
#include "game/framework/Lists.h"
#include "game/framework/Util.h"

#include <fmt/ranges.h>

using DefsValue::EventRewardInfo;
using SpaceType = Event_Board_Space_Type;
using CardType = Event_Board_EventCard_Type;
using Entries = std::vector<std::pair<int, int>>;

std::unique_ptr<DiceBoard> DiceBoard::of(int eventId) {
    auto event = Events::running(eventId);
    if (!event || !event->isBoard()) return nullptr;
    std::unique_ptr<DiceBoard> board;
    if (event->type() == Event_Game_Type::GameBoard) board = std::make_unique<GameBoard>(eventId);
    if (event->type() == Event_Game_Type::Monopoly) board = std::make_unique<MonopolyBoard>(eventId);
    // Kept out of the constructor because it calls virtual methods of the derived game, which are
    // not yet reachable while the base is being constructed.
    board->_MakeGameBoard();
    return board;
}

Found<DataObject::EventTypeAdvantureData> DiceBoard::_Record() const {
    auto event = Events::running(_eventId);
    return event ? &event->record<DataObject::EventTypeAdvantureData>() : nullptr;
}

// What the record tells

int DiceBoard::Position() const {
    auto record = _Record();
    // Needs a built board: with no spaces the upper bound would be 0, below the lower one, which
    // std::clamp does not allow.
    return record ? std::clamp(Events::numberOf(record->currentBoardPosition), 1, Length()) : 1;
}
int DiceBoard::Step() const {
    auto record = _Record();
    return record ? Events::numberOf(record->currentBoardStageStep) : 1;
}
bool DiceBoard::IsTaken(int order) const {
    auto record = _Record();
    // The list holds orders as text, so space 7 is looked up as "7".
    return record && contains(record->clearBoardRewardList, std::to_string(order));
}
bool DiceBoard::AreRewardsShown() const {
    auto record = _Record();
    return record && record->currentBoardStageRewardShow;
}
bool DiceBoard::TakeIsNew() {
    auto record = _Record();
    return record && std::exchange(record->startNewStage, false);
}

// Reads back what writeEntries wrote. An entry that yields no numbers is skipped.
static Entries readEntries(const std::string& text) {
    Entries entries;
    for (const std::string& entry : Events::entriesOf(text))
        if (auto numbers = Events::numbersOf(entry, 2); !numbers.empty()) entries.emplace_back(numbers[0], numbers[1]);
    return entries;
}

// The pairs 3, 12 and 5, -1 become "3_12;5_-1". An empty list becomes an empty text.
static std::string writeEntries(const Entries& entries) {
    std::vector<std::string> texts;
    for (auto [order, value] : entries) texts.push_back(fmt::format("{}_{}", order, value));
    return fmt::format("{}", fmt::join(texts, ";"));
}

// If an order occurs twice, the first entry counts.
static std::optional<int> valueAt(const Entries& entries, int order) {
    auto found = std::ranges::find(entries, order, &Entries::value_type::first);
    return found == entries.end() ? std::nullopt : std::optional(found->second);
}

// Building

void DiceBoard::_MakeGameBoard() {
    auto record = _Record();
    // A function rather than a value, because _BeginStage may choose another board and the row
    // must then be looked up again. The three faces belong to the dice other than the plain one,
    // and FaceOf reads them by index.
    auto row = [&] { return Events::tables().GetEventGameBoard(Events::numberOf(record->currentBoardId)); };
    if (!row() || record->currentSpecialDiceInfoList.size() != 3) _BeginStage(); // the tables no longer have that board
    EventBoardPath path(*row());

    Entries rewards = readEntries(record->currentRandomSpaceInfo), cards = _Cards();
    Entries looks = readEntries(record->currentBoardSpriteInfo);
    // Rewards and cards share the same free spaces, so if either is missing, both go through the
    // draw again and are saved. Cards that the tables no longer know are already left out, so a
    // list of nothing else counts as empty.
    if (rewards.empty() || cards.empty()) {
        Pebblestone::Util::Shuffle(path.between);
        _Draw(path.between, rewards, cards);
        EventController::SetGameBoardRandomSpaceInfo(_eventId, writeEntries(rewards));
        EventController::SetGameBoardEventSpaceInfo(_eventId, writeEntries(cards));
    }
    if (looks.empty()) {
        for (auto& step : path.steps) looks.emplace_back(step.order, _DrawLook(step.order));
        EventController::SetGameBoardSpriteInfo(_eventId, writeEntries(looks));
    }

    _spaces.clear();
    _columns = path.columns;
    _rows = path.rows;
    // SpaceAt uses the order less 1 as an index, so the steps must come in order from 1 without
    // gaps. Cells are counted row by row: with 6 columns, cell 14 is column 2, row 2.
    for (auto [cell, order] : path.steps) {
        Space& space = _spaces.emplace_back();
        space.order = order;
        space.column = cell % _columns;
        space.row = cell / _columns;
        space.look = valueAt(looks, order).value_or(0);
        auto rewardId = valueAt(rewards, order);
        // The first match wins: start and goal ignore whatever the lists say of them, and a card
        // goes before a reward.
        if (order == 1) {
            space.type = SpaceType::Start;
        } else if (order == path.length) {
            space.type = SpaceType::End;
            space.reward = _RandomReward(-1);
        } else if (valueAt(cards, order)) {
            space.type = SpaceType::Event;
        } else if (rewardId) {
            space.type = SpaceType::Random;
            space.reward = _RandomReward(*rewardId);
        } else {
            space.type = SpaceType::Normal;
            space.reward = EventController::SelectGameBoardSpaceRewardInfo(false, _eventId, _PoolGrade());
        }
    }
}

/// -1 stands for a box like that at the goal.
EventRewardInfo DiceBoard::_RandomReward(int rewardId) const {
    return rewardId == -1 ? EventController::SelectGameBoardSpaceRewardInfo(true, _eventId, Event_Grade_Type::Legend)
                          : EventController::SelectGameBoardSpaceRewardInfo(true, rewardId);
}

// Cards wait in a queue, whichever of their spaces the piece comes to.

Entries DiceBoard::_Cards() const {
    Entries cards = readEntries(_Record()->currentEventSpaceInfo);
    // Drops cards without a table row, since typeOf reads the row unchecked.
    std::erase_if(cards, [](auto& card) { return !EventController::SelectGameBoardEventCardData(card.second); });
    return cards;
}

static CardType typeOf(int cardId) { return EventController::SelectGameBoardEventCardData(cardId)->event_type; }

// Hands the types already in the queue to the draw as used. If nothing is drawn, the queue stays
// as it was.
bool DiceBoard::_AddCard(Entries& cards, int order) const {
    std::vector<CardType> used;
    for (auto& card : cards) used.push_back(typeOf(card.second));
    auto drawn = EventController::SelectGameBoardEventCardData(_eventId, _PoolGrade(), used);
    if (drawn) cards.emplace_back(order, drawn->id);
    return bool(drawn);
}

std::optional<DiceBoard::Move> DiceBoard::_DoEventCardAction() {
    auto record = _Record();
    if (!record || SpaceAt(Position()).type != SpaceType::Event) return {};
    Entries cards = _Cards();
    if (cards.empty()) return {};
    // Marks the space as taken before the card can move the piece away, so that LandAgain does not
    // offer another card here.
    EventController::UpdateEventGameBoardGetRewardInfo(_eventId, Position());

    // Another one takes its place, at the end of the queue.
    auto played = cards.front();
    // From A, B, C the queue becomes B, C, D, and D inherits A's space. A is still in the list
    // during the draw, so its own type counts as used. If no card is drawn, A itself goes to the
    // end.
    if (!_AddCard(cards, played.first)) cards.push_back(played);
    cards.erase(cards.begin());
    EventController::SetGameBoardEventSpaceInfo(_eventId, writeEntries(cards));

    switch (typeOf(played.second)) {
    case CardType::Move_To_Next_Special_Space:
        // Spaces are in ascending order, so the first match is the nearest. The goal is not a
        // normal space either, so it is found when nothing else lies ahead.
        for (const Space& space : _spaces)
            if (space.order > Position() && space.type != SpaceType::Normal)
                return _MoveCharacterByEventCard(space.order);
        return {};
    case CardType::Move_To_Goal_Reward_Space: return _MoveCharacterByEventCard(Length());
    case CardType::Go_Start_Space: return _MoveCharacterByEventCard(1);
    // Moves by the last stored roll again, without a die.
    case CardType::Go_Once_More: return _MoveBy(_prevDiceResult());
    case CardType::View_All_Reward:
        record->currentBoardStageRewardShow = true;
        Events::save(_eventId);
        return {};
    case CardType::Reward_Upgrade: _DoEventCardRewardUpgrade(); return {};
    default: return {};
    }
}

void DiceBoard::_DoEventCardRewardUpgrade() {
    auto record = _Record();
    // Goes up one grade and stays at the highest once there.
    record->currentGrade = std::min(Event_Grade_Type(int(record->currentGrade) + 1), Event_Grade_Type::Legend);
    Entries rewards;
    for (Space& space : _spaces) {
        if (space.type != SpaceType::Random) continue;
        if (!IsTaken(space.order))
            space.reward = EventController::SelectGameBoardSpaceRewardInfo(true, _eventId, record->currentGrade);
        // Taken spaces keep their reward but are written too. Left out of the list, they would be
        // built as normal spaces the next time.
        rewards.emplace_back(space.order, space.reward.dataId);
    }
    EventController::SetGameBoardRandomSpaceInfo(_eventId, writeEntries(rewards));
}

// Dice

int DiceBoard::FaceOf(Die die) const {
    // The dice after the plain one read the list from 0: VideoDie is 1 and reads entry 0,
    // SecondRubyDie is 3 and reads entry 2.
    auto record = _Record();
    return record && die != PlainDie
               ? std::clamp(Events::numberOf(record->currentSpecialDiceInfoList[size_t(die - 1)]), 1, 6)
               : 0;
}

Price DiceBoard::PriceOf(Die die) const {
    auto& fees = *Events::tables().GetEventConstantData(_eventId);
    if (die == PlainDie) return Price::ofItem(Events::tables().GetEventMainMaterialId(_eventId), fees.base_fee);
    // Costs no money; Roll takes one from the videos left instead.
    if (die == VideoDie) return {};
    return {DefsValue::E_MoneyType::Ruby, die == FirstRubyDie ? fees.special_fee2 : fees.special_fee3};
}

int DiceBoard::VideosLeft() const {
    auto record = _Record();
    return record ? std::max(record->adRemainCount, 0) : 0;
}

DiceBoard::Move DiceBoard::Roll(Die die) {
    auto record = _Record();
    if (die == PlainDie) return _MoveBy(dice().range(1, 7));
    if (die == VideoDie) record->adRemainCount--;
    // Read before the list changes, since the piece must move by the face the player was shown.
    int face = FaceOf(die);
    auto& faces = record->currentSpecialDiceInfoList;
    std::vector<std::string> others;
    // The new face is one that none of the three dice shows: with 2, 5 and 6 it is drawn from 1, 3
    // and 4. The old face is still in the list, so it cannot come straight back, and at least
    // three values remain to choose from.
    for (int value = 1; value <= 6; value++)
        if (std::string text = std::to_string(value); !contains(faces, text)) others.push_back(text);
    faces[size_t(die - 1)] = others[size_t(dice().below(int(others.size())))];
    return _MoveBy(face);
}

std::string DiceBoard::_prevDiceSave() const { return fmt::format("PrevDiceSaveE{}", _eventId); }
int DiceBoard::_prevDiceResult() const {
    // Kept in the settings, apart from the record. With nothing stored it counts as 1.
    return std::clamp(Events::numberOf(settings().text(_prevDiceSave(), "1")), 1, 6);
}

DiceBoard::Move DiceBoard::_MoveBy(int value) {
    // Stored for the card that repeats the last roll.
    settings().set(_prevDiceSave(), std::to_string(value));
    int from = Position(), to = std::min(from + value, Length());
    // What leads beyond the goal is handed to the game: from 18 with a 5 on a board of 20, the
    // piece stops at 20 and 3 are left. An exact or shorter roll hands over 0.
    _Carry(from + value - to);
    EventController::UpdateEventGameBoardPosition(_eventId, to);
    return {from, to, value};
}

DiceBoard::Move DiceBoard::_MoveCharacterByEventCard(int order) {
    int from = Position();
    // The stored roll is left alone, so a later repeat still goes by the last die.
    EventController::UpdateEventGameBoardPosition(_eventId, order);
    return {from, order, 0, true};
}

// Spaces

DiceBoard::Landing DiceBoard::Land() {
    if (!_Record()) return {};
    const Space& space = SpaceAt(Position());
    Landing landing{space.type};
    // Only names the first card. The space is marked as taken when _DoEventCardAction plays it.
    if (space.type == SpaceType::Event) {
        Entries cards = _Cards();
        if (!cards.empty()) landing.card = typeOf(cards.front().second);
    } else if (space.type != SpaceType::Start && !IsTaken(space.order)) {
        landing.rewards = _SetGameBoardRewardInfo(space);
    }
    return landing;
}

// A space that is taken has paid already, and a finished board has nothing more to give, so both
// answer with an empty landing.
DiceBoard::Landing DiceBoard::LandAgain() { return IsOver() || IsTaken(Position()) ? Landing() : Land(); }

std::vector<EventRewardInfo> DiceBoard::_SetGameBoardRewardInfo(const Space& space) {
    EventRewardInfo reward = space.reward;
    // This type only stands for the goal's prize, so the real reward is looked up when the piece
    // arrives.
    if (reward.rewardType == Event_Reward_Type::GoalReward)
        reward = EventController::SelectGameBoardEndRewardInfo(_eventId);
    std::vector<EventRewardInfo> rewards = _ExtraRewards(space);
    if (reward.rewardType != Event_Reward_Type::None) rewards.insert(rewards.begin(), reward);
    // The space is marked even if it holds no reward. Each entry is then replaced by what
    // GetEventReward answers, so the screen shows that and not the table's entry.
    EventController::UpdateEventGameBoardGetRewardInfo(_eventId, space.order);
    for (auto& each : rewards) each = Events::controller().GetEventReward(_eventId, each, false);
    return rewards;
}

std::optional<DiceBoard::Move> DiceBoard::_ResetBoard() {
    if (!_Record()) return {};
    // Fetched before the new stage is set up. With 3 left over the piece goes from 1 to 4; with
    // none there is no move to show.
    int carried = _TakeCarried();
    _BeginStage();
    _MakeGameBoard();
    if (carried == 0) return {};
    EventController::UpdateEventGameBoardPosition(_eventId, 1 + carried);
    return Move{1, 1 + carried};
}
