#pragma once

#include "engine/math/Bounds.h"
#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

#include <array>

class DecoObjectElement;
namespace Message {
struct DayTimeChange;
}

/// The body of a decoration: `decoration` among the templates. By itself it is only a model; it has spots and takes
/// ground from walkers once it is told that it stands in a living world.
class DecoObject : public Component {
public:
    static constexpr float dropSeconds = 0.1f;
    FIELDS(DecoObject, size, height, isWalkable, _isPutDownObject, hasFloor, shape, _navCut, spots, states)

    Vec2 size{1, 1}; ///< of its footprint
    float height = 1;
    bool isWalkable = false; ///< travelers walk over it
    bool hasFloor = false;   ///< others can be put down on top

    Ref<DecoObjectElement> Element() const { return _decoObjectElement; } ///< none on a friend's island
    void SetElement(Ref<DecoObjectElement> element);
    /// Shows how a decoration of that id is doing, or what time of day it is.
    void FollowState(int decoId);
    void Remove();

    void SetPose(Vec3 position, float rotation);
    /// Travelers of that area walk around it, and use it if it is interactive.
    void UpdateDynamicComponent(bool bActive, bool bInteractive, int areaId);
    /// Nobody sits down where another of them stands.
    void CloseCoveredSpots(const std::vector<std::pair<int, Ref<DecoObject>>>& decorations);
    /// Lifts it while it is selected. Nothing can be put down on it meanwhile.
    void SelectObject(bool isSelected);
    /// It hangs a little above its place, or drops there.
    void Lift(bool isLifted);
    /// Shows the one of its states that has that name.
    void SetDecoAniTrigger(std::string_view trigger);

    bool IsPutDownObject() const { return _isPutDownObject; }
    bool IsNormalSpot() const;
    int TargetVipTravelerId() const; ///< 0 without a spot for a special guest
    bool IsSpot() const { return IsNormalSpot() || TargetVipTravelerId() != 0; }

    std::array<Vec3, 4> Corners() const;
    Bounds Room() const;
    /// Paths and rugs are in nothing's way.
    bool Overlaps(const DecoObject& other) const;
    /// Whether both are paths or rugs, in one place.
    bool Crosses(const DecoObject& other) const;

private:
    void onRead() override;
    bool _IsSolid() const;
    bool _LiesFlat() const { return !_IsSolid() && !isWalkable; }
    bool _Meets(const DecoObject& other) const;
    bool _Spans(const DecoObject& other) const;
    bool _FillsPlace(Vec3 place) const;
    void _ShowState();
    void _OnDayTimeChange(const Message::DayTimeChange& change);

    bool _isPutDownObject = false;
    Ref<Object> shape; ///< all that is seen of it
    OptionalRef<Object> _navCut, spots, states;
    bool _isLifted = false;
    Ref<DecoObjectElement> _decoObjectElement;
    int _decoId = 0;
    MessageListeners _messages;
};
