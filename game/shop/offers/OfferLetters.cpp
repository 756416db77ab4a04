/*
 * Shows a button for a VIP guest with, folded behind it, a slot for each happy level's letter
 * reward. The slots are filled in advance, and a click only flips the panel.
 */
#include "game/shop/offers/OfferLetters.h"

#include "game/data/tables/TravelerData.h"
#include "game/deco/screens/DecoObjectPreviewerButton.h"
#include "game/travelers/Letters.h"
#include "game/ui/widgets/RewardIcon.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(OfferLetters)

void OfferLetters::show(Found<CSVData::TravelerData> guest) {
    vipHappyRewardObj->hide();
    // The test for a guest must stay first, since the others read through it.
    object().setShown(guest && guest->grade == DefsValue::E_TravelerGrade::Vip && guest->Happy_Level_Max() > 0 &&
                      guest->GetLetterRewardType(1) != DefsValue::E_RewardType::Ruby);
    if (!object().shown()) return;
    // Slots count from 0 and letters from 1, so index 0 shows letter 1.
    showSlots(*letterSlot, guest->Happy_Level_Max(), [&](Object& slot, int index) {
        const DefsValue::RewardInfo reward = Letters::rewardOf(*guest, index + 1);
        slot.get<RewardIcon>()->show(reward);
        slot.find<DecoObjectPreviewerButton>()->SetReward(reward);
    });
}

void OfferLetters::OnClickBtnHappyReward() { vipHappyRewardObj->setShown(!vipHappyRewardObj->shown()); }
