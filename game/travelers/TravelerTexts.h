#pragma once

#include "game/framework/localization/Phrase.h"

namespace CSVData {
struct TravelerData;
}

/// What screens say of a traveler, and what it says itself.
namespace TravelerTexts {

std::vector<Phrase> tags(const CSVData::TravelerData& row);           ///< in the order of their table
Phrase skill(const CSVData::TravelerData& row);                       ///< in one line; empty without one
Phrase inviteCondition(const CSVData::TravelerData& row, bool isMet); ///< empty without one
/// Of the things that it says of what it likes, the one that nobody has said for the longest time.
Phrase smallTalk(const CSVData::TravelerData& row);

} // namespace TravelerTexts
