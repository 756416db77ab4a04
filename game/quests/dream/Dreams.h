#pragma once

#include "game/rewards/Price.h"

#include <optional>

namespace CSVData {
struct EventStoryBookData;
}

/// Travelers dream in slots, and each dream brings a piece of a picture. What is saved stands in SavedDreamPictures.
namespace Dreams {

enum class State { Locked, Idle, Dreaming, Ready };
struct Piece {
    int pictureId, number; ///< from 1
};

State stateOf(int slotIdx);
Price price(); ///< of a dream
/// False unless the slot is idle, a piece is left to be found and the price was paid.
bool start(int slotIdx);
/// Whether an ad may shorten it, as far as the time that is left goes.
bool isWorthAnAd(int slotIdx);
void shortenForAd(int slotIdx);
/// None unless it is ready.
std::optional<Piece> collect(int slotIdx);
/// Refills the ads with the first look of a day.
void refillAds();

float progressOf(int pictureId); ///< 0 to 1

// The stories of past events
bool isOpen(const CSVData::EventStoryBookData& page);
Price priceOf(const CSVData::EventStoryBookData& page);
bool open(const CSVData::EventStoryBookData& page);
float progressOfStory(int eventId);

} // namespace Dreams
