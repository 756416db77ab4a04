#pragma once

#include "engine/object/Component.h"

#include <array>

namespace engine {

/// The component as a T, or none when it isn't one, as dynamic_cast finds it. What is drawn and touched asks so often
/// that the answer for each class is remembered, until another class takes its place.
template <class T> T* castTo(Component* component) {
    constexpr ptrdiff_t none = PTRDIFF_MIN;
    struct Answer {
        const std::type_info* type;
        ptrdiff_t way; ///< from the component to the T in it
    };
    static constinit std::array<Answer, 256> answers{};
    const std::type_info* type = &typeid(*component);
    Answer& answer = answers[reinterpret_cast<uintptr_t>(type) / 8 % answers.size()];
    if (answer.type != type) {
        T* found = dynamic_cast<T*>(component);
        answer = {type, found ? reinterpret_cast<char*>(found) - reinterpret_cast<char*>(component) : none};
    }
    return answer.way == none ? nullptr : reinterpret_cast<T*>(reinterpret_cast<char*>(component) + answer.way);
}

} // namespace engine
