/*
 * Lists the materials a traveler wants, sets how many pieces a gift has, and leads to the shop
 * when something lacks. Init resets the panel for a traveler, and MaterialAmountUpdate redraws it
 * then, on each MaterialChange message and when the gift size changes. The text about a lacking
 * material also decides, through _isSpecialMaterial, which part of the shop opens. The gift size
 * itself lives in LocalUserInfo as an index, not here.
 */
#include "game/travelers/screens/TargetViewDetailUI_Materials.h"

#include "game/actors/BaseActor.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/TravelerData.h"
#include "game/items/InventoryController.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/screens/MaterialItemSlot.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ValueParams.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(TargetViewDetailUI_Materials)

using DefsValue::ConstantValue::SPECIAL_MATERIAL_ID;

int TargetViewDetailUI_Materials::PiecesOfAGift() {
    constexpr int pieces[] = {1, 5, 10, 100};
    // The stored choice is an index, so 2 means 10 pieces. It must stay within 0 to 3, or this
    // reads past the array.
    return pieces[LocalUserInfo::Instance()->GetMultipleMaterialType()];
}

void TargetViewDetailUI_Materials::onEnable() {
    _messages.Listen(eMESSAGE_CODE::MaterialChange, this, &TargetViewDetailUI_Materials::MaterialAmountUpdate);
}

void TargetViewDetailUI_Materials::Init(Pebblestone::Actor::BaseActor& traveler, TargetViewPathInType pathInType) {
    _baseActor = &traveler;
    // A hint still waiting for the traveler before must not appear over this one, even if the
    // panel is about to be hidden.
    _offering.stop();
    object().setShown(traveler.HappinessLevel().HasLevels());
    if (!object().shown()) return;
    // Cleared before the update below, which would otherwise take a change of traveler for the
    // special material having just run out.
    _hadSpecial = false;
    emptyDescObj->hide();
    happyLevelUpDescObj->setShown(pathInType == TargetViewPathInType::HappyLevelAlarm);
    // Index 0 is a single piece, so each traveler starts with the smallest gift.
    LocalUserInfo::Instance()->SaveMultipleMaterialType(0);
    MaterialAmountUpdate();
    if (std::ranges::count(traveler.TableData().wanted_material_id, SPECIAL_MATERIAL_ID) &&
        !InventoryController::Instance()->IsHaveItem(SPECIAL_MATERIAL_ID))
        _offering = _OfferSpecialMaterial();
}

// Runs as a coroutine kept in _offering, which is how Init can stop it within its second of
// waiting.
Routine TargetViewDetailUI_Materials::_OfferSpecialMaterial() {
    co_await gameSeconds(1);
    OnClickBtnEmptyDesc(SPECIAL_MATERIAL_ID);
}

void TargetViewDetailUI_Materials::MaterialAmountUpdate() {
    if (!_baseActor) return;
    const CSVData::TravelerData& row = _baseActor->TableData();
    // This is a copy, so adding the special material leaves the table's row as it is.
    std::vector<int> ids = row.wanted_material_id;
    const bool hasSpecial = InventoryController::Instance()->IsHaveItem(row.wanted_special_material_id);
    if (hasSpecial) ids.push_back(row.wanted_special_material_id);
    // Speaks up at the moment the last piece goes, from true to false. Later updates go from false
    // to false and stay quiet.
    if (std::exchange(_hadSpecial, hasSpecial) && !hasSpecial) OnClickBtnEmptyDesc(SPECIAL_MATERIAL_ID);
    showSlots(*materialItemSlot, int(ids.size()), [&](Object& slot, int index) {
        slot.get<MaterialItemSlot>()->Init(ids[size_t(index)], *_baseActor);
        // The tag is cleared on the other slots, so that it marks one button at a time.
        slot.setTag(index == 0 ? "Tag_FirstGiftBtn" : "");
    });
    const bool isMax = _baseActor->HappinessLevel().IsMaxLevel();
    // At the highest level the size falls back to one piece and its button goes, before the text
    // below reads the size.
    if (isMax && PiecesOfAGift() > 1) LocalUserInfo::Instance()->SaveMultipleMaterialType(0);
    multipleButtonObj->setShown(!isMax);
    multipleText->showPlain("X{0}", PiecesOfAGift());
}

void TargetViewDetailUI_Materials::OnClickBtnMax() {
    LocalUserInfo::Instance()->SaveMultipleMaterialTypeNext();
    MaterialAmountUpdate();
}

void TargetViewDetailUI_Materials::HideDescriptions() {
    emptyDescObj->hide();
    happyLevelUpDescObj->hide();
}

void TargetViewDetailUI_Materials::OnClickBtnEmptyDesc(int id) {
    _isSpecialMaterial = id == SPECIAL_MATERIAL_ID;
    emptyDescText->show(_isSpecialMaterial ? "local_material_empty_desc_special" : "local_material_empty_desc_normal");
    // The two descriptions take turns, so one is hidden before the other shows.
    happyLevelUpDescObj->hide();
    emptyDescObj->show();
}

void TargetViewDetailUI_Materials::OnClcikBtnShop() {
    emptyDescObj->hide();
    UIManager::Instance().Close(E_UIType::TargetViewDetailUI);
    // The flag comes from the last OnClickBtnEmptyDesc: the special material leads to the
    // HappyMark items, any other to the RandomItemBox.
    ShopManager::Instance()->OpenShopUI(
        _isSpecialMaterial ? ItemShopTabType::Item : ItemShopTabType::Gacha,
        _isSpecialMaterial ? ShopCategoryType::HappyMark : ShopCategoryType::RandomItemBox, E_UIType::MenuUI);
}

void TargetViewDetailUI_Materials::OnClickBtnInventory() {
    UIManager& screens = UIManager::Instance();
    if (screens.TutorialId() != DefsValue::TutorialValue::TUTORIAL_EQUIP_ACCESSORY_ID)
        screens.Show(E_UIType::InventoryUI, UI::UIParamPreMenuType{E_UIType::TargetViewDetailUI});
}

void TargetViewDetailUI_Materials::OnClickBtnMaterialTooltipOpen() {
    if (!UIManager::Instance().IsTutorialOn) openGuide(12);
}
