#pragma once

#include <filesystem>
#include <string>

/// The key by which the web server knows the device. Whoever has it can play the device's accounts, so tell nobody.
std::string deviceKey();

// Islands to which IslandOwner finds back; "" for none

std::string lastAccount(); ///< that was here last
void rememberAccount(const std::string& guid);
std::string leftIsland(); ///< of a guest
void rememberLeftIsland(const std::string& guid);

/// All three lead back to the server's copies, so they stand in this file too. When the save has lost them, they are
/// taken from there, and the next login asks for that copy. Until this is called there is no such file.
void keepSpareKeyIn(const std::filesystem::path& file);
