#pragma once

#include <string>

/// Where the player lives, as far as the device tells, and which laws count there.
class NativeManager {
public:
    static std::string GetDeviceISO(); ///< the country, "DE"; "" when nobody knows
    /// Whether the law of Europe wants the player to be asked before ads are chosen.
    static bool CheckGDPRUser();
    static bool CheckTermsCountry(); ///< where terms need the player's own consent
    /// Starts the next game of the same makers, if it is there.
    static bool IsFernhollow2Installed();
};
