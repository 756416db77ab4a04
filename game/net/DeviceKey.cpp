#include "game/net/DeviceKey.h"

#include "engine/math/Secure.h"
#include "engine/store/Store.h"

using namespace engine;

std::string deviceKey() {
    constexpr const char* name = "deviceKey";
    if (!settings().has(name)) settings().set(name, hexDigits(secureBytes(32)));
    return settings().text(name);
}
