#pragma once

#include "engine/object/Component.h"

namespace engine {

/// Calls the steps of all running components, in the order in which they started to run.
class Frames {
public:
    void fixedStep();
    void frame();
    void animate();
    void lateFrame();
    /// Destroys what was marked for the end of the frame and frees the memory of all that ended.
    void bury();

    void pause(bool paused);
    void focus(bool focused);
    void quit();

private:
    friend class Object;
    friend class Component;
    void join(Component& component); ///< it runs from now on
    void start();
    void listen(Component& component);
    void each(std::vector<Ref<Component>>& list, void (Component::*step)(), bool Component::*listed, const char* name);
    template <class Step> void tellAll(const char* name, Step step);

    std::vector<Ref<Component>> starting_, frame_, animated_, late_, fixed_;
    std::vector<Ref<Object>> ending_;
    std::vector<Object*> ended_;
    std::vector<Component*> removed_;
};

Frames& frames();

} // namespace engine
