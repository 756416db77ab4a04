#pragma once

#include "game/framework/Singleton.h"

/// What the system of the device knows: where the player lives, which laws count there, and which other apps there are.
class NativeManager : public Pebblestone::Singleton<NativeManager> {
public:
    FIELDS(NativeManager)

    static std::string GetDeviceISO(); ///< the country, "DE"; "" when nobody knows
    static int GetMobileCountryCode(); ///< of the telephone network around it; -1 for none
    /// Whether the law of Europe wants the player to be asked before ads are chosen.
    static bool CheckGDPRUser();

    /// Starts the next game of the same makers, if it is there.
    static bool IsFernhollow2Installed();
    static bool OpenFernhollow2AOS(const std::string& bundleID);
};
