/*
 * Builds a mailto link with the player's id, device and game version, and has the device open it.
 * Subject and body are escaped, so that their spaces and line breaks survive in the link.
 */
#include "game/account/Support.h"

#include "engine/device/Device.h"
#include "game/Version.h"
#include "game/framework/localization/Localization.h"
#include "game/net/ServerInfo.h"
#include "game/state/LocalUserInfo.h"

#include <algorithm>
#include <cstring>
#include <fmt/format.h>

namespace DefsFunc {

void SendToEmailCS(const std::string& title) { SendToEmail(title, Localization::Instance().currentLanguage); }

void SendToEmail(const std::string& title, int language) {
    auto& languages = Localization::Instance().listLanguage;
    auto chosen = std::ranges::find(languages, language, &Cv2LanguageData::language);
    // A language that isn't in the list leaves the name blank, and the mail still opens.
    std::string name = chosen == languages.end() ? "" : chosen->displayName;
    std::string subject = fmt::format("[Fernhollow_{}] {}", name, title);
    std::string body =
        fmt::format("\n\n\nUser ID : {}\nDevice : {}\nOS : {}\nGame Ver : {}\n", LocalUserInfo::Instance()->User.guid,
                    device().model(), device().system(), gameVersion);
    device().open(fmt::format("mailto:{}?subject={}&body={}", ServerInfo::Instance().GetCSEMailAddress(language),
                              EscapeURL(subject), EscapeURL(body)));
}

std::string EscapeURL(const std::string& text) {
    std::string escaped;
    for (char c : text) {
        // c | 32 turns a capital into its small letter: 'A' is 65 and becomes 97. strchr also
        // finds the zero that ends its string, so the next line asks for c as well.
        bool plain = (c >= '0' && c <= '9') || ((c | 32) >= 'a' && (c | 32) <= 'z') || std::strchr("-_.~", c);
        if (plain && c)
            escaped += c;
        else
            escaped += fmt::format("%{:02X}", static_cast<unsigned char>(c));
    }
    return escaped;
}

} // namespace DefsFunc
