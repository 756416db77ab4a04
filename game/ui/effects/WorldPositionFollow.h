#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Control.h"
#include "game/ui/effects/IPoolObject.h"

class TapArea;

/// A part of a screen that stays where a point of the world is seen. It is smaller while the camera takes in more than
/// usual and, with a CanvasGroup, fades while the camera is too near. In a TapArea, what can be tapped stays clear of
/// the bars. Its pool or its owner ticks it.
class WorldPositionFollow : public IPoolObject {
public:
    FIELDS(WorldPositionFollow, _fadeOn, _scaleOffset, _zPositionDistance, _fovDistance, _positionOffset)

    Vec3 _positionOffset; ///< for whoever sets the target, to add to it

    void SetTargetPosition(Vec3 position) { _targetPosition = position, _bPlay = true; }
    Vec3 TargetPosition() const { return _targetPosition; }
    void RemoveTarget() { _bPlay = false; } ///< it stays where it is

    void Execute(float fElapsed) override;
    void ReturnObject(Object& parent) override;
    /// Places it at once. One that follows something that moves sets its target here, first.
    virtual void _UpdatePosition() { _Place(); }

protected:
    void onCreate() override;
    /// The camera moves after the game's tick; without this it would trail by a frame.
    void onLateFrame() override;
    virtual void _UpdateScale();
    /// What of it stays in the TapArea: what can be tapped.
    virtual Ref<Object> _Kept() const;

    Vec3 _targetPosition;
    Ref<CanvasGroup> _canvasGroup;
    std::vector<Ref<Control>> _controls; ///< in it, some of which may be hidden

private:
    void _Place();
    Vec2 _WithinReach(Vec2 seen);
    Ref<TapArea> _Area();
    void _UpdateFade();

    bool _fadeOn = true;
    float _scaleOffset = 0.015f;   ///< at 0 it keeps its size
    float _zPositionDistance = 20; ///< less than that ahead of the camera it is not seen
    float _fovDistance = 20;       ///< nor under a lens that takes in so few degrees
    bool _bPlay = false;
    bool _bActive = false; ///< it has faded in
    Motion _seq;

    Ref<Object> _areaSoughtFrom; ///< the parent that it had then
    Ref<TapArea> _area;
};
