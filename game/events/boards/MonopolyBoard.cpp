/*
 * Lays cards and boxes on a board by the rules of its event and the row of its current step, and
 * runs the box that the player fills with material. Cards are placed before boxes, and both draw
 * on the same list of free spaces. The points of the box are simply the item count of the material
 * in the inventory, so there is no second counter to keep in step.
 */
#include "game/events/boards/MonopolyBoard.h"

#include "game/data/tables/EventMonopolyData.h"
#include "game/data/tables/EventMonopolyStageData.h"
#include "game/deco/DecoObjectController.h"
#include "game/events/EventWords.h"
#include "game/items/InventoryController.h"

#include <cmath>

using DefsValue::EventRewardInfo;

const CSVData::EventMonopolyStageData& MonopolyBoard::Stage() const {
    return *Events::tables().GetEventMonopolyStageData(_eventId, Step());
}
const CSVData::EventMonopolyData& MonopolyBoard::_Rules() const {
    return *Events::tables().GetEventMonopolyData(_eventId);
}

const std::string& MonopolyBoard::Background() const { return Stage().stage_bg_path; }

void MonopolyBoard::_BeginStage() const { EventController::SetMonopolyDataInit(_eventId, true); }
Event_Grade_Type MonopolyBoard::_PoolGrade() const { return Stage().stage_pool_grade; }

/// Cards have fixed places, and boxes zones of the way with room for two each.
void MonopolyBoard::_Draw(std::vector<int>& free, Entries& rewards, Entries& cards) const {
    const auto& stage = Stage();
    const auto& rules = _Rules();
    if (cards.empty()) {
        int left = dice().range(stage.random_event_slot_count_min, stage.random_event_slot_count_max);
        // The erase both tests that the space is free and takes it off the list, so a box can't
        // land on it later.
        for (int order : rules.card_pos)
            if (left > 0 && std::erase(free, order) > 0 && _AddCard(cards, order)) left--;
    }
    if (!rewards.empty()) return;
    // A zone refers to the table's own list and reads its first and last entry as bounds, both
    // included; the list must not be empty.
    struct Zone {
        const std::vector<int>& range;
        int room = 2;
        bool takes(int order) const { return room > 0 && order >= range.front() && order <= range.back(); }
    };
    Zone zones[] = {{rules.box_pos1}, {rules.box_pos2}, {rules.box_pos3}, {rules.box_pos4}};
    int left = dice().range(stage.random_reward_slot_count_min, stage.random_reward_slot_count_max);
    // Boxes go to the earliest free spaces that a zone still takes. With four zones of two, a draw
    // of 10 places 8 at most. Spaces given to boxes stay in the free list.
    for (int order : free) {
        auto zone = std::ranges::find_if(zones, [&](const Zone& each) { return each.takes(order); });
        if (left == 0 || zone == std::end(zones)) continue;
        zone->room--;
        left--;
        rewards.emplace_back(order, EventController::SelectGameBoardSpaceRewardId(true, _eventId, _GetBoxType()));
    }
}

Event_Grade_Type MonopolyBoard::_GetBoxType() const {
    const auto& rules = _Rules();
    return Events::drawGrade(rules.material_box_rate, rules.acc_box_rate, rules.deco_box_rate, 0);
}

std::vector<EventRewardInfo> MonopolyBoard::_ExtraRewards(const Space& space) const {
    // Spaces of other types add no material to the box.
    if (space.type != Event_Board_Space_Type::Normal) return {};
    return {Events::reward(Event_Reward_Type::Material, BoxMaterial(), _Rules().deco_material_one_get_count)};
}

// The box

bool MonopolyBoard::HasDecoration() const {
    int decoId = Events::tables().GetEventConstantData(_eventId)->event_deco_id;
    return DecoObjectController::Instance()->GetDecoObjectCount(decoId) > 0;
}
int MonopolyBoard::BoxMaterial() const { return _Rules().deco_need_material_id; }
int MonopolyBoard::BoxPoints() const { return InventoryController::Instance()->GetItemCount(BoxMaterial()); }
// Two goals share one count of material: the price of the decoration until the player owns one,
// then the cost of opening the box. A decoration price of 99.5 asks for 100.
int MonopolyBoard::BoxNeeds() const {
    return HasDecoration() ? _Rules().max_endbox_point
                           : int(std::ceil(Events::tables().GetEventConstantData(_eventId)->max_deco_point));
}

std::optional<EventRewardInfo> MonopolyBoard::OpenBox() {
    // Without the decoration BoxNeeds would answer its price instead, so that is ruled out before
    // anything is taken.
    if (!_Record() || !HasDecoration() || !IsBoxFull()) return {};
    auto reward = EventController::SelectGameBoardSpaceRewardInfo(true, _eventId, Event_Grade_Type::Epic);
    // The reward is drawn before the material goes, so a draw that yields nothing costs nothing.
    // With 130 points and a need of 100, an opening leaves 30 towards the next.
    if (reward.rewardType == Event_Reward_Type::None) return {};
    Events::changeItem(BoxMaterial(), -BoxNeeds());
    return Events::controller().GetEventReward(_eventId, reward, true);
}
