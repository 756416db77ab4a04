/*
 * Keeps the progress of the two dice games in the board record of a running event, and draws the
 * cards and rewards that go with it. The setters pass their change to changeBoard, which finds the
 * record and saves it if asked. Two constant game objects register themselves through the
 * EventGame constructor and answer the general event code: they set the record up, write it back
 * and offer pools. Random spaces and the goal have one pool builder each, used both for those
 * pools and for the draws, so what is offered and what is drawn agree. The box pictures and names
 * at the end share one index.
 */
#include "game/events/games/BoardRules.h"

#include "game/data/tables/EventGameBoardBaseRewardData.h"
#include "game/data/tables/EventGameBoardGoalRewardData.h"
#include "game/data/tables/EventGameBoardRandomEventData.h"
#include "game/data/tables/EventGameBoardRandomRewardData.h"
#include "game/data/tables/EventGameBoardStageData.h"
#include "game/data/tables/EventMonopolyStageData.h"
#include "game/events/EventWords.h"
#include "game/framework/Lists.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/Util.h"

#include <fmt/ranges.h>

using DefsValue::EventRewardInfo;
using Board = DataObject::EventTypeAdvantureData;

// Without a running event, or with one that is no board game, the change is not called and nothing
// is saved. The kind is tested first because the record is then read as a Board. With `doSave`
// false the caller has to see to the saving.
static void changeBoard(int eventId, bool doSave, const std::function<void(Board&)>& change) {
    auto event = Events::running(eventId);
    if (!event || !event->isBoard()) return;
    change(event->record<Board>());
    if (doSave) Events::save(eventId);
}

/// Answers its number.
static int beginStage(Board& board) {
    // The step is kept as text and raised before it is read at the end, so a record at "0" answers
    // 1 for its first stage.
    Events::addTo(board.currentBoardStageStep, 1);
    board.currentBoardPosition = "1";
    board.startNewStage = true;
    board.currentBoardStageRewardShow = false;
    board.currentRandomSpaceInfo = board.currentEventSpaceInfo = board.currentBoardSpriteInfo = "";
    board.clearBoardRewardList.clear();
    // The list was cut to three by the stage before, so all six faces are put back first.
    // Shuffling and keeping the front gives three different faces: 4 1 6 2 3 5 leaves 4, 1 and 6.
    board.currentSpecialDiceInfoList = {"1", "2", "3", "4", "5", "6"};
    Pebblestone::Util::Shuffle(board.currentSpecialDiceInfoList);
    board.currentSpecialDiceInfoList.resize(3);
    return Events::numberOf(board.currentBoardStageStep);
}

void BoardRules::SetGameBoardDataInit(int eventId, bool doUpate) {
    changeBoard(eventId, doUpate, [&](Board& board) {
        // beginStage runs as an argument here, so the row looked up is that of the new stage, not
        // of the one just left.
        auto stage = Events::tables().GetEventBoardStageData(eventId, beginStage(board));
        board.currentGrade = stage->stage_pool_grade;
        // The board is drawn among the ids of the stage's row; the + 1 is there so that
        // `stage_id_end` can come up too.
        board.currentBoardId = std::to_string(dice().range(stage->stage_id_start, stage->stage_id_end + 1));
    });
}

void BoardRules::SetMonopolyDataInit(int eventId, bool doUpate) {
    changeBoard(eventId, doUpate, [&](Board& board) {
        // Unlike the other game, the row names a single board, so nothing is drawn.
        auto stage = Events::tables().GetEventMonopolyStageData(eventId, beginStage(board));
        board.currentGrade = stage->stage_pool_grade;
        board.currentBoardId = std::to_string(stage->stage_id);
    });
}

void BoardRules::SetGameBoardRandomSpaceInfo(int eventId, const std::string& info) {
    changeBoard(eventId, true, [&](Board& board) { board.currentRandomSpaceInfo = info; });
}
void BoardRules::SetGameBoardEventSpaceInfo(int eventId, const std::string& info) {
    changeBoard(eventId, true, [&](Board& board) { board.currentEventSpaceInfo = info; });
}
void BoardRules::SetGameBoardSpriteInfo(int eventId, const std::string& info) {
    changeBoard(eventId, true, [&](Board& board) { board.currentBoardSpriteInfo = info; });
}
void BoardRules::UpdateEventGameBoardPosition(int eventId, int newOrder) {
    changeBoard(eventId, true, [&](Board& board) { board.currentBoardPosition = std::to_string(newOrder); });
}
void BoardRules::UpdateEventGameBoardGetRewardInfo(int eventId, int posOrder) {
    // The list holds the spaces of the present stage; beginStage empties it, so the same number
    // can be noted again on the next board.
    changeBoard(eventId, true, [&](Board& board) { addOnce(board.clearBoardRewardList, std::to_string(posOrder)); });
}

static EventPool rewardsOnSpaces(int eventId, Event_Grade_Type grade) {
    return Events::poolOf(Events::tables().GetEventPoolRandomRewardDatas(eventId, grade), {}, int(grade));
}
/// Here the rows of one reward share how often it is given.
static EventPool rewardsAtGoal(int eventId) {
    auto rows = Events::tables().GetEventPoolGoalRewardDatas(eventId);
    // Rows with the same reward add up to one limit. With rows of 2 and 3 for one reward the limit
    // is 5, and after 4 given both rows have 1 left. A negative `select_max` counts as 0, so it
    // can't lower what the other rows allow.
    std::map<int, int> most;
    for (auto* row : rows) most[row->reward_id] += std::max(row->select_max, 0);
    EventPool pool = Events::poolOf(rows, {}, int(Event_Grade_Type::Legend));
    for (size_t i = 0; i < rows.size(); i++) {
        int id = rows[i]->reward_id, given = Events::controller().GetEventRewardDuplicateCheckCount(eventId, id);
        // Prizes are matched to rows by position, so the pool has to keep the order of `rows`.
        // Rows with a `select_max` below 1 keep the count that poolOf gave them. If more were
        // given than the limit, 0 is left rather than a negative number.
        if (rows[i]->select_max >= 1) pool.prizes[i].left = std::max(most[id] - given, 0);
    }
    return pool;
}

// The two games

namespace {

// What both dice games do alike. A game adds how its first stage begins and which pools it has.
struct DiceGame : EventGame {
    explicit DiceGame(Event_Game_Type type)
        : EventGame(type, true) {}

    void begin(CurrentEventInfo& event) const override {
        constexpr int firstMaterial = 50;
        auto& board = event.record<Board>();
        // In these games `rewardGetInfo` holds counts for each reward, and the list of claims lies
        // in `fixedRewardGetInfo`. That is why the begin of EventGame, which reads the first as a
        // list of claims, is not called.
        readGiven(event, board.rewardGetInfo);
        event.rewardGetInfoList = Events::entriesOf(board.fixedRewardGetInfo);
        // "-1" marks a record that was never set up. The step has to be "0" before
        // beginFirstStage, which adds 1 to it, and the stage id no longer being "-1" keeps the
        // first material from being given again.
        if (board.currentBoardStageId == "-1") {
            Events::changeItem(Events::controller().GetEventMainMaterialId(event.id()), firstMaterial);
            board.currentBoardStageId = board.currentBoardStageStep = "0";
            beginFirstStage(event.id());
        }
        // Below 0 means never filled. A 0 is a day's ads used up and stays until refillDay is
        // called.
        if (board.adRemainCount < 0) refillDay(event);
    }
    void refillDay(CurrentEventInfo& event) const override {
        event.localEventData->adRemainCount = event.constantData->special_fee1;
    }
    // The counterpart of begin, with the same two texts. writeGiven leaves its text alone when
    // there are no counts, while the joined list is written even when empty.
    void writeRecord(CurrentEventInfo& event) const override {
        auto& board = event.record<Board>();
        board.questInfoList = event.questEntries();
        writeGiven(event, board.rewardGetInfo);
        board.fixedRewardGetInfo = fmt::format("{}", fmt::join(event.rewardGetInfoList, ";"));
    }
    bool canPay(const CurrentEventInfo& event) const override {
        return Events::canAfford(event, event.constantData->base_fee);
    }
    bool isWaiting(const CurrentEventInfo& event) const override {
        return ZodiacStarRules::_IsCanGetEventZodiacStarReward(event);
    }

    // Called in the middle of begin, so both games pass false and leave the record unsaved.
    virtual void beginFirstStage(int eventId) const = 0;
};

const struct BridgesGame : DiceGame {
    BridgesGame()
        : DiceGame(Event_Game_Type::GameBoard) {}
    void beginFirstStage(int eventId) const override { BoardRules::SetGameBoardDataInit(eventId, false); }

    // Group 5 is the goal, whatever the board's grade. Other groups get the spaces of the present
    // grade, and their number makes no further difference; on a Legend board they get the goal as
    // well.
    EventPool poolOf(int eventId, int group) const override {
        constexpr int goals = 5;
        auto event = Events::running(eventId, Event_Game_Type::GameBoard);
        if (!event) return {};
        Event_Grade_Type grade = event->record<Board>().currentGrade;
        if (group != goals && grade != Event_Grade_Type::Legend) return rewardsOnSpaces(eventId, grade);
        EventPool pool = rewardsAtGoal(eventId);
        pool.tells = EventPool::Left;
        return pool;
    }
} bridgesGame;

const struct LakeGame : DiceGame {
    LakeGame()
        : DiceGame(Event_Game_Type::Monopoly) {}
    void beginFirstStage(int eventId) const override { BoardRules::SetMonopolyDataInit(eventId, false); }

    // The number given is the grade itself, so the grade in the board record isn't asked.
    EventPool poolOf(int eventId, int grade) const override {
        return Event_Grade_Type(grade) == Event_Grade_Type::Legend ? rewardsAtGoal(eventId)
                                                                   : rewardsOnSpaces(eventId, Event_Grade_Type(grade));
    }
} lakeGame;

} // namespace

// Draws

Found<CSVData::EventGameBoardRandomEventData>
BoardRules::SelectGameBoardEventCardData(int eventId, Event_Grade_Type grade,
                                         const std::vector<Event_Board_EventCard_Type>& exceptTypeList) {
    auto cards = Events::tables().GetEventPoolRandomEventDatas(eventId, grade);
    // Unwanted types go before the draw, so it needs no second try when one of them would have
    // come up.
    std::erase_if(cards, [&](auto* card) { return contains(exceptTypeList, card->event_type); });
    return Events::draw(cards);
}

Found<CSVData::EventGameBoardRandomEventData> BoardRules::SelectGameBoardEventCardData(int id) {
    return Events::tables().GetEventPoolRandomEventData(id);
}

// Legend answers -1 without a draw, as its reward is that of the goal. An empty draw answers -1
// too.
int BoardRules::SelectGameBoardSpaceRewardId(bool isRandom, int eventId, Event_Grade_Type grade) {
    if (grade == Event_Grade_Type::Legend) return -1;
    auto drawn = isRandom ? rewardsOnSpaces(eventId, grade).Draw()
                          : Events::poolOf(Events::tables().GetEventPoolBaseRewardDatas(eventId, grade)).Draw();
    return drawn ? drawn->reward.dataId : -1;
}

EventRewardInfo BoardRules::SelectGameBoardSpaceRewardInfo(bool isRandom, int id) {
    auto* row = isRandom ? Events::tables().GetEventPoolRandomRewardData(id).get()
                         : Events::tables().GetEventPoolBaseRewardData(id).get();
    // An id without a row leaves `row` null, and the grade is then given as 0.
    return Events::rewardOf(row, row ? int(row->pool_grade) : 0, id);
}

EventRewardInfo BoardRules::SelectGameBoardSpaceRewardInfo(bool isRandom, int eventId, Event_Grade_Type grade) {
    // Stands in for the goal with the id -1 and draws nothing; the prize itself comes from
    // SelectGameBoardEndRewardInfo.
    if (grade == Event_Grade_Type::Legend) return Events::reward(Event_Reward_Type::GoalReward, -1, 1, int(grade));
    return SelectGameBoardSpaceRewardInfo(isRandom, SelectGameBoardSpaceRewardId(isRandom, eventId, grade));
}

EventRewardInfo BoardRules::SelectGameBoardEndRewardInfo(int eventId) {
    // The pool is built anew at each call, so its limits take in what has been given up to now.
    return Events::take(eventId, rewardsAtGoal(eventId));
}

// Boxes

/// The grade, or 4 for the golden one.
static size_t boxOf(bool isEnd, Event_Grade_Type grade) { return isEnd ? 4 : std::min(size_t(grade), size_t(4)); }

static Asset<Sprite> boxImage(const char* atlas, int eventId, size_t box) {
    // The order has to fit boxOf: a grade's number picks its box, and index 4, also the upper
    // limit there, is gold.
    constexpr const char* names[] = {"gift_green", "gift_yellow", "gift_blue", "gift_red", "gift_gold"};
    return Events::running(eventId) ? ResourceManager::LoadSpriteFromAtlas(atlas, names[box]) : Asset<Sprite>();
}

Asset<Sprite> BoardRules::GetCurrentGameBoardBoxImage(int eventId, bool isEnd, Event_Grade_Type boxGrade) {
    return boxImage("Event_GameBoard", eventId, boxOf(isEnd, boxGrade));
}
Asset<Sprite> BoardRules::GetCurrentMonopolyBoxImage(int eventId, bool isEnd, Event_Grade_Type boxGrade) {
    // Epic boxes are golden in this game even away from the goal.
    return boxImage("Event_Monopoly", eventId, boxOf(isEnd || boxGrade == Event_Grade_Type::Epic, boxGrade));
}

std::string BoardRules::GetStageBoxNameKey(int eventId, bool isEnd, Event_Grade_Type boxGrade) {
    constexpr const char* names[] = {"common", "uncommon", "rare", "epic", "end"};
    // The goal gives "local_teaparty_end_reward_11". Both games use these names, so an Epic box
    // that looks golden in one of them is still named by its grade.
    return Events::running(eventId) ? fmt::format("local_teaparty_{}_reward_11", names[boxOf(isEnd, boxGrade)]) : "";
}
