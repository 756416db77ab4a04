/*
 * Decides whose island the save holds by comparing the ids and name stored in the User record with
 * the account signed in now. settle runs before the login and either keeps the island, changes the
 * owner or takes the island along; learn then writes down what the server answered. leave and
 * comeBack pass a guest's guid through the DeviceKey settings, the only trace of it that is kept
 * here.
 */
#include "game/net/IslandOwner.h"

#include "game/net/DeviceKey.h"
#include "game/net/records/BaseRequest.h"
#include "game/platform/PlatformManager.h"
#include "game/platform/iOSUserManager.h"
#include "game/state/LocalUserInfo.h"

namespace {
struct Account {
    std::string id, legacyId, name;
};
} // namespace

static DataObject::User& island() { return LocalUserInfo::Instance()->User; }

// An Apple sign-in goes before the platform, and its one id serves as both ids. With nobody signed
// in all fields are empty, which callers test by the id.
static Account signedIn() {
    const iOSUserManager& apple = iOSUserManager::Instance();
    if (apple.IsSignedIn()) return {apple.GetAppleUserId(), apple.GetAppleUserId(), apple.GetAppleUserNickName()};
    const PlatformManager& platform = PlatformManager::Instance();
    if (!platform.IsLogin()) return {};
    const std::string id = IPlatform::IsPlaceholder(platform.ID()) ? platform.LegacyID() : platform.ID();
    return {id, platform.LegacyID(), platform.NickName()};
}

// Two empty strings are no match, or a missing legacy id would make strangers the same person.
static bool isSame(const std::string& known, const std::string& now) { return !now.empty() && known == now; }

bool IslandOwner::belongsToGuest() { return !island().guid.empty() && island().platformuserid.empty(); }
bool IslandOwner::belongsTo(const std::string& account) { return isSame(island().platformuserid, account); }
const std::string& IslandOwner::account() { return island().platformuserid; }

bool IslandOwner::belongsToAnother() {
    const Account now = signedIn();
    if (now.id.empty() || account().empty() || iOSUserManager::Instance().IsSignedIn()) return false;
    return !belongsTo(now.id) && !isSame(island().legacyid, now.legacyId) && !isSame(island().nickName, now.name);
}

bool IslandOwner::settle() {
    // Goes first, so that the checks below see a placeholder as no account at all.
    if (IPlatform::IsPlaceholder(account())) island().platformuserid.clear();
    const Account now = signedIn();
    if (now.id.empty() || belongsToGuest()) return true;
    // A guest's island has returned above, so an empty account here means that the guid is empty
    // too.
    const bool isNobodys = account().empty(); // as after a guest's island has left
    if (isNobodys || belongsToAnother()) return LocalUserInfo::Instance()->ChangeOwner(account(), now.id);
    // Takes along an island known by the name alone, or any with a different id under an Apple
    // sign-in. Stored A, L, Ann against signed in B, M, Ann: neither id fits but the name does, so
    // B becomes the owner.
    if (!belongsTo(now.id) && !isSame(island().legacyid, now.legacyId)) takeAlong();
    return true;
}

void IslandOwner::takeAlong() {
    const Account now = signedIn();
    island().platformuserid = now.id;
    island().legacyid = now.legacyId;
    island().nickName = now.name;
    PlatformManager::Instance().changePlatformId = true;
}

void IslandOwner::learn(const std::string& guid, const std::string& account) {
    DataObject::User& user = island();
    // Only a real change moves the old account to prev_platformuserid; hearing the same one again
    // leaves it alone.
    if (user.platformuserid != account) user.prev_platformuserid = std::exchange(user.platformuserid, account);
    user.guid = guid;
    rememberAccount(guid);
    // The legacy id and name are taken over only when the learned account is the one signed in, as
    // they would otherwise describe somebody else.
    if (const Account now = signedIn(); belongsTo(now.id)) {
        user.legacyid = now.legacyId;
        user.nickName = now.name;
    }
}

void IslandOwner::findAgain() {
    if (island().guid.empty() && LocalUserInfo::Instance()->NeedsServerCopy()) island().guid = lastAccount();
}

WAS::Object::BaseRequest IslandOwner::sender() {
    const DataObject::User& user = island();
    return {
        .user_idx = user.user_idx, .guid = user.guid, .platformuserid = user.platformuserid, .legacyid = user.legacyid};
}

void IslandOwner::leave() {
    // Noted before BeginAnew, while the island still has its guid.
    if (belongsToGuest()) rememberLeftIsland(island().guid);
    LocalUserInfo::Instance()->BeginAnew();
}

bool IslandOwner::hasLeftGuests() { return !leftIsland().empty(); }

void IslandOwner::comeBack() {
    island().guid = leftIsland();
    LocalUserInfo::Instance()->SaveLocalUserData();
    // Forgotten only after the save holds the guid, so that an interruption in between leaves the
    // way back open.
    rememberLeftIsland("");
}
