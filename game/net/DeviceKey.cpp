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
void rememberLeftIsland(const std::string& guid) { settings().set(leftSetting, guid); }

/// Key and account; both empty when the file has no whole key.
static std::pair<std::string, std::string> readSpareKey() {
    std::string key, account;
    std::ifstream(spareKeyFile) >> key >> account;
    if (key.size() != 2 * keyBytes) return {};
    return {key, account};
}

/// Whole or not at all, and for its owner's eyes alone.
static void writeSpareKey() {
    namespace fs = std::filesystem;
    const fs::path next = spareKeyFile.string() + ".new";
    std::ofstream file(next);
    std::error_code fault;
    fs::permissions(next, fs::perms::owner_read | fs::perms::owner_write, fault);
    file << deviceKey() << ' ' << lastAccount() << std::endl;
    if (file) fs::rename(next, spareKeyFile, fault);
    if (!file || fault) log(Level::Error, spareKeyFile.string() + " can't be written");
}

void rememberAccount(const std::string& guid) {
    settings().set(accountSetting, guid);
    if (!spareKeyFile.empty() && readSpareKey() != std::pair(deviceKey(), guid)) writeSpareKey();
}

void keepSpareKeyIn(const std::filesystem::path& file) {
    spareKeyFile = file;
    auto [key, account] = readSpareKey();
    if (key.empty() || settings().has(keySetting)) return;
    settings().set(keySetting, key);
    settings().set(accountSetting, account);
    SavedAccount::AskForServerCopy();
}
