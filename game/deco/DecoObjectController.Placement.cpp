/*
 * Takes a decoration from selection through dragging and turning to being built or taken back.
 * Rays find where it can stand, and every move ends in _CheckOutBoundPlace, whose verdict the
 * element keeps and both building methods ask for. What stands on the selected one is gathered in
 * _load at selection and goes along until UnSelectDecoObject empties it. After a build the next
 * copy is selected beside the last, so a row can be laid without going back to the list. Taking a
 * floor away lets down what it carried.
 */
#include "game/deco/DecoObjectController.h"

#include "engine/nav/Navigation.h"
#include "engine/particles/Emitter.h"
#include "engine/physics/Physics.h"
#include "engine/render/Footprint.h"
#include "game/camera/CameraManager.h"
#include "game/camera/TargetViewCamera.h"
#include "game/data/DefsLayer.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/DecoObject.h"
#include "game/framework/MessageSender.h"
#include "game/framework/localization/Phrase.h"
#include "game/framework/sound/SoundManager.h"
#include "game/quests/QuestController.h"
#include "game/state/LocalUserInfo.h"

// Taking a decoration up, moving it and setting it down.

using DefsQuest::E_QuestTermType;

// Meets a single layer, so whatever lies on other layers is not in the ray's way.
static std::optional<RayHit> castAt(const char* layer, const Ray& ray, float reach = 200) {
    return physics().castRay(ray, reach, layerBit(layerNamed(layer)));
}

static Ray fromAbove(Vec3 point, float height = 10) { return {point + Vec3{0, height, 0}, {0, -1, 0}}; }

static bool isWalkedOn(Vec3 point) {
    // A point counts as walked on if the navigation has ground less than 0.5 away.
    auto land = navigation().nearest(point);
    return land && land->distance < 0.5f;
}

/// Where the ray lets the thing stand.
static std::optional<Vec3> standFor(const DecoObject& thing, const Ray& ray) {
    // Only things made to be put down look for a table, and they prefer it to the ground beneath.
    if (auto floor = thing.IsPutDownObject() ? castAt(DefsLayer::DecoObjectFloor, ray) : std::nullopt) {
        // Tables may be round, and nothing stands over their edge.
        const DecoObject& table = *floor->collider->object().findAbove<DecoObject>();
        // The thing's long side is set against the table's short side, so it fits whichever way
        // either is turned. A table of 2 by 1.5 and a thing of 0.5 by 0.3 leave 1.5 - 0.5 = 1.
        const float room = std::min(table.size.x, table.size.y) - std::max(thing.size.x, thing.size.y);
        const Vec3 middle = table.transform().position() + Vec3{0, table.height, 0};
        const Vec3 way{floor->point.x - middle.x, 0, floor->point.z - middle.z};
        // Half the room is how far the thing may stand from the middle. With a room of 1 and a hit
        // 2 away, the way is cut to a quarter, which is 0.5. A nearer hit is kept, and a thing too
        // large for the table goes to its middle. The 0.001 prevents a division by zero when the
        // middle itself is hit.
        return middle + way * std::min(1.f, std::max(room, 0.f) / 2 / std::max(length(way), 0.001f));
    }
    auto ground = castAt(DefsLayer::DecoGround, ray);
    return ground && isWalkedOn(ground->point) ? std::optional(ground->point) : std::nullopt;
}

/// Beaches and the bed of the sea are one piece with the land, so a corner must also lie about as high as the rest.
static bool isOnGround(const DecoObject& thing) {
    constexpr float slope = 0.6f;
    // Starts 2 above the point and sees only the land, so for a thing on a table it measures the
    // ground under the table.
    auto below = [](Vec3 point) { return castAt(DefsLayer::DecoGround, fromAbove(point, 2), 20); };
    auto middle = below(thing.transform().position());
    return middle && std::ranges::all_of(thing.Corners(), [&](Vec3 corner) {
               auto ground = below(corner);
               return ground && std::abs(ground->point.y - middle->point.y) < slope;
           });
}

/// What belongs to a place, like its campfire, stands where nobody walks.
static bool isOnFreeLand(const DecoObject& thing) {
    constexpr float step = 0.5f, reach = 0.5f;
    const Vec2 half = thing.size / 2;
    // At least one step each way, so both edges are tested and nothing is divided by zero. A side
    // of 1 gives 3 steps and 4 points, about 0.33 apart.
    const int columns = int(thing.size.x / step) + 1, rows = int(thing.size.y / step) + 1;
    for (int column = 0; column <= columns; column++)
        for (int row = 0; row <= rows; row++) {
            const Vec3 point = thing.transform().toWorld({thing.size.x * float(column) / float(columns) - half.x, 0,
                                                          thing.size.y * float(row) / float(rows) - half.y});
            auto land = navigation().nearest(point);
            // Compares only the horizontal distance, because a thing on a table stands well above
            // the land.
            if (!land || length(Vec2{land->point.x - point.x, land->point.z - point.z}) > reach) return false;
        }
    return true;
}

/// Whether the one stands on top of the other.
static bool carries(const DecoObjectElement& floor, const DecoObjectElement& thing) {
    const Ref<DecoObject> body = floor.Object(), top = thing.Object();
    if (!floor.IsBuild() || floor.BuildAreaId() != thing.BuildAreaId() || !body || !body->hasFloor || !top ||
        !top->IsPutDownObject())
        return false;
    // Turns the offset back by the floor's rotation, so that it can be compared with the
    // footprint. Only the thing's middle has to lie over the floor, and its base within 0.05 of
    // the floor's top.
    const Vec3 place = Quat::euler(0, -floor.Rotation(), 0) * (thing.Position() - floor.Position());
    return std::abs(place.x) <= body->size.x / 2 && std::abs(place.z) <= body->size.y / 2 &&
           std::abs(place.y - body->height) < 0.05f;
}

// Selecting

void DecoObjectController::SelectDecoObject(Object& touched) {
    auto body = touched.findAbove<DecoObject>();
    // A body without an element can't be edited, so touching it does nothing.
    if (!body || !body->Element() || !_dicSellHelper.empty()) return;
    playSound("tap-sound");
    SelectDecoObject(*body->Element());
}

void DecoObjectController::TakeUp(int id) {
    MessageSender& messages = MessageSender::Instance();
    // The refusals go in order: no copy left, too many built, not allowed in this area. Only the
    // first also drops the present selection.
    Ref<DecoObjectElement> copy = _Copies(id).GetFirstDecoObjectElement();
    if (!copy) {
        UnSelectDecoObject(false);
        messages.DecoObjectNoticeNotHave(id);
    } else if (IsMaxBuild()) {
        messages.DecoObjectNoticeTotalBuild(id);
    } else if (copy->TableData().func_type != DecoObjectFuncType::Deco &&
               DecoModeController::Instance()->SelectedAreaId() > 0 &&
               LocalUserInfo::Instance()->IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_DECO_END)) {
        messages.DecoObjectNoticeAlarm("local_deco_set_up_limit_desc");
    } else {
        SelectDecoObject(*copy);
    }
}

void DecoObjectController::SelectDecoObject(DecoObjectElement& element) {
    if (_selectDecoObject == &element) return;
    // Read before unselecting, which forgets the old selection. A new decoration then appears
    // where the last one was being edited.
    const Vec3 reference = _selectDecoObject ? _selectDecoObject->Edited().position : _currentStartPos;
    // Passing true keeps the camera's target view running, as it is about to get a new target.
    UnSelectDecoObject(true);
    // The screen may turn to another area now, and with that to its ground.
    if (element.IsBuild()) DecoModeController::Instance()->ShowArea(element.BuildAreaId(), true, false);
    _ShowElement(element);
    Ref<DecoObject> body = element.Object();
    if (!body) return;

    _selectDecoObject = &element;
    body->SelectObject(true);
    // An unbuilt element carries nothing, so its load stays empty.
    for (const auto& one : _inventory.Built(element.BuildAreaId()))
        if (carries(element, *one)) {
            _load.push_back(one);
            one->Object()->SelectObject(true);
        }
    _decoObjectProjector->size = body->size + Vec2{0.3f, 0.3f}; // to be seen around what fills it
    // A built one stays where it is. A new one is dropped at the reference point, or put at the
    // start position if nothing can stand there.
    if (!element.IsBuild()) CheckDecoRaycast(fromAbove(reference), true);
    _CheckOutBoundPlace();
    CameraManager::Instance()->targetViewController->StartOffsetTargetView(TargetViewTargetType::DecoObject,
                                                                           body->object(), {0, 2.2f, 0});
    MessageSender::Instance().SelectDecoObject(element.Idx());
}

void DecoObjectController::UnSelectDecoObject(bool bNextSelect) {
    // The selection is emptied before anything else is called, so code that asks for it meanwhile
    // finds none.
    Ref<DecoObjectElement> element = std::exchange(_selectDecoObject, nullptr);
    if (!element) return;
    element->UnSelectObject();
    if (auto body = element->Object()) body->SelectObject(false);
    // One that was never built has no place in the world, so its body is given back.
    if (!element->IsBuild()) _ReturnDecoObject(element->Object());
    for (const auto& one : std::exchange(_load, {})) {
        one->UnSelectObject();
        one->Object()->SelectObject(false);
    }
    // Ends the row. _SelectNextDecoObject therefore sets this again after it has selected the next
    // copy.
    _prevSelectPosition.reset();
    _decoObjectProjector->object().hide();

    TargetViewController& view = *CameraManager::Instance()->targetViewController;
    view.SetPauseTargetCamera(false);
    view.CurrentTargetViewCamera().SetDecoMove(false);
    if (!bNextSelect) view.StopTargetView();
    MessageSender::Instance().UnSelectDecoObject(element->Idx());
}

// Moving

void DecoObjectController::CheckDecoRaycast(const Ray& ray, bool bStartPosition) {
    if (!_selectDecoObject) return;
    // While dragging, a ray that finds no place leaves the decoration where it is. At the start it
    // needs some place, so the start position is taken, and the data isn't marked as changed.
    if (auto stand = standFor(*_selectDecoObject->Object(), ray); stand || bStartPosition)
        _UpdateSelectObjectPosition(stand.value_or(_currentStartPos), !bStartPosition);
}

void DecoObjectController::_UpdateSelectObjectPosition(Vec3 position, bool bChangeData) {
    _selectDecoObject->SetPosition(position, bChangeData);
    // The load has to move before the check, or a table could be found to overlap with what it has
    // just left behind.
    _MoveLoad();
    _CheckOutBoundPlace();
}

void DecoObjectController::UpdateSelectObjectRotation(float value) {
    if (!_selectDecoObject) return;
    _selectDecoObject->SetRotation(value, true);
    _MoveLoad();
    _CheckOutBoundPlace();
}

/// The selected one hovers as soon as it is moved or turned, and what stands on it goes along.
void DecoObjectController::_MoveLoad() {
    const DecoObjectElement& floor = *_selectDecoObject;
    floor.Object()->Lift(true);
    // Turn and offset are measured from the built pose to the edited one, not from the last step,
    // so many small moves don't add up their errors.
    const float turn = floor.Edited().rotation - floor.Rotation();
    for (const auto& one : _load) {
        const Vec3 place = Quat::euler(0, turn, 0) * (one->Position() - floor.Position());
        one->SetPosition(floor.Edited().position + place, false);
        // Keeps the angle between -180 and 180: 170 turned by 90 gives 260, which becomes -100.
        one->SetRotation(std::remainder(one->Rotation() + turn, 360.f), false);
        one->Object()->Lift(true);
    }
}

void DecoObjectController::_CheckOutBoundPlace() {
    const DecoObject& body = *_selectDecoObject->Object();
    const bool fits =
        isOnGround(body) && isOnFreeLand(body) &&
        std::ranges::none_of(_activeDecoObjects, [&](auto& other) { return body.Overlaps(*other.second); });
    _selectDecoObject->UpdateFit(fits);
    _decoObjectProjector->color = fits ? _ableColor : _disableColor;
    _decoObjectProjector->transform().setPose(body.transform().position(), body.transform().rotation());
    _decoObjectProjector->object().show();
}

// Setting down

/// A path that crosses another, or a rug on it, lies on top, so that they don't flicker through each other.
void DecoObjectController::_LayOnOthers() {
    const DecoObject& body = *_selectDecoObject->Object();
    // Each pass lifts it by its own height until it lies clear. One of height 0.02 over a path of
    // 0.05 rises to 0.02, 0.04 and 0.06, and stops there. The height must be above zero for this
    // to end. Solid and walkable bodies don't cross, so they aren't raised.
    while (std::ranges::any_of(_activeDecoObjects, [&](auto& other) { return body.Crosses(*other.second); }))
        _selectDecoObject->SetPosition(_selectDecoObject->Edited().position + Vec3{0, body.height, 0}, false);
}

// The callers have checked that it may be built. The final height has to be found before Build,
// and the drop comes after it.
void DecoObjectController::_Commit(int areaId) {
    DecoObjectElement& element = *_selectDecoObject;
    _LayOnOthers();
    element.Build(areaId);
    element.Object()->Lift(false);
    _decoObjectProjector->object().hide(); // it would paint over a path that lies there
    for (const auto& one : _load) {
        one->Build(areaId);
        one->Object()->Lift(false);
    }
    _buildEffect->transform().setPosition(element.Position());
    // The effect grows with the longer side, but never falls below its normal size.
    _buildEffect->transform().setLocalScale(std::max({element.Object()->size.x, element.Object()->size.y, 1.f}));
    // Waits for the drop to end, so that sound and dust come with the landing.
    GamePlayManager::Instance()->CallAfterDelay(DecoObject::dropSeconds, {this, [this] {
                                                                              _buildEffect->play();
                                                                              playSound(_buildSound);
                                                                          }});
}

void DecoObjectController::UpdateSelectObjectBuild(int areaId) {
    // Held here because _SelectNextDecoObject may replace the selection, while the quest below
    // still needs the id of what was built.
    Ref<DecoObjectElement> element = _selectDecoObject;
    if (!element || !element->IsBuildAble()) return;
    _Commit(areaId);
    MessageSender::Instance().GetDecoObject(element->Id());
    MessageSender::Instance().BuildDecoObject(element->Idx());
    _SelectNextDecoObject(*element);
    QuestController::Instance()->UpdateQuest(E_QuestTermType::DecoPlacement, 0);
    QuestController::Instance()->UpdateQuest(E_QuestTermType::AssignDecoObject, element->Id());
}

// Builds like UpdateSelectObjectBuild, but sends no build messages and advances no quests itself.
void DecoObjectController::ApplySelectObjectData(int areaId) {
    if (!_selectDecoObject || !_selectDecoObject->IsBuildAble()) return;
    _Commit(areaId);
    _SelectNextDecoObject(*_selectDecoObject);
}

/// The next copy is laid beside it, on the side to which the row has grown so far.
void DecoObjectController::_SelectNextDecoObject(const DecoObjectElement& built) {
    Ref<DecoObjectElement> next = IsMaxBuild() ? nullptr : _Copies(built.Id()).GetFirstDecoObjectElement();
    // With no further copy, or at the limit, the built one stays selected and the row ends.
    if (!next) return _prevSelectPosition.reset();
    const Vec3 last = built.Position();
    const bool growsRight = !_prevSelectPosition || last.x > _prevSelectPosition->x;
    // The body's own right points the other way when it is turned by more than 90 degrees, so the
    // side is flipped. At rotation 0 a row growing right gives 1, at 180 it gives -1, and both
    // lead towards larger x. The first copy counts as growing right.
    const float side = growsRight == (std::abs(built.Rotation()) <= 90) ? 1 : -1;
    // Worked out before the next selection, while the built one is still at hand. A width of 1
    // puts the copies 1.01 apart, so they don't touch.
    const Vec3 beside = last + built.Object()->transform().right() * (side * (built.Object()->size.x + 0.01f));

    // Turned before it is selected, so that the first check already sees it as it will stand.
    next->SetRotation(built.Rotation(), false);
    SelectDecoObject(*next);
    _prevSelectPosition = last;
    // If nothing can stand beside the last one, the copy stays where selecting it has put it.
    CheckDecoRaycast(fromAbove(beside), false);
}

// Taking back

/// What nothing carries any more comes down to the land.
void DecoObjectController::_LetDown() {
    constexpr float lowestFloor = 0.3f;
    const auto built = _inventory.Built();
    for (const auto& thing : built) {
        auto isBelow = [&](const Ref<DecoObjectElement>& floor) { return carries(*floor, *thing); };
        // Skips what has no body, what isn't made to be put down, and what some floor still
        // carries.
        if (!thing->Object() || !thing->Object()->IsPutDownObject() || std::ranges::any_of(built, isBelow)) continue;
        const Vec3 place = thing->Position();
        auto land = navigation().under(place);
        // A thing no more than 0.3 above the land is left alone. Otherwise it is built again at
        // the same spot and turn, only lower.
        if (land && place.y - land->point.y > lowestFloor)
            thing->Build(thing->BuildAreaId(),
                         {{place.x, land->point.y, place.z}, thing->Rotation(), thing->IsInteractive()});
    }
}

void DecoObjectController::UpdateSelectObjectUnBuild() {
    Ref<DecoObjectElement> element = _selectDecoObject;
    if (!element || !element->IsBuild() || element->IsHealingProduct()) return;
    // Unselecting comes first, while the element is still built, so its load is released and its
    // body isn't returned as that of a new one.
    UnSelectDecoObject(false);
    _UnBuild(*element);
    // Must follow the removal, since until then the old floor would still count as carrying its
    // things.
    _LetDown();
    _TravelerReturnPlace();
    QuestController::Instance()->UpdateQuest(E_QuestTermType::DecoPlacement, 0);
}

void DecoObjectController::UnBuildAllAreaObject(int areaId, bool bPreset) {
    UnSelectDecoObject(false);
    for (const auto& element : _inventory.Built(areaId))
        if (bPreset || !element->IsHealingProduct()) _UnBuild(*element);
    if (!bPreset) _TravelerReturnPlace();
    QuestController::Instance()->UpdateQuest(E_QuestTermType::DecoPlacement, 0);
    MessageSender::Instance().AddMaxExtendDeco();
}
