/*
 * Keeps a buy button in step with what the player owns. Init stores the currency, the material and
 * the click action, then listens for changes of money and materials, while SetValue stores the
 * price. Both end in UpdateState, which compares holdings with needs and refreshes the button.
 * Init comes first, because SetValue formats the price by the currency it has set.
 */
#include "game/ui/widgets/BaseUpgradeButton.h"

#include "game/data/rules/Icons.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/NumericalFormatter.h"
#include "game/items/InventoryController.h"

#include <fmt/format.h>

COMPONENT(BaseUpgradeButton)

using DefsValue::E_MoneyType;

void BaseUpgradeButton::Init(E_MoneyType moneyType, Callback<void()> onUpgrade) {
    Init(moneyType, 0, 0, std::move(onUpgrade));
}

void BaseUpgradeButton::Init(E_MoneyType moneyType, int materialId, int needCount, Callback<void()> onUpgrade) {
    _moneyType = moneyType;
    _needMaterial = materialId;
    _needAnotherMaterialCount = needCount;
    click.set(std::move(onUpgrade));
    _moneyIcon->setSprite(DefsFunc::GetMoneyIcon(moneyType));
    if (_materialIconImg) {
        _materialIconImg->object().setShown(materialId != 0);
        _materialNeedCntTxt->object().setShown(materialId != 0);
        _materialIconImg->setSprite(DefsFunc::GetRewardIcon(DefsValue::E_RewardType::Item, materialId));
    }
    // Init may run again on the same button, and without this each message would also reach the
    // listeners of the earlier run.
    _messages.StopListening();
    for (eMESSAGE_CODE change : {eMESSAGE_CODE::ChangeGold, eMESSAGE_CODE::ChangeHeart, eMESSAGE_CODE::ChangeRuby,
                                 eMESSAGE_CODE::MaterialChange})
        _messages.Listen(change, this, &BaseUpgradeButton::UpdateState);
    UpdateState();
}

void BaseUpgradeButton::SetValue(const BigInteger& price) {
    _biValue = price;
    _tfValue->setText(_moneyType == E_MoneyType::Ruby ? price.toText()
                                                      : Pebblestone::NumericalFormatter::Format(price));
    UpdateState();
}

void BaseUpgradeButton::UpdateState() {
    // A material id of 0 means that none is needed, so 0 owned meets a need of 0. With 3 owned of
    // 5 needed the text reads 3/5 and the button is not usable, however much money there is.
    int owned = _needMaterial ? InventoryController::Instance()->GetItemCount(_needMaterial) : 0;
    if (_materialNeedCntTxt) _materialNeedCntTxt->setText(fmt::format("{}/{}", owned, _needAnotherMaterialCount));
    _upgradeAble =
        owned >= _needAnotherMaterialCount && MoneyDataController::Instance()->GetTotal(_moneyType) >= _biValue;
    refresh();
}
