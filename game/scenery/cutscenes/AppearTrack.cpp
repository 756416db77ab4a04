/*
 * Brings land and the things on it into view as the timeline's time advances. The first show
 * records the surf's height and the things' scales in _Begin; every show then sets poses from the
 * time alone. Calling release puts the recorded state back and clears _hasBegun, so that the next
 * run records afresh.
 */
#include "game/scenery/cutscenes/AppearTrack.h"

#include "engine/motion/Ease.h"
#include "engine/render/MeshRenderer.h"
#include "game/framework/sound/SoundManager.h"

COMPONENT(AppearTrack)

void AppearTrack::_Begin() {
    _hasBegun = true;
    _rises = false;
    _surf = land ? land->find("surf") : nullptr;
    if (_surf) _sea = _surf->transform().localPosition().y;
    for (Object* thing : things->children())
        if (thing->shown() && thing->find<MeshRenderer>()) _things.push_back({thing, thing->transform().localScale()});
}

void AppearTrack::show(double time) {
    constexpr float onePop = 0.45f;
    if (!_hasBegun) _Begin();
    if (land) _ShowLand(float(time));
    // Spaced so that the last pop ends at popAt + popSeconds: five things in 2 s start (2 - 0.45)
    // / 4 = 0.39 s apart. The 2 keeps a single thing from dividing by zero.
    const float gap = (popSeconds - onePop) / float(std::max<size_t>(_things.size(), 2) - 1);
    for (size_t i = 0; i < _things.size(); i++)
        if (_things[i].object) _ShowThing(_things[i], (float(time) - popAt - gap * float(i)) / onePop);
}

/// It breaks the surface as a small mound and swells from there: a flat top would be there all at once. The surf stays
/// where the sea is.
void AppearTrack::_ShowLand(float time) {
    constexpr float depth = 1.5f, nothing = 0.001f;
    if (time > riseAt && !std::exchange(_rises, true)) playSound(riseSound);
    const float share = (time - riseAt) / riseSeconds;
    const float height = depth * (eased(Ease::OutBack, share * 1.4f) - 1);
    // Stays above zero because the surf's height is divided by it.
    const float size = std::max(eased(Ease::OutCubic, share), nothing);
    land->transform().setLocalPosition({0, height, 0});
    land->transform().setLocalScale({size, size, size});
    // Cancels the land's offset and scale: with _sea 0.1, height -0.3 and size 0.5 the surf gets
    // 0.8, and -0.3 + 0.5 * 0.8 is 0.1 again.
    if (_surf) _surf->transform().setLocalPosition({0, (_sea - height) / size, 0});
}

void AppearTrack::_ShowThing(const Thing& thing, float share) {
    // Must run before setShown, or the step from hidden to shown would go unnoticed.
    if (share > 0 && !thing.object->shown()) {
        playSound(popSound);
        if (dust) dust->transform().setPosition(thing.object->transform().position());
        if (dust) dust->play();
    }
    thing.object->setShown(share > 0);
    // It shoots up before it fills out.
    const float high = eased(Ease::OutBack, share * 1.3f), wide = eased(Ease::OutBack, share);
    thing.object->transform().setLocalScale(thing.scale * Vec3{wide, high, wide});
}

void AppearTrack::release() {
    if (land) land->transform().reset();
    if (_surf) _surf->transform().setLocalPosition({0, _sea, 0});
    // Emptied, or the next _Begin would add the things twice.
    for (const Thing& thing : std::exchange(_things, {})) {
        if (!thing.object) continue;
        thing.object->transform().setLocalScale(thing.scale);
        thing.object->show();
    }
    _hasBegun = false;
}
