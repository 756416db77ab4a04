#pragma once

#include "game/Engine.h"

#include <map>

namespace engine {
class Director;
}
namespace CSVData {
struct TravelPlaceData;
}
namespace DataObject {
struct LocalTravelDataList;
}
class TravelArea;
class TravelAreaPreview;
class TravelPlace;

/// The half of the TravelAreaController that puts places and their areas into the world.
class TravelWorld {
public:
    using Areas = std::map<int, Ref<TravelArea>>;

    // What is there. Places open in the order of their ids.
    int OpenTravelPlaceCount() const { return int(_openedTravelPlaceDic.size()); }
    bool IsOpenedTravelPlace(int id) const { return _openedTravelPlaceDic.contains(id); }
    /// Open or not; none for an id that the tables lack.
    Ref<TravelPlace> GetTravelPlace(int id);
    Ref<TravelArea> GetTravelArea(int id);
    Ref<TravelPlace> GetCurrentPlace() { return GetTravelPlace(OpenTravelPlaceCount()); } ///< the newest
    Ref<TravelArea> GetOpenedTravelArea(int id) const;
    std::vector<Ref<TravelPlace>> GetOpenedTravelPlaceList() const;
    int GetLastOpenendTravelPlaceId() const;

    // How it grows
    /// Its template is read when somebody first asks for the place.
    void _LoadTravelPlace(const CSVData::TravelPlaceData& placeData);
    /// Tells whether it was open before.
    bool _OpenTravelPlace(int id, bool doOpenAni);
    /// Opens an area. With `bAppearMotion` the player watches it appear, hears its story and sees its result.
    void _OpenTravelArea(int id, bool bAppearMotion);
    /// Called when all that the save has open is there: guests and the camera learn of it.
    void CurrentPlaceInitData();

    // Another world for a while. What counts as open stays as it is.
    void ReturnTravelArea(); ///< hides all
    void LoadHomeTravelArea(bool loadGraphData);
    void LoadFriendTravelArea(const DataObject::LocalTravelDataList& localTravelAreaData, bool loadGraphData);
    Areas LoadDecoModeTravelArea(const DataObject::LocalTravelDataList& localTravelAreaData);

    // The preview of the area that opens next
    void CreateTravelAreaPreview();
    void RemoveTravelAreaPreview();
    void ActiveTravelAreaPreview();
    void DeactiveTravelAreaPreview();
    // Those of the open ones, while the player decorates
    void _CreatePreviewAreas();
    void SetForDecoMode();
    void SetActiveTravelAreaPreview(int selectedAreaId, bool isActive);
    void ReturnFromDecoMode();

    // Timelines on the places
    void DoEventAni(int eventId, bool closeUI, Callback<void()> endCall = {});
    Ref<Director> GetCurrentPlayEventAni(int eventId) const;
    void StopPlayEventAni(int eventId);
    /// The traveler who was invited last arrives.
    void DoEventAniTraveler(Callback<void()> endCall);

private:
    struct Place {
        const CSVData::TravelPlaceData* row;
        Ref<TravelPlace> made;
    };

    Object& travelPlaceParent();
    Ref<TravelPlace> _MakePlace(const CSVData::TravelPlaceData& row);
    Ref<TravelArea> _ShowArea(int id);
    Areas _ShowOpenAreas(const DataObject::LocalTravelDataList& record);
    Ref<TravelAreaPreview> _PreviewOf(int areaId);

    std::map<int, Place> _travelPlaceDic;
    std::map<int, Ref<TravelPlace>> _openedTravelPlaceDic;
    Areas _openedTravelAreaDic;
    std::map<int, Ref<TravelAreaPreview>> _previewAreaDic;
    Ref<TravelAreaPreview> _prevewObject;
    Ref<Object> _travelPlaceParent;
};
