#pragma once

#include "engine/object/Object.h"

/// Shows one of its items at a time.
class Showcase : public engine::Component {
public:
    FIELDS(Showcase, items)
    OPERATIONS(Showcase, present)

    void present(int item);

private:
    std::vector<engine::Ref<engine::Object>> items;
};
