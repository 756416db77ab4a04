/*
 * Shows one traveler of a slot, and on a click opens the screen where that traveler can be had.
 * SetInfo keeps the id, and OnClickLinkUI chooses the way from it and from the mark that SetInfo
 * showed or hid.
 */
#include "game/quests/daily/screens/DailyRequestUI_EmptySlot_Traveler.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/TravelerData.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/shop/ShopManager.h"
#include "game/ui/UIManager.h"

COMPONENT(DailyRequestUI_EmptySlot_Traveler)

void DailyRequestUI_EmptySlot_Traveler::SetInfo(int traveler_id, bool isComplete) {
    _traveler_id = traveler_id;
    auto row = CSVDataManager::Instance().GetTravelerData(traveler_id);
    // An id without a row, such as a negative one, gets the empty picture.
    travelerIcon->setSprite(row ? row->UiIcon() : normalEmptySprite);
    bg->setColor(DailyRequestQuestController::Instance()->GetTravelerColor(traveler_id));
    completeMark->setShown(isComplete);
}

void DailyRequestUI_EmptySlot_Traveler::OnClickLinkUI() {
    using namespace DefsValue::ConstantValue;
    if (_traveler_id < 0) return UIManager::Instance().Show(E_UIType::TravelerUI);
    // An id of 0 means that nobody has been set, and a traveler marked complete leads nowhere.
    if (_traveler_id == 0 || completeMark->shown()) return;
    UIManager::Instance().Close(E_UIType::QuestUI);
    // The ranges are tested in order, so the subscription is considered just for ids above
    // CHECK_VIP_ID.
    if (_traveler_id <= CHECK_VIP_ID)
        UIManager::Instance().Show(E_UIType::TravelerUI);
    else if (_traveler_id == SUBSCRIBE_ACTOR_ID)
        ShopManager::Instance()->OpenShopUI(ItemShopTabType::Special, ShopCategoryType::Subscribe, E_UIType::MenuUI);
    else
        ShopManager::Instance()->OpenShopUI(ItemShopTabType::Traveler, ShopCategoryType::TravelerPackage,
                                            E_UIType::MenuUI);
}
