#pragma once

#include "engine/fields/Found.h"
#include "engine/ui/Image.h"
#include "game/Engine.h"

class BaseUpgradeButton;
class LocalFont;
class TravelElement;

/// Raises whichever area is the cheapest to raise, for as long as it is held.
class QuickMenu_AreaLevelUp : public Component {
public:
    FIELDS(QuickMenu_AreaLevelUp, _upgradeButton, areaIconImg, levelTxt, priceTxt, areaLevelSecValue)

    void Init();
    void UpdateMenu();
    void OnUpdateInfo();
    void OnClickLevelUp();

private:
    void _Follow(Found<TravelElement> element);

    Ref<BaseUpgradeButton> _upgradeButton;
    Ref<Image> areaIconImg;
    Ref<LocalFont> levelTxt, areaLevelSecValue;
    Ref<Object> priceTxt;

    Found<TravelElement> _element;
    bool _hasStepped = false; ///< aside, for want of an area
};
