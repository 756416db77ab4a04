#include "game/rewards/screens/BaseUpgradeButtonState.h"

#include "engine/ui/Panel.h"
#include "game/data/rules/Icons.h"
#include "game/economy/MoneyDataController.h"
#include "game/items/InventoryController.h"

COMPONENT(BaseUpgradeButtonState)

using DefsValue::E_MoneyType;

/// None of money that the button doesn't follow.
static std::optional<eMESSAGE_CODE> changeOf(E_MoneyType moneyType) {
    switch (moneyType) {
    case E_MoneyType::Gold: return eMESSAGE_CODE::ChangeGold;
    case E_MoneyType::Heart: return eMESSAGE_CODE::ChangeHeart;
    case E_MoneyType::Ruby: return eMESSAGE_CODE::ChangeRuby;
    default: return {};
    }
}

static int ownedOf(int materialId) {
    return materialId ? InventoryController::Instance()->GetItemCount(materialId) : 0;
}

void BaseUpgradeButtonState::Init(E_MoneyType moneyType, int materialId, int needCount) {
    _moneyType = moneyType;
    _needMaterial = materialId;
    _needAnotherMaterialCount = needCount;
    if (_moneyIcon) _moneyIcon->setSprite(DefsFunc::GetMoneyIcon(moneyType));
    if (_materialNeedCntTxt) _materialNeedCntTxt->object().setShown(materialId != 0);
    if (_materialIconImg) {
        _materialIconImg->object().setShown(materialId != 0);
        if (materialId) _materialIconImg->setSprite(DefsFunc::GetRewardIcon(DefsValue::E_RewardType::Item, materialId));
    }
    _ShowLook(true);
    UpdateState();

    Release();
    if (auto change = changeOf(moneyType)) _messages.Listen(*change, this, &BaseUpgradeButtonState::UpdateState);
    if (materialId) _messages.Listen(eMESSAGE_CODE::MaterialChange, this, &BaseUpgradeButtonState::UpdateState);
}

void BaseUpgradeButtonState::SetValue(const BigInteger& value) { _SetPrice(value, Phrase::amount(value)); }

void BaseUpgradeButtonState::SetValue(int value) { _SetPrice(value, Phrase::count(value)); }

void BaseUpgradeButtonState::SetMaxLevel(bool bMaxLevel) {
    _bMaxLevel = bMaxLevel;
    if (bMaxLevel) _SetPrice(_biValue, Phrase::plain("MAX"));
}

void BaseUpgradeButtonState::_SetPrice(const BigInteger& value, const Phrase& text) {
    _biValue = value;
    if (_tfValue) _tfValue->showPhrase(text);
    UpdateState();
}

bool BaseUpgradeButtonState::_CanPay() const {
    if (!changeOf(_moneyType)) return true;
    return ownedOf(_needMaterial) >= _needAnotherMaterialCount &&
           MoneyDataController::Instance()->GetTotal(_moneyType) >= _biValue;
}

void BaseUpgradeButtonState::UpdateState() {
    if (_needMaterial && _materialNeedCntTxt)
        _materialNeedCntTxt->showPlain("{0}/{1}", ownedOf(_needMaterial), _needAnotherMaterialCount);
    bool upgradeAble = !_bMaxLevel && _CanPay();
    if (upgradeAble != _upgradeAble) _ShowLook(upgradeAble);
}

void BaseUpgradeButtonState::_ShowLook(bool upgradeAble) {
    _upgradeAble = upgradeAble;
    const UpgradeButtonStateInfo &look = upgradeAble ? _ableInfo : _disableInfo,
                                 &other = upgradeAble ? _disableInfo : _ableInfo;
    _bg->setColor(look.color);
    if (auto image = _bg.as<Image>()) image->setSprite(look.sprite);
    if (auto panel = _bg.as<Panel>()) panel->setStyle(look.style);
    if (_tfValue) _tfValue->font()->setColor(look.fontColor);
    if (_materialNeedCntTxt) _materialNeedCntTxt->font()->setColor(look.fontColor);
    if (_tfDescValue) _tfDescValue->font()->setColor(look.fontDescColor);
    for (const Ref<Object>& part : other.listEnableObject) part->hide();
    for (const Ref<Object>& part : look.listEnableObject) part->show();
}
