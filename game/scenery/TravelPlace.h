#pragma once

#include "engine/math/Bounds.h"
#include "game/camera/PlaceCameraData.h"
#include "game/scenery/FHLandObject.h"

class TravelArea;

/// A piece of an island, with the travel areas that stand on it. Its template is written around its own middle; what it
/// says of cameras is moved along to its position.
class TravelPlace : public FHLandObject {
public:
    FIELDS(TravelPlace, placeCameraData, wandering, clearing)

    Ref<PlaceCameraData> placeCameraData;
    OptionalRef<Object> wandering; ///< where guests stroll, once it has appeared
    Vec3 clearing;                 ///< from its middle; where a new decoration appears
    std::vector<Ref<TravelArea>> travelAreaDictionary;

    int PlaceId() const { return _id; }
    E_LandObjectType LandObjectType() const override { return E_LandObjectType::TravelArea; }
    void Init(int id) override;
    void OnStartComplete(bool updateGraph) override;
    /// Shows it. None when it is not one of this place.
    Ref<TravelArea> DoOpenTravelArea(int id);

    // Where guests can walk
    void UpdateGraphData(); ///< here
    /// Looks anew at all land that is shown. With `isInit` this is done when it returns, else some frames later.
    void LoadGraphData(bool isInit);
    void _RemoveOverlapWanderingPointsByPlace(bool isInit);

    // Where the camera flies
    void AddPlaceCameraData();
    void RemovePlaceCameraData();
    /// While this is the newest place, the camera gets to all that it got to before, and here.
    void ReachAlso(const TravelPlace& previous);

protected:
    void onRead() override;
    void onFieldsSet() override;

private:
    Bounds _reach; ///< around the middles of all places up to this one
};
