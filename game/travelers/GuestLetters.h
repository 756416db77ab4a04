#pragma once

#include "engine/fields/Found.h"
#include "game/Engine.h"
#include "game/data/tables/Rows.h"

#include <optional>

/// What one more letter to a guest would do for the player.
enum class LetterUse {
    Invites,
    KeepsLent, ///< an event has lent its guest, who stays for good
    Nothing    ///< its guest is here, or a letter waits already: it is worth rubies
};

/// Letters are items that invite one guest each. Whoever offers, counts or gives one asks here.
namespace GuestLetters {

/// None for other items.
Found<CSVData::TravelerData> guestOf(int item);
std::optional<LetterUse> useOf(int item);

/// Whether the traveler is here, and not only lent.
bool isHereForGood(int travelerId);
/// Whether the player can invite that guest with a letter.
bool hasLetterTo(int travelerId);

} // namespace GuestLetters
