#pragma once

#include "engine/fields/Fields.h"

/// Languages are numbers, as devices name them and saved games hold them.
namespace Language {
inline constexpr int English = 10, French = 14, German = 15, Indonesian = 20, Japanese = 22, Korean = 23,
                     Portuguese = 28, Russian = 30, Spanish = 34, Thai = 36, Vietnamese = 39, ChineseSimplified = 40,
                     ChineseTraditional = 41, NotSet = 43;
}

/// A language that the player can choose.
struct Cv2LanguageData {
    int language = Language::NotSet;
    std::string displayName;
    bool isUse = true;
    std::vector<int> exceptions; ///< other languages of devices that are shown in this one
    FIELDS(Cv2LanguageData, language, displayName, isUse, exceptions)
};
