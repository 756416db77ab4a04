#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"

class DailyRequestQuestSlot;
class DailyRequestUI_EmptySlot_Traveler;
class DailyRequestUI_ProgressSlot;
class LocalFont;
namespace CSVData {
struct TravelerQuestConditionData;
}

/// A slot of the requests, in one of four looks by its state.
class DailyRequestUI_Slot : public Component {
public:
    FIELDS(DailyRequestUI_Slot, notOpen, areaIcon, requireTxt, emptySlot, emptyTxt, normalTraveler, specialTraveler,
           asker, waitConfirm, nameTxt, questDesc, wishTxt, progressSlot)
    OPERATIONS(DailyRequestUI_Slot, OnClickConfirm)

    /// Shows a request. Another one than before comes when that has gone.
    void SetInfo(DailyRequestQuestSlot& slot);
    void OnClickConfirm();

private:
    using Request = std::pair<int, const CSVData::TravelerQuestConditionData*>; ///< whose, and what for
    Request _Current() const;
    void _Show();
    void _ShowNotOpen();
    void _ShowEmpty();
    void _ShowAsker();

    Ref<Object> notOpen, emptySlot, waitConfirm;
    Ref<Image> areaIcon;
    Ref<LocalFont> requireTxt, emptyTxt, nameTxt, questDesc, wishTxt;
    Ref<DailyRequestUI_EmptySlot_Traveler> normalTraveler, specialTraveler, asker;
    Ref<DailyRequestUI_ProgressSlot> progressSlot;
    Ref<DailyRequestQuestSlot> _dailyRequestData;
    Request _seen;
};
