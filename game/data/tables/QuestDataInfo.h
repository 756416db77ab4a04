#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Texts and icons of a quest term.
struct QuestDataInfo {
    int id = 0;
    DefsQuest::E_QuestTermType quest_type{}; ///< the term
    std::string local_name;                  ///< localization key of the term's title
    std::string local_quest_condition;       ///< localization key of the condition; {0} is what is counted
    std::string icon_assets;                 ///< atlas of the term's icon
    std::string icon_name;                   ///< sprite of the term's icon
    int linked_guide_info_id = 0;            ///< guide popup (GuidePopUpData id) opened from the quest

    FIELDS(QuestDataInfo, id, quest_type, local_name, local_quest_condition, icon_assets, icon_name,
           linked_guide_info_id)
};

} // namespace CSVData
