/*
 * Gives a decoration its collider, its visible state, its effect on walkers and the geometry that
 * decides whether two of them get in each other's way. SetElement ties it to its element and lets
 * it follow messages, and Remove undoes both. Lifting moves only the visible shape, while the
 * overlap tests use the component's own transform, so a hovering decoration is still measured at
 * its place. The tests work in the other's local space and so hold for turned footprints too.
 */
#include "game/deco/DecoObject.h"

#include "engine/motion/Motion.h"
#include "engine/nav/NavigationCut.h"
#include "engine/nav/WalkableGround.h"
#include "engine/physics/BoxCollider.h"
#include "game/actors/spots/DynamicSpotController.h"
#include "game/actors/spots/VIPWanderingSpot.h"
#include "game/data/CSVDataManager.h"
#include "game/data/DefsLayer.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/deco/DecoObjectElement.h"
#include "game/framework/messages/SystemMessages.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/social/HealingPointController.h"
#include "game/social/HealingPointElement.h"
#include "game/state/DecoDataInfo.h"

COMPONENT(DecoObject)

static constexpr const char* solidTag = "Tag_DecoObjectCollider";

/// Props bring cuts of their own, which nothing could switch.
void DecoObject::onRead() {
    for (const auto& cut : object().findAll<NavigationCut>())
        if (cut->name() != "_navCut") cut->object().remove(cut);
    // The box rests on the origin instead of being centred on it: with a height of 2 its centre is
    // at 1 and it reaches from 0 to 2.
    auto& box = object().add<BoxCollider>();
    box.setSize({size.x, height, size.y});
    box.setCenter({0, height / 2, 0});
}

void DecoObject::SetElement(Ref<DecoObjectElement> element) {
    _decoObjectElement = element;
    // Puts the body on its ordinary layer first, so that one used again doesn't keep the layer of
    // a selection.
    SelectObject(false);
    if (element) FollowState(element->Id());
}

void DecoObject::FollowState(int decoId) {
    _decoId = decoId;
    // Stops first, so that a second call doesn't listen twice. A model without states has nothing
    // to switch and stays silent.
    _messages.StopListening();
    if (!states) return;
    for (auto code : {eMESSAGE_CODE::UpdateDecoMakingState, eMESSAGE_CODE::UpdateHealingPointState})
        _messages.Listen(code, this, &DecoObject::_ShowState);
    _messages.Listen(this, &DecoObject::_OnDayTimeChange);
    _ShowState();
}

// The element is told while it is still known. Setting none doesn't end the listening, so that is
// stopped separately.
void DecoObject::Remove() {
    UpdateDynamicComponent(false, false, 0);
    if (_decoObjectElement) _decoObjectElement->RemoveDecoObject();
    SetElement(nullptr);
    _messages.StopListening();
}

// A plant that isn't found is shown as ripe, like one that has stopped growing.
static std::string growthOf(int plantId) {
    auto plant = HealingPointController::Instance()->GetHealingPointElementData(plantId);
    return plant && plant->IsGrowing() ? enumName(plant->GetHealingPointCooltimeState()) : "Ripe";
}

static std::string_view workAtTheAnvil() {
    const DecoDataInfo& saved = *DecoDataInfo::Instance();
    // Completion is asked first and wins if both hold.
    return saved.IsCompleteMaking() ? "Giving" : saved.IsInProductionMaking() ? "Working" : "EndLoop";
}

static std::string_view timeOfDay() {
    // Without a weather controller it is day.
    auto weather = WeatherController::Instance();
    return weather && weather->CurrentDayState() == DefsValue::DayTimeState::Night ? "Night" : "Day";
}

void DecoObject::_ShowState() {
    switch (CSVDataManager::Instance().GetDecoObjectData(_decoId)->func_type) {
    case DecoObjectFuncType::Healing_Product: return SetDecoAniTrigger(growthOf(_decoId));
    // What a friend makes isn't known.
    case DecoObjectFuncType::MakeAnvil: return SetDecoAniTrigger(_decoObjectElement ? workAtTheAnvil() : "EndLoop");
    default: return SetDecoAniTrigger(timeOfDay());
    }
}

void DecoObject::_OnDayTimeChange(const Message::DayTimeChange& change) {
    if (change.decoId == _decoId) SetDecoAniTrigger(change.isStartNight ? "Night" : "Day");
}

void DecoObject::SetDecoAniTrigger(std::string_view trigger) {
    if (!states) return;
    // At most the children of that name are seen, and a trigger that none of them bears hides them
    // all.
    for (Object* state : states->children()) state->setShown(state->name() == trigger);
}

void DecoObject::SetPose(Vec3 position, float rotation) { transform().setPose(position, Quat::euler(0, rotation, 0)); }

void DecoObject::UpdateDynamicComponent(bool bActive, bool bInteractive, int areaId) {
    if (_navCut) _navCut->setShown(bActive);
    // The ground is added once, however often this is called.
    if (isWalkable && !shape->get<WalkableGround>()) shape->add<WalkableGround>();
    if (!spots) return;
    spots->hide(); // the world files them under their group as they appear
    // A decoration made for sitting or for a guest keeps its spots hidden unless it is
    // interactive. Others only need to be active.
    if (!bActive || (IsSpot() && !bInteractive)) return;
    const int group = CSVDataManager::Instance().GetDecoObjectNav(areaId);
    // The group has to be set while the spots are hidden, since it is read as they appear.
    for (const auto& spot : spots->findAll<BaseSpot>()) spot->navGroupId = group;
    spots->show();
}

bool DecoObject::_IsSolid() const { return object().tag() == solidTag; }

bool DecoObject::_FillsPlace(Vec3 place) const {
    // Turns the world point into this body's own space, where the footprint is a plain rectangle.
    // With a width of 2, a point 0.9 to the side is inside and one at exactly 1 is not. Anything
    // below the top counts, with no lower limit.
    const Vec3 here = transform().matrix().inverse().point(place);
    return _IsSolid() && std::abs(here.x) < size.x / 2 && std::abs(here.z) < size.y / 2 && here.y < height;
}

void DecoObject::CloseCoveredSpots(const std::vector<std::pair<int, Ref<DecoObject>>>& decorations) {
    if (!spots) return;
    // Each slot is judged afresh, so one that was closed opens again when the other decoration has
    // gone.
    for (const auto& slot : spots->findAll<ActionSpot>())
        slot->object().setShown(std::ranges::none_of(decorations, [&](auto& other) {
            return other.second != this && other.second->_FillsPlace(slot->transform().position());
        }));
}

void DecoObject::SelectObject(bool isSelected) {
    Lift(isSelected);
    // A selected one leaves the floor layer, so the ray that looks for a table top can't hit the
    // very table being moved.
    object().setLayer(layerNamed(isSelected ? DefsLayer::SelectDeco
                                 : hasFloor ? DefsLayer::DecoObjectFloor
                                            : DefsLayer::DecoObject));
}

void DecoObject::Lift(bool isLifted) {
    // Walkers would find their bridge in the air.
    if (isWalkable || std::exchange(_isLifted, isLifted) == isLifted) return;
    // A drop that is cut short may leave the shape squashed, so its scale is reset before the next
    // motion.
    killMotions(shape);
    shape->transform().setLocalScale(1);
    if (isLifted) {
        move(shape, {0, 0.25f, 0}, 0.15f).ease(Ease::OutBack);
        return;
    }
    // Falls, flattens for 0.07 seconds on landing and springs back. Whoever times something to the
    // landing uses dropSeconds.
    move(shape, {}, dropSeconds).ease(Ease::InQuad).then(this, [this] {
        scale(shape, {1.1f, 0.85f, 1.1f}, 0.07f).then(this, [this] { scale(shape, 1, 0.15f).ease(Ease::OutBack); });
    });
}

bool DecoObject::IsNormalSpot() const { return bool(object().find<DynamicSpotController>()); }

int DecoObject::TargetVipTravelerId() const {
    auto spot = object().find<VIPWanderingSpot>();
    return spot ? spot->targetVipID : 0;
}

std::array<Vec3, 4> DecoObject::Corners() const {
    const float x = size.x / 2, z = size.y / 2;
    // They go round the footprint in order, at the height of its base and turned with the body.
    const Transform& pose = transform();
    return {pose.toWorld({-x, 0, -z}), pose.toWorld({x, 0, -z}), pose.toWorld({x, 0, z}), pose.toWorld({-x, 0, z})};
}

Bounds DecoObject::Room() const {
    Bounds room;
    // Reaches 1 below the base and up to the top. The box lies along the world's axes, so a turned
    // body gets a larger one.
    for (Vec3 corner : Corners()) room.add(corner - Vec3{0, 1, 0}), room.add(corner + Vec3{0, height, 0});
    return room;
}

/// Whether all of one lies beyond a side of the other, or on top of it.
static bool liesOutside(const DecoObject& one, const DecoObject& other) {
    // Bodies that merely touch must not count as meeting. Two of width 1 placed 1 apart: the near
    // corners lie at 0.5, the limit is 0.498, so they are apart.
    constexpr float touch = 0.002f;
    const Mat4 toOther = other.transform().matrix().inverse();
    Bounds seen;
    for (Vec3 corner : one.Corners()) seen.add(toOther.point(corner));
    const float x = other.size.x / 2 - touch, z = other.size.y / 2 - touch;
    // Only "above" is tested here. That it lies below is found when the two are asked the other
    // way round.
    return seen.min.x >= x || seen.max.x <= -x || seen.min.z >= z || seen.max.z <= -z ||
           seen.min.y >= other.height - touch;
}

bool DecoObject::_Meets(const DecoObject& other) const {
    // Both directions are needed: two turned rectangles may be separated along the sides of only
    // one of them.
    return &other != this && !liesOutside(*this, other) && !liesOutside(other, *this);
}

/// Such as a pond, which reaches no higher than the planks.
bool DecoObject::_Spans(const DecoObject& other) const {
    constexpr float planks = 0.3f;
    return isWalkable && other.height <= planks;
}

bool DecoObject::Overlaps(const DecoObject& other) const {
    // Both must bear the solid tag, and a low thing under a bridge is allowed whichever of the two
    // is asked.
    return _IsSolid() && other._IsSolid() && !_Spans(other) && !other._Spans(*this) && _Meets(other);
}

bool DecoObject::Crosses(const DecoObject& other) const { return _LiesFlat() && other._LiesFlat() && _Meets(other); }
