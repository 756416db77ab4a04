#include "game/platform/NativeManager.h"

#include "engine/device/Device.h"
#include "game/net/ServerInfo.h"

#include <algorithm>

using namespace engine;

static bool contains(const auto& list, const auto& value) { return std::ranges::count(list, value) > 0; }

std::string NativeManager::GetDeviceISO() { return device().country(); }

static bool _is_GDPR_MCC(int code) {
    static constexpr int codes[] = {232, 206, 284, 280, 219, 230, 238, 288, 290, 248, 244, 208, 308, 340, 742, 543,
                                    546, 547, 647, 262, 202, 216, 272, 222, 247, 246, 270, 278, 204, 260, 268, 226,
                                    231, 293, 214, 240, 234, 235, 266, 346, 348, 350, 354, 376, 750, 273, 295, 242};
    return contains(codes, code);
}

/// A country that nobody knows may be one of them.
static bool _is_GDPR_Locale(const std::string& country) {
    static constexpr std::string_view countries[] = {"AT", "BE", "BG", "CY", "HR", "CZ", "DK", "FO", "GL", "EE", "FI",
                                                     "FR", "PM", "GP", "FG", "WF", "NC", "PF", "DE", "GR", "HU", "IE",
                                                     "IT", "LV", "LT", "LU", "MT", "SE", "PL", "PT", "RO", "SK", "SI",
                                                     "ES", "GB", "GI", "KY", "VG", "MS", "TC", "FK", "IS", "LI", "NO"};
    return country.empty() || contains(countries, country);
}

/// Serbo-Croatian goes by four codes today, and Norwegian by three.
static bool _Is_GDPR_Language(const std::string& language) {
    static constexpr std::string_view languages[] = {"fr", "de", "nl", "bg", "sh", "sr", "hr", "bs", "cs", "da",
                                                     "et", "fi", "el", "hu", "it", "lv", "lt", "pl", "pt", "ro",
                                                     "sk", "sl", "es", "sv", "is", "no", "nb", "nn"};
    return contains(languages, language);
}

/// The network around the player tells more than the settings of the device.
bool NativeManager::CheckGDPRUser() {
    int network = device().mobileCountryCode();
    bool livesThere = network > 0 ? _is_GDPR_MCC(network) : _is_GDPR_Locale(GetDeviceISO());
    return livesThere && _Is_GDPR_Language(device().language());
}

bool NativeManager::CheckTermsCountry() {
    static constexpr std::string_view countries[] = {"KR", "US", "UM", "VI", "JP"};
    return contains(countries, GetDeviceISO());
}

bool NativeManager::IsFernhollow2Installed() { return device().startApp(ServerInfo::Instance().sequelApp); }
