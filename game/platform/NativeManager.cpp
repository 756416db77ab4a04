/*
 * Works out from the device's own data where the player is, and whether consent to ads must be
 * asked. CheckGDPRUser brings the parts together: the country code of the telephone network comes
 * first, the country setting stands in when there is no usable code, and the language must fit as
 * well. The lists here decide alone; no server is asked.
 */
#include "game/platform/NativeManager.h"

#include "engine/device/Device.h"
#include "game/framework/Lists.h"
#include "game/net/ServerInfo.h"

#include <charconv>

COMPONENT(NativeManager)

std::string NativeManager::GetDeviceISO() { return device().country(); }

// "26201" gives 262. Fewer than three characters, or a letter among the first three as in "2a201",
// gives -1, because from_chars then stops before end.
int NativeManager::GetMobileCountryCode() {
    constexpr size_t digits = 3;
    std::string network = device().networkOperator();
    if (network.size() < digits) return -1;
    int code = -1;
    const char* end = network.data() + digits;
    return std::from_chars(network.data(), end, code).ptr == end ? code : -1;
}

enum class CheckMCCType { Not_Identified, EU, Excluded_EU };

// 262 is EU and 310 is Excluded_EU. -1 and 0 are Not_Identified, which lets CheckGDPRUser fall
// back on the country instead of ruling the player out.
static CheckMCCType _Is_GDPR_MCC(int code) {
    static constexpr int codes[] = {232, 206, 284, 280, 219, 230, 238, 288, 290, 248, 244, 208, 308, 340, 742, 543,
                                    546, 547, 647, 262, 202, 216, 272, 222, 247, 246, 270, 278, 204, 260, 268, 226,
                                    231, 293, 214, 240, 234, 235, 266, 346, 348, 350, 354, 376, 750, 273, 295, 242};
    if (code < 1) return CheckMCCType::Not_Identified;
    return contains(codes, code) ? CheckMCCType::EU : CheckMCCType::Excluded_EU;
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
    // Network 310 with country "DE" gives false, as a known network outranks the setting. No
    // network and country "" gives true with language "fr", but false with "en".
    CheckMCCType network = _Is_GDPR_MCC(GetMobileCountryCode());
    bool livesThere =
        network == CheckMCCType::Not_Identified ? _is_GDPR_Locale(GetDeviceISO()) : network == CheckMCCType::EU;
    return livesThere && _Is_GDPR_Language(device().language());
}

bool NativeManager::IsFernhollow2Installed() { return OpenFernhollow2AOS(ServerInfo::Instance().sequelApp); }
bool NativeManager::OpenFernhollow2AOS(const std::string& bundleID) { return device().startApp(bundleID); }
