/*
 * Declares a component with two operations without arguments, for one line.
 */
#pragma once

#include "engine/object/Object.h"

/// Lets a timeline speak.
class Story : public engine::Component {
public:
    FIELDS(Story, line)
    OPERATIONS(Story, speak, fallSilent)

    void speak();
    void fallSilent();

private:
    engine::Ref<engine::Object> line;
};
