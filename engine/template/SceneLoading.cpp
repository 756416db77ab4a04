/*
 * Spreads the building of a scene over at most 30 steps, the last of which finishes the tree and
 * hangs it below the newly opened scene.
 */
#include "engine/template/SceneLoading.h"

#include "engine/object/Scenes.h"
#include "engine/template/TemplateBuilder.h"

namespace engine {

SceneLoading::SceneLoading(std::string name)
    : name_(std::move(name))
    , builder_(std::make_unique<TemplateBuilder>()) {
    if (!builder_->begin("scenes/" + name_)) throw Error("there is no scene " + name_);
    allSteps_ = clamp<size_t>(builder_->unread(), 1, 30);
}

SceneLoading::~SceneLoading() = default;

void SceneLoading::step() {
    // Of 70 components, 30 steps take 2 at first; the last divides by 1 and so takes all that is
    // left.
    builder_->read(builder_->unread() / (allSteps_ - steps_));
    if (++steps_ < allSteps_) return;
    Object& made = builder_->finish();
    builder_.reset();
    made.setParent(&scenes().open(name_), Object::Pose::KeepLocal);
}

} // namespace engine
