#pragma once

#include "engine/object/Ref.h"

#include <exception>
#include <string>

namespace engine {

class Component;

/// Writes what went wrong and where. Whoever calls game code catches with it, so that one fault ends one call, not the
/// program.
void reportFault(const std::string& where, const std::exception& fault);

/// How many faults were reported since the program started; a test expects none.
int faultCount();

/// "onFrame of ShopUI on Game/Shop"
std::string placeOf(const Component& component, const char* step);

template <class Call> void guarded(const Component& component, const char* step, Call&& call) {
    try {
        call();
    } catch (const std::exception& fault) {
        reportFault(placeOf(component, step), fault);
    }
}

} // namespace engine
