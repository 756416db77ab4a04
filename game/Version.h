#pragma once

/// Of the game that players have; shop rows and other players' islands may ask for a newer one.
inline constexpr const char* gameVersion = "1.0.0";
