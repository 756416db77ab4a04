/*
 * Declares the card that shows one event recipe and crafts it, working from a table row that it
 * does not copy.
 */
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"

/// One recipe of an event: `event-recipe`.
class EventCraftSlot : public Component {
public:
    FIELDS(EventCraftSlot, itemImg, nameTxt, limitTxt, elementBox, notOpenBox, lockInfoTxt, endCraftBox, craftBtn)
    OPERATIONS(EventCraftSlot, _CompleteCraft, OnClickPreview)

    void SetData(const CSVData::EventMagicPotCraftData& data);
    /// A traveler comes as its ticket.
    static DefsValue::EventRewardInfo ResultOf(const CSVData::EventMagicPotCraftData& recipe);

private:
    // Zero or less once the recipe is open.
    int _CraftsToUnlock() const;
    void _CompleteCraft();
    void OnClickPreview();

    Ref<Image> itemImg;
    Ref<LocalFont> nameTxt, limitTxt, lockInfoTxt;
    Ref<Object> elementBox, notOpenBox, endCraftBox;
    Ref<Button> craftBtn;
    // Points at the row given to SetData, which has to outlive the card's use of it.
    Found<const CSVData::EventMagicPotCraftData> _craftData;
};
