/*
 * Plain records that the opener of an event screen fills in and the screen reads; ids start at 0
 * and lists empty.
 */
#pragma once

#include "engine/fields/Found.h"
#include "game/data/RewardInfo.h"
#include "game/data/tables/Rows.h"

#include <map>

class ItemElement;

namespace UI {

/// EventPreviewPopupUI
struct UIParamEventData {
    int eventId = 0;
    std::vector<std::string> paramList;
};

/// EventPreviewPopupUI
struct UIParamPersonalEventData {
    int personalEventId = 0;
    std::vector<std::string> paramList;
};

/// RefundEventMaterialUI
struct UIParamRefundMaterial {
    // Keyed by the element's address, so the order of iteration can differ from run to run. The
    // map does not own the elements: they have to outlive the record.
    std::map<ItemElement*, int> refundEventMaterialDic; ///< seconds of gold that one of each is worth
};

/// TokenEventUI
struct UIParamTokenEventData {
    int eventID = 0;
    engine::Found<CSVData::EventData> eventData;
};

/// TravelerExplorationUI
struct UIParamTravelerExplorationData {
    int eventID = 0;
    engine::Found<CSVData::EventExplorationPlaceData> placeData;
};

/// ExplorationResultUI
struct UIParamExplorationResultData {
    std::vector<DefsValue::RewardInfo> rewardList;
    int tokenId = 0;
    int tokenCnt = 0;
};

} // namespace UI
