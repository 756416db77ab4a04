#pragma once

#include "game/economy/TravelPlace.h"
#include "game/scenery/TravelArea.h"

namespace CSVData {
struct TravelPlaceData;
}

/// The half of the TravelAreaController that puts places and their areas into the world.
class TravelWorld {
public:
    int OpenTravelPlaceCount() const { return 1; }                                   // unbuilt
    Ref<TravelPlace> GetCurrentPlace() { return scenes().findFirst<TravelPlace>(); } // unbuilt
    Ref<TravelArea> GetTravelArea(int) { return nullptr; }                           // unbuilt
    void _LoadTravelPlace(const CSVData::TravelPlaceData&) {}                        // unbuilt
    bool _OpenTravelPlace(int, bool) { return true; }                                // unbuilt
    void _OpenTravelArea(int, bool) {}                                               // unbuilt
    void CurrentPlaceInitData() {}                                                   // unbuilt
    void CreateTravelAreaPreview() {}                                                // unbuilt
    void RemoveTravelAreaPreview() {}                                                // unbuilt
    void ActiveTravelAreaPreview() {}                                                // unbuilt
    void DeactiveTravelAreaPreview() {}                                              // unbuilt
    void _CreatePreviewAreas() {}                                                    // unbuilt
};
