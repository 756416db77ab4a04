#pragma once

#include <string>

/// How long something still takes, in the largest one, two or three units. `textKey` names a text that it is put into.
namespace DefsFunc {

std::string SetRemainOneTimeTxt(const std::string& textKey, double seconds);
std::string SetRemainTwoTimeTxt(double seconds);
std::string SetRemainTwoTimeTxt(const std::string& textKey, double seconds);
std::string SetRemainThreeTimeTxt(const std::string& textKey, double seconds);

} // namespace DefsFunc
