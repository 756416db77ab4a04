/*
 * Offers the level-up of the area that TravelAreaController names as the least, and follows that
 * area through its onUpdateInfo event. UpdateMenu picks the area and decides whether the button
 * shows and can be pressed, _Follow moves the subscription, and OnUpdateInfo redraws level, income
 * and fee. A click raises the followed area and then picks anew, since another may now be the
 * cheapest.
 */
#include "game/lobby/quickmenu/QuickMenu_AreaLevelUp.h"

#include "game/data/tables/TravelAreaData.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/localization/LocalFont.h"
#include "game/rewards/screens/BaseUpgradeButton.h"
#include "game/rewards/screens/BaseUpgradeButtonState.h"
#include "game/ui/UIManager.h"

COMPONENT(QuickMenu_AreaLevelUp)

void QuickMenu_AreaLevelUp::Init() {
    _upgradeButton->Init(DefsValue::E_MoneyType::Gold, {this, &QuickMenu_AreaLevelUp::OnClickLevelUp});
}

/// While a page of the tutorial runs, that decides when the button comes.
void QuickMenu_AreaLevelUp::UpdateMenu() {
    Found<TravelElement> cheapest = TravelAreaController::Instance()->GetLeastTravelElement();
    // Gold equal to the fee is enough: a fee of 100 enables the button at 100 gold and not at 99.
    _upgradeButton->SetInteractive(cheapest &&
                                   MoneyDataController::Instance()->GetTotalGold() >= cheapest->GetLevelUpgradeFee());
    if (!cheapest) {
        // Remembered so that UpdateMenu brings back only a button that it hid itself.
        _hasStepped = true;
        return object().hide();
    }
    // The tutorial is tested first, so the flag is not used up while one runs and the button
    // returns at a later refresh.
    if (!UIManager::Instance().IsTutorialOn && std::exchange(_hasStepped, false)) object().show();
    // Compares the objects themselves, so an area that stays the cheapest is not subscribed to
    // twice.
    if (!_element || &*_element != &*cheapest) _Follow(cheapest);
}

void QuickMenu_AreaLevelUp::_Follow(Found<TravelElement> element) {
    if (_element) _element->onUpdateInfo.remove(this, &QuickMenu_AreaLevelUp::OnUpdateInfo);
    _element = element;
    _element->onUpdateInfo.add(this, &QuickMenu_AreaLevelUp::OnUpdateInfo);
    areaIconImg->setSprite(_element->GetTravelTableData().GetIcon());
    OnUpdateInfo();
}

void QuickMenu_AreaLevelUp::OnUpdateInfo() {
    levelTxt->showPhrase(Phrase::level(_element->GetLevel()));
    areaLevelSecValue->showPlain("+{0}", Phrase("local_star_per_second", _element->GetIncreaseProductGoldPerSecond()));
    _upgradeButton->GetButtonState()->SetValue(_element->GetLevelUpgradeFee());
}

void QuickMenu_AreaLevelUp::OnClickLevelUp() {
    // A change of gold runs UpdateMenu, which can move _element to another area. The copy keeps
    // the effect at the area that was raised.
    Found<TravelElement> area = _element;
    if (!area || !area->UpgradeLevel()) return;
    MessageSender::Instance().TravelAreaLevelUpEffectToWorld(area->GetTravelPosition());
    MessageSender::Instance().TravelAreaLevelUpEffect(priceTxt->transform().position());
    UpdateMenu();
    // UpdateMenu redraws the texts only when it changes area; this covers an area that stays the
    // cheapest.
    OnUpdateInfo();
}
