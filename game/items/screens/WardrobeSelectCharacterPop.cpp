/*
 * Fills one slot per traveler, marks those the player does not have and those with a costume on
 * sale, then opens the popup and hands the tapped traveler's id to the caller's callback.
 */
#include "game/items/screens/WardrobeSelectCharacterPop.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/items/CostumeShopDisplayController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/popups/CommonShowHideUI.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(WardrobeSelectCharacterPop)

void WardrobeSelectCharacterPop::Show(const std::vector<int>& travelers, Callback<void(int)> chosen) {
    showSlots(*originSlot, int(travelers.size()), [&](Object& slot, int index) {
        const CSVData::TravelerData& traveler = *CSVDataManager::Instance().GetTravelerData(travelers[size_t(index)]);
        slot.find("charIconImg")->get<Image>()->setSprite(traveler.UiIcon());
        slot.find("charNameTxt")->get<LocalFont>()->show(traveler.local_name);
        slot.find("notHaveCoverObj")->setShown(!LocalUserInfo::Instance()->IsHaveTraveler(traveler.id));
        slot.find("saleMark")->setShown(CostumeShopDisplayController::Instance()->IsCostumeSaleCharacter(traveler.id));
        // The handler runs long after Show has returned, so it holds its own copies of the
        // callback and the id instead of the references used above. When Close answers false, the
        // tap chooses nobody.
        slot.get<Button>()->click.set({this, [this, chosen, id = traveler.id] {
                                           if (get<CommonShowHideUI>()->Close()) chosen(id);
                                       }});
    });
    get<CommonShowHideUI>()->Open();
}
