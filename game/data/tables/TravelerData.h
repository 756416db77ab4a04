#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/Phrase.h"

namespace CSVData {

/// A character that may visit the world.
struct TravelerData {
    int id = 0;
    int order = 0;          ///< place of the traveler in its grade's list
    int ticket_disable = 0; ///< not 0: listed among the ticket invitations even without a ticket
    std::string local_name;
    std::string local_desc;
    std::string local_letter_1; ///< localization keys of the letters, one for each happiness level
    std::string local_letter_2;
    std::string local_letter_3;
    std::string local_letter_4;
    std::string local_letter_5;
    std::string local_letter_6;
    std::string local_letter_7;
    DefsValue::E_RewardType letter_1_reward_type{}; ///< the reward in each letter
    int letter_1_reward_value = 0;                  ///< id of the reward
    int letter_1_reward_count = 0;
    DefsValue::E_RewardType letter_2_reward_type{};
    int letter_2_reward_value = 0;
    int letter_2_reward_count = 0;
    DefsValue::E_RewardType letter_3_reward_type{};
    int letter_3_reward_value = 0;
    int letter_3_reward_count = 0;
    DefsValue::E_RewardType letter_4_reward_type{};
    int letter_4_reward_value = 0;
    int letter_4_reward_count = 0;
    DefsValue::E_RewardType letter_5_reward_type{};
    int letter_5_reward_value = 0;
    int letter_5_reward_count = 0;
    DefsValue::E_RewardType letter_6_reward_type{};
    int letter_6_reward_value = 0;
    int letter_6_reward_count = 0;
    DefsValue::E_RewardType letter_7_reward_type{};
    int letter_7_reward_value = 0;
    int letter_7_reward_count = 0;
    DefsValue::E_TravelerGrade grade{};
    std::vector<int> like_tag;                            ///< what it likes (TravelerTagData)
    DefsValue::E_TravelerInviteFeeType invite_fee_type{}; ///< how the traveler is invited: gold, rubies or a ticket
    int invite_fee_value = 0; ///< price, or id of the ticket; negative: the ordinary, growing fee
    DefsValue::E_TravelerInviteConditionType invite_condition_type{}; ///< what must be reached before it can be invited
    int invite_condition_value = 0; ///< the condition's value (area id, environment level or landmark id)
    std::string assets_bundle;      ///< resource folder of the traveler's world object
    std::string prefab;             ///< the object's name in that folder
    std::string ui_icon_path;       ///< atlas of the traveler's icon
    std::string ui_icon_name;       ///< sprite of the traveler's icon
    int private_data_id = 0;        ///< row of TravelerPrivateData with the traveler's movement and behaviour values
    std::string parts_asset_bundle;
    int skill_effect_type_id = 0;        ///< the traveler's skill
    int skill_group_id = 0;              ///< skill level group
    std::vector<int> wanted_material_id; ///< the materials that the traveler wants as gifts
    int wanted_special_material_id = 0;  ///< the special material the traveler wants
    int happy_level_max = 0;             ///< highest happiness level (see Happy_Level_Max below)
    int head_unlock_level = 0;           ///< the happiness level that unlocks a slot
    int head_basic_equip_id = 0;         ///< the accessory worn there from the start
    int neck_unlock_level = 0;
    int neck_basic_equip_id = 0;
    int back_unlock_level = 0;
    int back_basic_equip_id = 0;
    int eye_unlock_level = 0;
    int eye_basic_equip_id = 0;
    int custom_unlock_level = 0;
    int custom_basic_equip_id = 0;
    uint8_t showing = 0;
    uint8_t can_hide = 0;           ///< not 0: the player may hide the traveler in the traveler book
    std::string view_assets_bundle; ///< resource folder of the model shown inside screens
    std::string view_prefab;        ///< the model's name in that folder
    std::string view_motion;        ///< animation that the model plays inside screens
    int deco_invite_type = 0;       ///< 1: the traveler is offered for deco-island invitation in any case
    int costume_basic_id = 0;       ///< the costume worn from the start
    int fatigue_max = 0;            ///< fatigue at which the traveler can no longer explore

    Phrase GetLocalName() const;
    Phrase GetLocalDesc() const;
    /// The text key of the letter of a happiness level; "" when it has none.
    std::string GetLocalLetter(int happinessLevel) const;
    DefsValue::E_RewardType GetLetterRewardType(int happinessLevel) const;
    int GetLetterRewardValue(int happinessLevel) const;
    int GetLetterRewardCount(int happinessLevel) const;
    engine::Asset<engine::Sprite> UiIcon() const;
    /// 0 as long as a running event only lends the traveler.
    int Happy_Level_Max() const;
    /// The happiness level that unlocks an accessory slot, and what is worn there from the start.
    int GetUnlockLevel(AttachPivotType slot) const;
    int GetBasicEquipId(AttachPivotType slot) const;

    FIELDS(TravelerData, id, order, ticket_disable, local_name, local_desc, local_letter_1, local_letter_2,
           local_letter_3, local_letter_4, local_letter_5, local_letter_6, local_letter_7, letter_1_reward_type,
           letter_1_reward_value, letter_1_reward_count, letter_2_reward_type, letter_2_reward_value,
           letter_2_reward_count, letter_3_reward_type, letter_3_reward_value, letter_3_reward_count,
           letter_4_reward_type, letter_4_reward_value, letter_4_reward_count, letter_5_reward_type,
           letter_5_reward_value, letter_5_reward_count, letter_6_reward_type, letter_6_reward_value,
           letter_6_reward_count, letter_7_reward_type, letter_7_reward_value, letter_7_reward_count, grade, like_tag,
           invite_fee_type, invite_fee_value, invite_condition_type, invite_condition_value, assets_bundle, prefab,
           ui_icon_path, ui_icon_name, private_data_id, parts_asset_bundle, skill_effect_type_id, skill_group_id,
           wanted_material_id, wanted_special_material_id, happy_level_max, head_unlock_level, head_basic_equip_id,
           neck_unlock_level, neck_basic_equip_id, back_unlock_level, back_basic_equip_id, eye_unlock_level,
           eye_basic_equip_id, custom_unlock_level, custom_basic_equip_id, showing, can_hide, view_assets_bundle,
           view_prefab, view_motion, deco_invite_type, costume_basic_id, fatigue_max)
};

} // namespace CSVData
