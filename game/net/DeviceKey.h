#pragma once

#include <string>

/// By it the web server knows the device. Nobody else may see it: whoever has it can play the device's accounts.
std::string deviceKey();
