/*
 * Chooses between two identities, the Apple ID and the game services' account, with the Apple ID
 * first. The choice is made anew in each getter, so all of them change over together when the
 * Apple sign-in does.
 */
#include "game/platform/Platform_IOS.h"

#include "game/platform/iOSUserManager.h"
#include "game/platform/services/DeviceServices.h"
#include "game/platform/services/GameServices.h"

static iOSUserManager& apple() { return iOSUserManager::Instance(); }

/// None while the player uses the Apple ID.
static GameServices::Player applePlayer() {
    auto player = deviceServices().games->player();
    return player && !apple().IsSignedIn() ? *player : GameServices::Player();
}

// A placeholder id becomes "", so that callers don't take it for a real account.
static std::string realId(const std::string& id) { return IPlatform::IsPlaceholder(id) ? "" : id; }

std::string Platform_IOS::Id() const {
    return apple().IsSignedIn() ? apple().GetAppleUserId() : realId(applePlayer().id);
}
std::string Platform_IOS::LegacyId() const {
    return apple().IsSignedIn() ? apple().GetAppleUserId() : realId(applePlayer().legacyId);
}
std::string Platform_IOS::NickName() const {
    return apple().IsSignedIn() ? apple().GetAppleUserNickName() : applePlayer().name;
}
std::string Platform_IOS::Token() const {
    return apple().IsSignedIn() ? apple().GetAppleUserToken() : applePlayer().token;
}
// False under an Apple ID even if the services have an account too, which is why Login tests both.
bool Platform_IOS::IsLogin() const { return !apple().IsSignedIn() && deviceServices().games->player(); }

void Platform_IOS::Login(Done onReturnCallback, bool) {
    if (apple().IsSignedIn() || IsLogin()) return onReturnCallback(true);
    deviceServices().games->signIn(
        [onReturnCallback](GameServices::SignIn answer) { onReturnCallback(answer == GameServices::SignIn::Done); });
}
