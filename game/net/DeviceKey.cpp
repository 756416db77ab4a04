/*
 * Keeps the device's key and the guids of two islands in the settings, with a spare copy in a
 * file. The key is made when deviceKey is first asked for it, and both remember calls renew the
 * file. keepSpareKeyIn must run before anything asks for the key: a new one would be made, and the
 * spare would then be passed over.
 */
#include "game/net/DeviceKey.h"

#include "engine/device/Log.h"
#include "engine/math/Secure.h"
#include "engine/store/Store.h"
#include "game/state/SavedAccount.h"

#include <fstream>

using namespace engine;

static constexpr const char *keySetting = "deviceKey", *accountSetting = "lastAccount", *leftSetting = "leftIsland";
static constexpr size_t keyBytes = 32;
static std::filesystem::path spareKeyFile;

std::string deviceKey() {
    if (!settings().has(keySetting)) settings().set(keySetting, hexDigits(secureBytes(keyBytes)));
    return settings().text(keySetting);
}

std::string lastAccount() { return settings().text(accountSetting); }
std::string leftIsland() { return settings().text(leftSetting); }

namespace {
struct Spare {
    std::string key, account, left;
    bool operator==(const Spare&) const = default;
};
} // namespace

/// Empty when the file has no whole key.
static Spare readSpareKey() {
    Spare spare;
    std::ifstream(spareKeyFile) >> spare.key >> spare.account >> spare.left;
    // 32 bytes make 64 hex digits. A missing file or a key cut short gives another length, and so
    // an empty Spare.
    return spare.key.size() == 2 * keyBytes ? spare : Spare();
}

/// Whole or not at all, and for its owner's eyes alone.
static void writeSpareKey() {
    namespace fs = std::filesystem;
    const Spare spare{deviceKey(), lastAccount(), leftIsland()};
    if (spareKeyFile.empty() || readSpareKey() == spare) return;
    const fs::path next = spareKeyFile.string() + ".new";
    std::ofstream file(next);
    std::error_code fault;
    // Narrowed while the file is still empty, before the key goes in.
    fs::permissions(next, fs::perms::owner_read | fs::perms::owner_write, fault);
    // The flush of endl brings a failed write to light before the rename, so the old file is kept
    // then.
    file << spare.key << ' ' << spare.account << ' ' << spare.left << std::endl;
    if (file) fs::rename(next, spareKeyFile, fault);
    if (!file || fault) log(Level::Error, spareKeyFile.string() + " can't be written");
}

static void remember(const char* setting, const std::string& guid) {
    settings().set(setting, guid);
    // The setting comes first, because writeSpareKey reads it back from there.
    writeSpareKey();
}
void rememberAccount(const std::string& guid) { remember(accountSetting, guid); }
void rememberLeftIsland(const std::string& guid) { remember(leftSetting, guid); }

void keepSpareKeyIn(const std::filesystem::path& file) {
    spareKeyFile = file;
    const Spare spare = readSpareKey();
    if (spare.key.empty() || settings().has(keySetting)) return;
    settings().set(keySetting, spare.key);
    settings().set(accountSetting, spare.account);
    settings().set(leftSetting, spare.left);
    SavedAccount::AskForServerCopy();
}
