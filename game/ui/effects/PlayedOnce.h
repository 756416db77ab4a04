#pragma once

#include "engine/motion/TweenGroup.h"
#include "engine/particles/Emitter.h"
#include "game/Engine.h"

/// The tweens called "Play" and the particles of an object, as one effect.
class PlayedOnce {
public:
    void Start(Object& object) {
        if (!std::exchange(_object, &object)) {
            _tweens = TweenGroup(object, "Play");
            _particles = object.find<Emitter>();
        }
        _tweens.restart();
        if (_particles) _particles->play();
    }
    /// Whether it has ended, or is not seen: it should not turn up later.
    bool IsOver() const { return !_object->active() || (!_tweens.playing() && (!_particles || !_particles->alive())); }

private:
    Ref<Object> _object;
    TweenGroup _tweens;
    Ref<Emitter> _particles;
};
