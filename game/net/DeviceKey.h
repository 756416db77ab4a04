#pragma once

#include <filesystem>
#include <string>

/// By it the web server knows the device. Nobody else may see it: whoever has it can play the device's accounts.
std::string deviceKey();

/// The account that the device last logged in to, for when the save no longer says it.
std::string lastAccount();
void rememberAccount(const std::string& guid);

/// The guest's island that was left for that of an account; "" for none. The device returns to it when nobody is signed
/// in any more.
std::string leftIsland();
void rememberLeftIsland(const std::string& guid);

/// Key and account are the way back to the server's copy, so they stand in this file too. When the save has lost them,
/// they are taken from there, and the next login asks for that copy. Until this is called there is no such file.
void keepSpareKeyIn(const std::filesystem::path& file);
