#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Panel.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/effects/WorldPositionFollow.h"

class TravelElement;

/// The badge over the area that opens next. It is green and hops while the player can pay, in one way or the other.
class TravelStatusUI_Open : public WorldPositionFollow {
public:
    FIELDS(TravelStatusUI_Open, _ableFontColor, _disableFontColor, _bg, _icon, _tfPrice, _material, _needMaterialIcon,
           _txtNeedMaterial)
    OPERATIONS(TravelStatusUI_Open, OnClickOpenTravelSellUI)

    void SetInfo(TravelElement& element);
    void OnUpdateInfo();
    void OnClickOpenTravelSellUI();

private:
    bool _CheckCanUpgrade() const;
    void _ShowLook(bool canOpen);

    Color _ableFontColor, _disableFontColor;
    Ref<Panel> _bg;
    Ref<Image> _icon, _needMaterialIcon;
    Ref<Object> _material;
    Ref<LocalFont> _tfPrice, _txtNeedMaterial;

    TravelElement* _travelElement = nullptr;
    std::optional<bool> _bCurrentOpenAble;
};
