/*
 * Moves what is seen of the shop: the workers and shutters of its rooms, and the camera. A
 * workshop changes its looks when told its state, while the stage blends the camera between the
 * whole shop and one thing through _nearness, which _Place turns into height and position.
 */
#include "game/events/factory/FactoryStage.h"

COMPONENT(FactoryWorkshop)
COMPONENT(FactoryStage)

void FactoryWorkshop::SetState(Event_Factory_Slot_State state) {
    using enum Event_Factory_Slot_State;
    // The state starts empty, so even a first Normal is applied, while a repeated one does not
    // restart the animation.
    if (std::exchange(_state, state) == state) return;
    tired->setShown(state == Help);
    cheered->setShown(state == CheerUp);
    // Takes away any sway left by the cheering.
    Lean(0);
    auto animator = worker->find<Animator>();
    animator->speed = state == CheerUp ? 1.7f : 1;
    animator->fire(state == Help ? "NidNod" : work);
}

void FactoryWorkshop::SetOpen(bool isOpen, bool atOnce) {
    if (atOnce || !isOpen) return shutter->setShown(!isOpen);
    // A second call during the slide would otherwise start another one from halfway up.
    if (!shutter->shown() || _opening.playing()) return;
    const Vec3 up{0, 2.5f, 0};
    _opening = move(shutter, shutter->transform().place() + up, 0.8f).ease(Ease::InOutSine);
    _opening.then(this, [this] { shutter->hide(); });
}

void FactoryWorkshop::SetStep(int step) {
    int index = 0;
    for (Object* look : looks->children()) look->setShown(index++ < step);
}

void FactoryWorkshop::Make() {
    // The running hop is ended before the place is read, or the next would start in mid-air and
    // the worker would drift.
    _hop.finish();
    _hop = jump(worker, worker->transform().place(), 0.16f, 0.3f);
}

void FactoryWorkshop::Lean(float degrees) { worker->transform().setLocalAngles({0, 0, degrees}); }

void FactoryStage::SetHeight(float height) {
    constexpr float unitsOfScreen = 100;
    if (_height == height / unitsOfScreen) return;
    _height = height / unitsOfScreen;
    _Place();
}

void FactoryStage::LookAt(Ref<Object> thing) {
    const Vec3 toItsMiddle{0, 1.1f, 0};
    // With nothing to look at the old target stays, so the camera glides back from it.
    if (thing) _near = transform().toLocal(thing->transform().position()) + toItsMiddle;
    // The new flight starts from the nearness reached so far, without a jump.
    _flight.kill();
    _flight = animate(_nearness, thing ? 1 : 0, 0.45f, this, [this](float nearness) {
                  _nearness = nearness;
                  _Place();
              }).ease(Ease::InOutSine);
}

/// What it is near to is seen above the middle, where a card does not hide it.
void FactoryStage::_Place() {
    constexpr float away = 20, closeUp = 0.5f, lift = 0.2f;
    Transform& camera = lens->transform();
    lens->height = _height * std::lerp(1.f, closeUp, _nearness);
    // At height 19.2 and full nearness the lens height is 9.6, and the camera aims 1.92 lower.
    Vec3 middle = _near * _nearness - camera.up() * (lift * lens->height * _nearness);
    camera.setLocalPosition(middle - camera.forward() * away);
}
