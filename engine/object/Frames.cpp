/*
 * Takes components from their first run through every later step. One that has not started waits
 * in starting_ until start() has called its onStart, and then enters the lists of the steps its
 * type has. Each step calls start() first, so newcomers are started before it. The lists may grow
 * while they are walked, hence the loops by index.
 */
#include "engine/object/Frames.h"

#include "engine/object/Object.h"
#include "engine/object/Scenes.h"

namespace engine {

Frames& frames() {
    static Frames& frames = *new Frames; // outlives every other static
    return frames;
}

void Frames::join(Component& component) {
    if (component.started_)
        listen(component);
    else
        starting_.push_back(&component);
}

void Frames::listen(Component& component) {
    const Steps& steps = component.type().steps;
    auto add = [&](std::vector<Ref<Component>>& list, bool& listed) {
        // A component switched off and on again between two passes is still in the list; without
        // the flag it would be called twice.
        if (!listed) list.push_back(&component);
        listed = true;
    };
    if (steps.frame) add(frame_, component.inFrames_);
    if (steps.animated) add(animated_, component.inAnimated_);
    if (steps.late) add(late_, component.inLate_);
    if (steps.fixed) add(fixed_, component.inFixed_);
}

void Frames::start() {
    for (size_t i = 0; i < starting_.size(); i++) { // grows while components make others
        Component* component = starting_[i].get();
        // One that stopped joins again when it next runs, and one switched off and on before its
        // start may be queued twice.
        if (!component || !component->running_ || component->started_) continue;
        // Set before the call, so an onStart that throws is not repeated.
        component->started_ = true;
        guarded(*component, "onStart", [&] { component->onStart(); });
        listen(*component);
    }
    starting_.clear();
}

/// Those that stopped running leave the list here, so that stopping costs nothing.
void Frames::each(std::vector<Ref<Component>>& list, void (Component::*step)(), bool Component::*listed,
                  const char* name) {
    size_t kept = 0;
    for (size_t i = 0; i < list.size(); i++) {
        Component* component = list[i].get();
        if (!component) continue;
        if (!component->running_) {
            component->*listed = false;
            continue;
        }
        // Entries that stay move up over those that left: of A, B and C with B stopped, C moves to
        // 1 and the size becomes 2. This is done before the step, which may enlarge the list.
        list[kept++] = list[i];
        guarded(*component, name, [&] { (component->*step)(); });
    }
    list.resize(kept);
}

void Frames::fixedStep() {
    start();
    each(fixed_, &Component::onFixedStep, &Component::inFixed_, "onFixedStep");
}

void Frames::frame() {
    start();
    each(frame_, &Component::onFrame, &Component::inFrames_, "onFrame");
}

void Frames::animate() {
    start();
    each(animated_, &Component::onAnimate, &Component::inAnimated_, "onAnimate");
}

void Frames::lateFrame() {
    start();
    each(late_, &Component::onLateFrame, &Component::inLate_, "onLateFrame");
}

void Frames::bury() {
    for (size_t i = 0; i < ending_.size(); i++)
        if (Object* object = ending_[i].get()) object->destroyNow();
    ending_.clear();
    // The lists are emptied before anything is deleted, so what a destructor adds waits for the
    // next call.
    for (Component* component : std::exchange(removed_, {})) delete component;
    for (Object* object : std::exchange(ended_, {})) delete object;
}

template <class Step> void Frames::tellAll(const char* name, Step step) {
    // Each component is checked again just before its turn, as an earlier one may have destroyed
    // or stopped it.
    for (const Ref<Object>& scene : scenes().all())
        for (const Ref<Component>& component : scene->findAll<Component>(Hidden::Skip))
            if (component && component->running()) guarded(*component, name, [&] { step(*component); });
}

void Frames::pause(bool paused) {
    tellAll("onPause", [&](Component& component) { component.onPause(paused); });
}
void Frames::focus(bool focused) {
    tellAll("onFocus", [&](Component& component) { component.onFocus(focused); });
}
void Frames::quit() {
    tellAll("onQuit", [](Component& component) { component.onQuit(); });
}

} // namespace engine
