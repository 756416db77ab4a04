#pragma once

#include <string>

/// Mail from players to the people who help them.
namespace DefsFunc {

/// Opens a mail to the support that says who writes and on what device.
void SendToEmailCS(const std::string& title);
void SendToEmail(const std::string& title, int language);
std::string EscapeURL(const std::string& text);

} // namespace DefsFunc
