/*
 * Turns a tap on a traveler into a camera move or a screen. Two static Tappable objects, one for
 * normal play and one for visits to a friend, share findActor to pick what was hit, then lead to
 * meet or visit. Both of these ask mayLookAt before they go on to the view.
 */
#include "game/actors/AstarAI.h"
#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/camera/Tappable.h"
#include "game/camera/TargetViewCamera.h"
#include "game/camera/TouchManager.h"
#include "game/framework/MessageSender.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/TravelerParams.h"

// What a tap on a traveler does.

using Pebblestone::Actor::BaseActor;

static void lookAt(BaseActor& actor) {
    CameraManager::Instance()->targetViewController->StartTargetView(TargetViewTargetType::Traveler, actor.object(),
                                                                     actor.get<AstarAI>()->targetViewOffset);
}

// The actor already in view is refused, but another one passes even during a view, so the player
// can go from one to the next.
static bool mayLookAt(const BaseActor& actor) {
    TargetViewController& view = *CameraManager::Instance()->targetViewController;
    return view.isTargetTouch && !(view.IsTargetView() && view.targetActor == &actor);
}

static void visit(BaseActor& actor) {
    if (!mayLookAt(actor)) return;
    MessageSender::Instance().SetSocialTargetView(&actor);
    lookAt(actor);
    // Comes after lookAt, so that the camera asked for is the one of the view just started.
    CameraManager::Instance()->targetViewController->CurrentTargetViewCamera().FocusOnTarget();
}

static void meet(BaseActor& actor) {
    // Set before the checks, so HitTr names the tapped object even when nothing else follows.
    TouchManager::Instance()->HitTr = &actor.object();
    UIManager& screens = UIManager::Instance();
    if (!mayLookAt(actor) || !LocalUserInfo::Instance()->KnowsTheCamp()) return;
    if (screens.IsTutorialOn && !screens.tutorialUI->CanTouchTargetInTutorial(actor.actorId)) return;
    // Under PictureUI the camera turns, but no detail screen opens.
    if (screens.IsActivated(E_UIType::PictureUI)) return lookAt(actor);
    screens.Show(E_UIType::TargetViewDetailUI,
                 UI::UIParamTargetView{.pathInType = TargetViewPathInType::Direct, .baseActor = &actor});
}

// Accepts only objects with a BaseActor, which is why the handlers below dereference it unchecked.
static Ref<Object> findActor(const Ray& ray) {
    return Tappable::nearest(ray, [](const Object& object) { return bool(object.get<BaseActor>()); });
}

static const Tappable ownTraveler(GamePlayMode::Normal, Tappable::Rank::Actor, findActor, [](Object& tapped) {
    if (TouchManager::Instance()->IsTravelerCanTouch()) meet(*tapped.get<BaseActor>());
});

static const Tappable friendsTraveler(GamePlayMode::VisitFriend, Tappable::Rank::Actor, findActor,
                                      [](Object& tapped) { visit(*tapped.get<BaseActor>()); });
