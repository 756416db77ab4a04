/*
 * Describes a desktop computer and hands addresses and pictures to its system. The one instance
 * starts as a plain Device until setDevice() replaces and destroys it, so no reference from
 * device() may be kept across that. open() and share() both end in show(), which only logs while
 * clocks().played() holds.
 */
#include "engine/device/Device.h"

#include "engine/device/Log.h"
#include "engine/device/Window.h"
#include "engine/fields/Text.h"
#include "engine/math/Secure.h"
#include "engine/store/Store.h"
#include "engine/time/Clocks.h"

#include <SDL.h>
#include <fstream>
#include <sys/utsname.h>

namespace engine {

static std::unique_ptr<Device> current = std::make_unique<Device>();

Device& device() { return *current; }
void setDevice(std::unique_ptr<Device> device) { current = std::move(device); }

std::string Device::id() const {
    // Made at the first call and kept in the settings, from which later calls read it.
    if (!settings().has("deviceId")) settings().set("deviceId", hexDigits(secureBytes(16)));
    return settings().text("deviceId");
}

static utsname systemNames() {
    utsname names{};
    uname(&names);
    return names;
}

std::string Device::model() const {
    std::string model;
    std::ifstream file("/sys/devices/virtual/dmi/id/product_name");
    // Where the file can't be read, the kind of processor is given, as "x86_64".
    return std::getline(file, model) ? model : systemNames().machine;
}

std::string Device::name() const { return systemNames().nodename; }

std::string Device::system() const {
    utsname names = systemNames();
    return std::string(names.sysname) + " " + names.release;
}

int Device::memory() const { return SDL_GetSystemRAM(); }

/// Language and country of whom it belongs to.
static std::pair<std::string, std::string> locale() {
    // SDL lists the preferred locales best first and ends with an entry without a language, so an
    // empty list gives "en", too.
    std::unique_ptr<SDL_Locale, decltype(&SDL_free)> first(SDL_GetPreferredLocales(), SDL_free);
    if (!first || !first->language) return {"en", ""};
    return {first->language, first->country ? first->country : ""};
}

std::string Device::language() const {
    auto [language, country] = locale();
    if (language != "zh") return language;
    // The script follows from the country: "zh" with "TW" is zh-Hant, with "CN" or no country
    // zh-Hans.
    return country == "TW" || country == "HK" || country == "MO" ? "zh-Hant" : "zh-Hans";
}

std::string Device::country() const { return locale().second; }
// SDL takes this hint from the environment, which a started process inherits.
void Device::setLocale(const std::string& locale) { SDL_setenv("SDL_PREFERRED_LOCALES", locale.c_str(), true); }

static void show(const std::string& address) {
    if (clocks().played())
        log(Level::Info, "would open " + address);
    else if (SDL_OpenURL(address.c_str()) != 0)
        log(Level::Warning, "can't open " + address + ": " + SDL_GetError());
}

void Device::open(const std::string& address) {
    // Lowered, so "HTTPS:" passes. Without a colon the whole address is its kind, so "readme.txt"
    // is refused.
    std::string kind = lowerCase(address.substr(0, address.find(':')));
    if (kind == "https" || kind == "http" || kind == "mailto" || kind == "market")
        show(address);
    else
        log(Level::Warning, "will not open " + address);
}

/// A computer's apps take a picture from the viewer, and the text from the clipboard.
void Device::share(const std::filesystem::path& picture, const std::string& text, const std::string&) {
    if (!text.empty()) window().setClipboard(text);
    // Goes to show() directly, as open() refuses "file".
    show("file://" + picture.string());
}

} // namespace engine
