// Actions that block touches, point, and wait for the touch that they mean.

#include "engine/device/Window.h"
#include "engine/math/Random.h"
#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/lobby/MenuUI.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/icons/WorldIconHeartSlot.h"
#include "game/travelers/screens/TargetViewDetailUI.h"
#include "game/tutorial/TouchChecker.h"
#include "game/tutorial/TutorialConditions.h"
#include "game/tutorial/TutorialUI.h"
#include "game/tutorial/actions/TutorialBasicAction.h"
#include "game/tutorial/screens/Places.h"
#include "game/tutorial/screens/TutorialGuideHand.h"
#include "game/ui/UIManager.h"

namespace Fernhollow::Tutorial {

class TutorialBlockOnTouchAction : public TutorialInstantAction {
public:
    FIELDS(TutorialBlockOnTouchAction, blockOn, blockTouchTag)

private:
    // Given blockOn, the tagged control loses its touch; otherwise it gets it back. The action
    // ends in the same call, so the state outlasts it until something switches it again.
    void Do() override { blockOn ? Overlay().TouchOff(blockTouchTag) : Overlay().TouchOn(blockTouchTag); }

    bool blockOn = false;
    std::string blockTouchTag;
};
COMPONENT(TutorialBlockOnTouchAction)

class TutorialBlockTouchAction : public TutorialInstantAction {
public:
    FIELDS(TutorialBlockTouchAction, offAllBlock)

private:
    // The flag reads the other way round from the class name: left at false it blocks every touch,
    // and true lifts the blocks.
    void Do() override { offAllBlock ? Overlay().ReturnAllTouchsOn() : Overlay().BlockAllTouchs(); }

    bool offAllBlock = false;
};
COMPONENT(TutorialBlockTouchAction)

/// Lets one control be touched, once. It gives up on one that stays hidden for `patience` seconds.
class TutorialTouchAction : public TutorialBasicAction {
public:
    FIELDS(TutorialTouchAction, touchObjTag, uiType, touchActions, patience)

private:
    void Perform() override {
        // The touch is let through before the checker is set. If the checker cannot take the tag,
        // the action is reported and ended at once, and the watch is not begun.
        Overlay().TouchOn(touchObjTag);
        if (!Listen()) return GiveUp(touchObjTag);
        _watch = Follow(Find());
    }

    Ref<Object> Find() { return Overlay().GetTutorialObj(touchObjTag, true, uiType); }
    // Asks with the same tag and screen as Find, so the checker and the watch mean the same
    // control. Follow calls it again on each frame.
    bool Listen() { return _checker.SetInTutorial(touchObjTag, true, uiType, {this, &TutorialTouchAction::OnTouch}); }

    Routine Follow(Ref<Object> control) {
        // The count is of unbroken absence. With a patience of 2, a control that is away for 1.5
        // seconds and then back for one frame sets it to 0, and has 2 whole seconds again. With a
        // patience of 0 the body does not run at all, and the action gives up.
        for (float gone = 0; gone < patience; co_await nextFrame()) {
            // The control is looked up anew each frame, as a screen that is rebuilt may put
            // another object under the same tag. The one of the frame before is kept, to tell
            // whether it has changed.
            Ref<Object> before = std::exchange(control, Find());
            // Listen has to come first: when it fails, the control is not touched, and it may well
            // be null then.
            const bool isThere = Listen() && control->active();
            gone = isThere ? 0 : gone + clocks().delta();
            if (!isThere) continue;
            if (before != control) Overlay().Repoint(before, *control);
            scrollIntoView(*control); // its list may have become shorter
        }
        // The checker is cancelled before the action gives up, so that a late touch does not run
        // OnTouch for an action that has ended.
        _checker.Cancel();
        Overlay().TouchOff(touchObjTag);
        GiveUp(touchObjTag);
    }

    void OnTouch() {
        // The watch stops first. A touch often closes the screen that holds the control, and the
        // watch would count that as absence and end the action a second time.
        _watch.stop();
        // These start before EndAction, so they are under way when the end callback lets others go
        // on.
        startAll(touchActions);
        Overlay().TouchOff(touchObjTag);
        EndAction();
    }

    void onDisable() override {
        TutorialBasicAction::onDisable();
        // The checker is not one of the message listeners that the base drops, so it is cancelled
        // here.
        _checker.Cancel();
    }

    std::string touchObjTag;
    E_UIType uiType = E_UIType::MenuUI;
    Actions touchActions;
    float patience = 2;
    TouchChecker _checker;
    Routine _watch;
};
COMPONENT(TutorialTouchAction)

static bool isCameraAtRest() {
    return CameraManager::Instance()->CurrentCamera()->cameraStateType() == CameraStateType::Normal;
}

/// One whose hand goes when it ends.
class TutorialHandAction : public TutorialBasicAction {
public:
    FIELDS(TutorialHandAction, handOffset, delayToShow)

    void EndAction() override {
        // The hand goes before the end is reported, as the end callback may start an action that
        // shows a hand of its own.
        CloseHand();
        TutorialBasicAction::EndAction();
    }

protected:
    void PointAt(Object& target, bool is3D, Vec2 inverse = {}) {
        _target = &target;
        _guideHand = &Overlay().ShowGuideHand(is3D, &target, handOffset, inverse, delayToShow);
        // A second call, as for the next heart, would otherwise leave two routines that both move
        // the camera.
        _looking.stop();
        // A control fixed to the screen needs no camera, so its hand is not held back. A thing of
        // the world, or an icon that follows one, goes on to KeepInView, which lets the hand go.
        if (!is3D && !target.findAbove<WorldPositionFollow>()) return;
        _guideHand->isHeldBack = true;
        _looking = KeepInView(is3D);
    }
    /// One that was closed from outside may be another's by now.
    void CloseHand() {
        // Emptying the reference makes a second call harmless, and tells KeepInView to end at its
        // next check. The hand is closed only while it still points at the target that was given
        // here.
        if (auto hand = std::exchange(_guideHand, nullptr); hand && hand->Target() == _target) hand->Close();
    }

private:
    /// Begins once the camera is back from any close view, and what follows the world over a screen has its place.
    /// Later the guest may walk out of the picture, or the player drag it away.
    Routine KeepInView(bool is3D) {
        constexpr float glance = 2;
        // The first round asks for the place to be brought into view in any case, and
        // bringIntoView decides whether a move is needed. Later rounds, after 2 seconds of game
        // time each, ask only when the place has left the window: at x = 1100 in a window 1000
        // wide, for instance.
        for (bool isSeen = false;; isSeen = true) {
            co_await until(isCameraAtRest);
            co_await nextFrame();
            // Both may have gone during the waits above, so they are checked before the target is
            // used.
            if (!_guideHand || !_target) co_return;
            const Vec3 place =
                is3D ? _target->transform().position() : _target->findAbove<WorldPositionFollow>()->TargetPosition();
            // The wider test of the later rounds keeps the camera from following each small step
            // of the guest.
            if (!isSeen || !Area{{}, window().size()}.contains(seenAt(place))) bringIntoView(place);
            co_await until(isCameraAtRest);
            // Checked again, as the hand may have been closed while the camera moved.
            if (_guideHand) _guideHand->isHeldBack = false;
            co_await gameSeconds(glance);
        }
    }

    Vec3 handOffset;
    float delayToShow = 0;
    Ref<TutorialGuideHand> _guideHand;
    Ref<Object> _target;
    Routine _looking;
};

/// Points at a control until the connected action has ended, or at `showCnt` hearts one after another.
class TutorialEmphasisAction : public TutorialHandAction {
public:
    FIELDS(TutorialEmphasisAction, isFor3DHeartIcon, showCnt, touchObjTag, uiType, _connectedTouchAction, handInverse)

private:
    void Perform() override {
        if (isFor3DHeartIcon) {
            // Counts from zero each time it starts, so a page that is run again shows all its
            // hearts. No hand is shown until the first heart appears.
            _currentCnt = 0;
            _messages.Listen(this, &TutorialEmphasisAction::OnHeartAppear);
            _messages.Listen(eMESSAGE_CODE::TravelHeartDisappear, this, &TutorialEmphasisAction::OnHeartDisappear);
        } else if (Ref<Object> control = FindOrGiveUp(touchObjTag, true, uiType)) {
            scrollIntoView(*control);
            PointAt(*control, false, handInverse);
            // This replaces both callbacks that the other action had, and its end now ends this
            // one. With no connected action, the hand stays until something else ends this one.
            if (_connectedTouchAction) _connectedTouchAction->SetActions({}, {this, &TutorialBasicAction::EndAction});
        }
    }

    void OnHeartAppear(const Message::TravelHeartAppear& heart) {
        for (const auto& icon : UIManager::Instance().menuUI->object().findAll<WorldIconHeartSlot>()) {
            if (icon->Target() != heart.target) continue;
            // The former hand is closed first, since PointAt overwrites the reference to it.
            CloseHand();
            PointAt(icon->object(), false, handInverse);
            // Counts hearts that were pointed at. A heart without an icon in the menu is passed
            // over.
            _currentCnt++;
            return;
        }
    }

    // The count is compared when a heart goes, so the last one keeps its hand until then. With a
    // showCnt of 2, the first to go closes the hand at 1, and the second ends the action at 2.
    // Which heart went is not looked at.
    void OnHeartDisappear() { _currentCnt >= showCnt ? EndAction() : CloseHand(); }

    bool isFor3DHeartIcon = false;
    int showCnt = 1;
    std::string touchObjTag;
    E_UIType uiType = E_UIType::MenuUI;
    OptionalRef<TutorialTouchAction> _connectedTouchAction;
    Vec2 handInverse;
    int _currentCnt = 0;
};
COMPONENT(TutorialEmphasisAction)

class TutorialCloseEmphasisAction : public TutorialInstantAction {
public:
    FIELDS(TutorialCloseEmphasisAction)

private:
    void Do() override { Overlay().CloseAllGuideHand(); }
};
COMPONENT(TutorialCloseEmphasisAction)

/// Darkens all but a control. It does not end, unless there is none.
class TutorialEmphasisBoxAction : public TutorialBasicAction {
public:
    FIELDS(TutorialEmphasisBoxAction, enableMaskBtn, objTag, uiType, isButtonActionOn, isAutoSize, autoSizeRate, pivot,
           offSet, boxSize, fullXsizeOn)

private:
    void Perform() override {
        Ref<Object> control = FindOrGiveUp(objTag, true, uiType);
        if (!control) return;
        // With isAutoSize, a control of 200 by 80 and a rate of 1.5 gives 300 by 120, and boxSize
        // is not used.
        Vec2 size = isAutoSize ? control->transform().size() * autoSizeRate : boxSize;
        // Comes after the size is chosen, so the full width wins over either way of sizing, and
        // the height is kept.
        if (fullXsizeOn) size.x = Overlay().transform().size().x;
        Overlay().ShowBlockMask(enableMaskBtn, size, pivot, control, offSet);
        // The mask is given the click of the control's own button, so whatever that button does
        // happens as usual. A control without a button just gets the mask.
        if (Ref<Button> button = control->get<Button>(); button && isButtonActionOn)
            Overlay().SetBlockMaskAction({button, [button] { button->click(); }});
    }

    bool enableMaskBtn = true;
    std::string objTag;
    E_UIType uiType = E_UIType::MenuUI;
    bool isButtonActionOn = false, isAutoSize = false;
    float autoSizeRate = 1;
    Vec2 pivot{0.5f, 0.5f}, offSet, boxSize;
    bool fullXsizeOn = false;
};
COMPONENT(TutorialEmphasisBoxAction)

/// It does not end.
class TutorialEmphasisBoxCloseAction : public TutorialBasicAction {
public:
    FIELDS(TutorialEmphasisBoxCloseAction)

private:
    void Perform() override { Overlay().CloseBlockMask(); }
};
COMPONENT(TutorialEmphasisBoxCloseAction)

/// Points at a thing of the world.
class TutorialWorldTouchAction : public TutorialHandAction {
public:
    FIELDS(TutorialWorldTouchAction, afterTouchAction)

    void EndAction() override {
        TutorialHandAction::EndAction();
        // Starts after the end has been reported. As GiveUp ends through EndAction too, it also
        // starts when there was nothing to point at.
        if (afterTouchAction) afterTouchAction->StartAction();
    }

private:
    OptionalRef<TutorialBasicAction> afterTouchAction;
};

/// Points at a treasure box until one is opened, or that one has gone.
class TutorialTreasureBoxTouchAction : public TutorialWorldTouchAction {
public:
    FIELDS(TutorialTreasureBoxTouchAction)

    void EndAction() override {
        // Opening a box may also make it vanish. Without this stop, the watch would then end the
        // action once more.
        _watch.stop();
        TutorialWorldTouchAction::EndAction();
    }

private:
    void Perform() override {
        constexpr const char* boxTag = "Tag_TreasureBox";
        std::vector<Object*> boxes;
        for (const Ref<Object>& scene : scenes().all())
            scene->search(Hidden::Skip, [&](Object& object) {
                if (object.tag() == boxTag) boxes.push_back(&object);
                // Goes on after a find, so that the list holds all the boxes that are shown.
                return false;
            });
        // Has to come before the draw, which needs at least one box. With 3 boxes the index is 0,
        // 1 or 2.
        if (boxes.empty()) return GiveUp(boxTag);
        Object& box = *boxes[size_t(dice().below(int(boxes.size())))];
        PointAt(box, true);
        // Any box that is opened will do, not just the one pointed at. EndAction is virtual, so
        // this still reaches the override above that stops the watch.
        _messages.Listen(eMESSAGE_CODE::OpenTreasureBox, this, &TutorialBasicAction::EndAction);
        _watch = EndWith(&box);
    }

    Routine EndWith(Ref<Object> box) {
        co_await until([&] { return !box || !box->active(); });
        EndAction();
    }

    Routine _watch;
};
COMPONENT(TutorialTreasureBoxTouchAction)

/// Points at a traveler until it is looked at.
class TutorialTreavelerTouchAction : public TutorialWorldTouchAction {
public:
    FIELDS(TutorialTreavelerTouchAction, isFirstActor)

private:
    void Perform() override {
        const TravelerController& roster = *TravelerController::Instance();
        auto traveler = isFirstActor ? roster.GetFirstActor() : roster.GetLastInvitedActor();
        // The report has an empty tag, as travelers are not looked up by one.
        if (!traveler) return GiveUp("");
        PointAt(traveler->object(), true);
        WaitForLook(traveler->actorId);
    }

    Routine WaitForLook(int actorId) {
        constexpr E_UIType closeView = E_UIType::TargetViewDetailUI;
        const UIManager& screens = UIManager::Instance();
        co_await until([&] {
            // Whether the screen is open is asked first, so its traveler is read only while it
            // shows one.
            return screens.IsActivated(closeView) &&
                   screens.GetUI<TargetViewDetailUI>(closeView)->GetTargetActorId() == actorId;
        });
        // Lets the frame finish in which the view was found open, before the end callback and the
        // next action run.
        co_await endOfFrame();
        EndAction();
    }

    bool isFirstActor = true;
};
COMPONENT(TutorialTreavelerTouchAction)

} // namespace Fernhollow::Tutorial
