#pragma once

#include "engine/object/Object.h"

#include <memory>

namespace engine {

class TemplateBuilder;

/// Brings in a scene, templates/scenes/NAME.xml, over several steps between which frames can pass. The last one shows
/// it.
class SceneLoading {
public:
    /// Throws an Error when there is no such scene.
    explicit SceneLoading(std::string name);
    ~SceneLoading();

    void step();
    bool done() const { return steps_ == allSteps_; }
    float progress() const { return float(steps_) / float(allSteps_); }

private:
    std::string name_;
    std::unique_ptr<TemplateBuilder> builder_;
    size_t steps_ = 0, allSteps_;
};

} // namespace engine
