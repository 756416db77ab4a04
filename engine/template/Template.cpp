/*
 * Builds a template file once into a prototype tree, which the Template then owns and destroys
 * along with itself.
 */
#include "engine/template/Template.h"

#include "engine/template/TemplateBuilder.h"

namespace engine {

std::shared_ptr<const Template> Template::load(const std::string& path) {
    Object* prototype = TemplateBuilder().build(path);
    return prototype ? std::make_shared<const Template>(prototype) : nullptr;
}

Template::~Template() { prototype_->destroyNow(); }

} // namespace engine
