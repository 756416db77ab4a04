/*
 * Answers questions about one traveler row. The seven letters are spread over numbered columns, so
 * a table of member pointers maps a happiness level to its columns, and the four letter getters
 * share that one lookup. Accessory slots are mapped to their columns by switches instead.
 * Happy_Level_Max also depends on the player's saved state, not on the row alone.
 */
#include "game/data/tables/TravelerData.h"

#include "game/Engine.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/EventData.h"
#include "game/events/EventController.h"
#include "game/framework/ResourceManager.h"
#include "game/state/LocalUserInfo.h"

namespace CSVData {

namespace {

// Names the four columns of one letter without naming a row; the getters apply the pointers to
// their own row with this->*.
struct Letter {
    std::string TravelerData::*text;
    DefsValue::E_RewardType TravelerData::*type;
    int TravelerData::*value;
    int TravelerData::*count;
};
// The position counts: entry 0 is letter 1, so the entries must stay in ascending order. The range
// check in letterOf follows the array's size.
constexpr Letter letters[] = {
#define LETTER(N)                                                                                                      \
    {                                                                                                                  \
        &TravelerData::local_letter_##N, &TravelerData::letter_##N##_reward_type,                                      \
            &TravelerData::letter_##N##_reward_value, &TravelerData::letter_##N##_reward_count                         \
    }
    LETTER(1), LETTER(2), LETTER(3), LETTER(4), LETTER(5), LETTER(6), LETTER(7),
#undef LETTER
};
// Levels count from 1: level 3 gives letters[2], while 0, negative levels and 8 give nullptr,
// which the getters turn into an empty text, None or 0.
const Letter* letterOf(int happinessLevel) {
    return happinessLevel >= 1 && happinessLevel <= int(std::size(letters)) ? &letters[happinessLevel - 1] : nullptr;
}

} // namespace

Phrase TravelerData::GetLocalName() const { return local_name; }
Phrase TravelerData::GetLocalDesc() const { return local_desc; }

std::string TravelerData::GetLocalLetter(int happinessLevel) const {
    const Letter* letter = letterOf(happinessLevel);
    return letter ? this->*letter->text : "";
}
DefsValue::E_RewardType TravelerData::GetLetterRewardType(int happinessLevel) const {
    const Letter* letter = letterOf(happinessLevel);
    return letter ? this->*letter->type : DefsValue::E_RewardType::None;
}
int TravelerData::GetLetterRewardValue(int happinessLevel) const {
    const Letter* letter = letterOf(happinessLevel);
    return letter ? this->*letter->value : 0;
}
int TravelerData::GetLetterRewardCount(int happinessLevel) const {
    const Letter* letter = letterOf(happinessLevel);
    return letter ? this->*letter->count : 0;
}

Asset<Sprite> TravelerData::UiIcon() const { return ResourceManager::LoadSpriteFromAtlas(ui_icon_path, ui_icon_name); }

// Slots without columns of their own give 0, here and in GetBasicEquipId.
int TravelerData::GetUnlockLevel(AttachPivotType slot) const {
    switch (slot) {
    case AttachPivotType::Head: return head_unlock_level;
    case AttachPivotType::Neck: return neck_unlock_level;
    case AttachPivotType::Back: return back_unlock_level;
    case AttachPivotType::Eye: return eye_unlock_level;
    case AttachPivotType::Custom1: return custom_unlock_level;
    default: return 0;
    }
}
int TravelerData::GetBasicEquipId(AttachPivotType slot) const {
    switch (slot) {
    case AttachPivotType::Head: return head_basic_equip_id;
    case AttachPivotType::Neck: return neck_basic_equip_id;
    case AttachPivotType::Back: return back_basic_equip_id;
    case AttachPivotType::Eye: return eye_basic_equip_id;
    case AttachPivotType::Custom1: return custom_basic_equip_id;
    default: return 0;
    }
}

// Looked up again at each call, so the result can change while the row stays the same. Without a
// player the table's value is returned.
int TravelerData::Happy_Level_Max() const {
    using Loan = DataObject::LocalTempTravelerData;
    auto player = LocalUserInfo::Instance();
    bool isLent = player && player->Traveler.TempTravelers.find(&Loan::travelerId, id);
    return isLent ? 0 : happy_level_max;
}

} // namespace CSVData
