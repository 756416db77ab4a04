#pragma once

#include "engine/ui/Image.h"
#include "game/economy/TravelElement.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/localization/LocalFont.h"

class BaseUpgradeButton;
class PayButton;

/// The row of a travel area: open with its level, the next with its price, or locked behind the one before it.
class TravelSlot : public Component {
public:
    FIELDS(TravelSlot, areaIcon, lockIcon, levelTag, levelTxt, nameTxt, product, productTxt, termTxt, nextTxt,
           conditionTxt, upgradeBtn, maxLevel, openAble, openBtn, rubyBtn, openTxt)
    OPERATIONS(TravelSlot, OnClickFocusTravelArea, OnClickOpenTravelSellInfo)

    void SetData(TravelElement& element);
    void OnClickFocusTravelArea();
    void OnClickOpenTravelSellInfo();

private:
    void onDisable() override;
    void _Follow(Found<TravelElement> element);
    void UpdateInfo();
    void _ShowOpen();
    void _ShowOpenAble();
    void OnUpdateLevel();

    Ref<Image> areaIcon;
    Ref<Object> lockIcon, levelTag, product, maxLevel, openAble, openTxt;
    Ref<LocalFont> levelTxt, nameTxt, productTxt, termTxt, nextTxt, conditionTxt;
    Ref<BaseUpgradeButton> upgradeBtn;
    Ref<PayButton> openBtn, rubyBtn;
    Found<TravelElement> _element;
    Ref<Component> _elementOwner; ///< the world may go before its screens
};
