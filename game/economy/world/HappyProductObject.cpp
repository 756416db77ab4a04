/*
 * Links an object in the world with its controller, its two looks and its popup. onStart registers
 * it and shows the look that fits the player's data. Init goes further: an open one is added to
 * the controller's open ones, and one that is ready gets an icon whose click leads to the popup.
 */
#include "game/economy/world/HappyProductObject.h"

#include "engine/particles/Emitter.h"
#include "game/economy/HappyObjectController.h"
#include "game/framework/MessageSender.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ValueParams.h"
#include "game/ui/params/WorldIconInfo.h"

COMPONENT(HappyProductObject)

void HappyProductObject::onStart() {
    auto objects = HappyObjectController::Instance();
    if (!objects) return;
    objects->AddHappyProductObject(*this);
    _ShowOwnLook();
}

/// Whether it is open.
bool HappyProductObject::_ShowOwnLook() {
    // The player's data decides here, while ShowLook can put on either look without changing that
    // data.
    bool isOpen = LocalUserInfo::Instance()->IsOpenedHappyProductObject(dataId);
    ShowLook(isOpen);
    return isOpen;
}

void HappyProductObject::ShowLook(bool isOpen) {
    closedLook->setShown(!isOpen);
    openLook->setShown(isOpen);
}

void HappyProductObject::Init() {
    HappyObjectController& objects = *HappyObjectController::Instance();
    // An open one is done at this point and gets no icon.
    if (_ShowOwnLook()) return objects.AddOpenHappyProductObject(*this);
    // One that the player has seen at a friend's is known here before its own area opens.
    if (!objects.CanShowReadyUI(dataId) || !object().active()) return;
    // The icon is placed by openUIPosObj. Its click drops the slot it is handed, as the popup
    // needs only dataId.
    MessageSender::Instance().AddWorldIconSlot(WorldIcon::E_IconType::HeartProductObj, openUIPosObj,
                                               {this, [this](Ref<WorldIconSlot>) { OnClickOpenHappyProductObjUI(); }});
}

void HappyProductObject::OnClickOpenHappyProductObjUI() {
    UIManager::Instance().Show(E_UIType::HappyProductObjOpenUI, UI::UIParamInt{dataId});
}

// The emitter is looked up from heartEffectAttactTr at each call, so one must be found there.
void HappyProductObject::ShowDoubleHeartEffect() { heartEffectAttactTr->find<Emitter>()->play(); }
