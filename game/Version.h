#pragma once

/// Of the game that players have. It rises with whatever an older game would misread: that one then stops before it
/// changes the save. Shop rows and other players' islands may ask for a newer one, too.
inline constexpr const char* gameVersion = "1.0.1";
