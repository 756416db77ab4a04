#pragma once

#include "game/Engine.h"
#include "game/actors/HeartProductUnitCommonInterface.h"

/// A thing in an area that gives hearts once the player has opened it.
class HappyProductObject : public Component, public HeartProductUnitCommonInterface {
public:
    FIELDS(HappyProductObject, dataId, openUIPosObj, heartEffectAttactTr, closedLook, openLook)

    int dataId = 0; ///< of HeartObjectData

    /// Shows whether it is open; the next to open gets an icon that leads to its popup.
    void Init();
    void ShowLook(bool isOpen);
    void OnClickOpenHappyProductObjUI();
    void ShowDoubleHeartEffect() override;

private:
    void onStart() override;
    bool _ShowOwnLook();

    Ref<Object> openUIPosObj, heartEffectAttactTr, closedLook, openLook;
};
