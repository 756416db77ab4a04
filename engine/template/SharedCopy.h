#pragma once

#include "engine/template/Template.h"

namespace engine {

/// Puts a copy of a template below its object when that is first shown. Unlike a template that is written there, it is
/// read only once, and all copies are drawn together.
class SharedCopy : public Component {
public:
    FIELDS(SharedCopy, of)
    Asset<Template> of;

private:
    void onCreate() override { of->make(&object()); }
};

} // namespace engine
