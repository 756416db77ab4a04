#pragma once

#include "engine/content/Asset.h"
#include "engine/object/Object.h"

namespace engine {

/// A tree of objects written as text in content/templates, of which any number of copies can be made.
/// README.md beside this file tells how they are written.
class Template {
public:
    /// None when there is no such file. Throws an Error that names file, line, element and field.
    static std::shared_ptr<const Template> load(const std::string& path);

    explicit Template(Object* prototype)
        : prototype_(prototype) {}
    ~Template();
    Template(const Template&) = delete;

    Object& make(Ref<Object> parent = {}) const { return prototype_->copy(parent); }
    /// A copy, of which the component on its top is wanted.
    template <class T> T& make(Ref<Object> parent = {}) const { return *make(parent).template get<T>(); }

    /// The original. It is never active.
    const Object& prototype() const { return *prototype_; }

private:
    Object* prototype_;
};

} // namespace engine
