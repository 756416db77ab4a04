#include "game/camera/WorldTaps.h"

#include "engine/physics/Physics.h"
#include "game/camera/CameraManager.h"
#include "game/camera/TargetViewCamera.h"
#include "game/camera/TouchManager.h"
#include "game/data/DefsLayer.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/items/TreasureElement.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/AstarAI.h"
#include "game/travelers/BaseActor.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/TravelerParams.h"

using Pebblestone::Actor::BaseActor;
namespace ConstantValue = DefsValue::ConstantValue;

static constexpr float reach = 200;

static bool isOfflineBox(const Object& object) { return object.tag() == ConstantValue::TAG_OFFLINEBOX; }
static bool isTreasure(const Object& object) { return object.tag() == ConstantValue::TAG_TREASUREBOX; }
static bool isActor(const Object& object) { return bool(object.get<BaseActor>()); }

/// Of all that lies below a pixel the nearest of the first kind that is there at all.
static Ref<Object> findKind(const Ray& ray, std::initializer_list<bool (*)(const Object&)> kinds) {
    const std::vector<RayHit> hits = physics().castRayThrough(ray, reach);
    for (auto isKind : kinds)
        for (const RayHit& hit : hits)
            if (isKind(hit.collider->object())) return &hit.collider->object();
    return nullptr;
}

static Ref<Object> findDecoration(const Ray& ray) {
    LayerMask layers = 0;
    for (const char* name : {DefsLayer::DecoObject, DefsLayer::DecoObjectFloor, DefsLayer::SelectDeco})
        layers |= layerBit(layerNamed(name));
    auto hit = physics().castRay(ray, reach, layers);
    return hit ? &hit->collider->object() : nullptr;
}

Ref<Object> WorldTaps::_Find(Vec2 pixel) {
    auto game = GamePlayManager::Instance();
    auto cameras = CameraManager::Instance();
    if (!game || !cameras || !game->IsGamePlay()) return nullptr;
    const Ray ray = cameras->mainCamera()->rayAt(pixel);
    switch (game->PlayMode()) {
    case GamePlayMode::Normal: return findKind(ray, {isOfflineBox, isTreasure, isActor});
    case GamePlayMode::VisitFriend: return findKind(ray, {isActor});
    case GamePlayMode::DecoObject: return findDecoration(ray);
    default: return nullptr;
    }
}

void WorldTaps::Release(Vec2 pixel) {
    Ref<Object> pressed = std::exchange(_touchedObj, nullptr);
    if (pressed && _Find(pixel) == pressed) _Act(*pressed);
}

// What happens then

static void lookAt(BaseActor& actor) {
    CameraManager::Instance()->targetViewController->StartTargetView(TargetViewTargetType::Traveler, actor.object(),
                                                                     actor.get<AstarAI>()->targetViewOffset);
}

static bool mayLookAt(const BaseActor& actor) {
    TargetViewController& view = *CameraManager::Instance()->targetViewController;
    return view.isTargetTouch && !(view.IsTargetView() && view.targetActor == &actor);
}

static void visit(BaseActor& actor) {
    if (!mayLookAt(actor)) return;
    MessageSender::Instance().SetSocialTargetView(&actor);
    lookAt(actor);
    CameraManager::Instance()->targetViewController->CurrentTargetViewCamera().FocusOnTarget();
}

static void meet(BaseActor& actor) {
    TouchManager::Instance()->HitTr = &actor.object();
    UIManager& screens = UIManager::Instance();
    if (!mayLookAt(actor) || !LocalUserInfo::Instance()->IsClearedTutorial(8)) return;
    if (screens.IsTutorialOn && !screens.tutorialUI->CanTouchTargetInTutorial(actor.actorId)) return;
    if (screens.IsActivated(E_UIType::PictureUI)) return lookAt(actor);
    screens.Show(E_UIType::TargetViewDetailUI,
                 UI::UIParamTargetView{.pathInType = TargetViewPathInType::Direct, .baseActor = &actor});
}

void WorldTaps::_Act(Object& tapped) {
    const GamePlayMode mode = GamePlayManager::Instance()->PlayMode();
    const bool isOn = TouchManager::Instance()->IsTravelerCanTouch();
    if (isOfflineBox(tapped)) {
        InventoryController::Instance()->OpenOfflineTreasureUI();
    } else if (isTreasure(tapped)) {
        if (auto treasure = tapped.get<TreasureElement>()) treasure->GetTreasure();
    } else if (mode == GamePlayMode::VisitFriend) {
        visit(*tapped.get<BaseActor>());
    } else if (isOn && mode == GamePlayMode::DecoObject) {
        DecoObjectController::Instance()->SelectDecoObject(tapped);
    } else if (isOn) {
        meet(*tapped.get<BaseActor>());
    }
}
