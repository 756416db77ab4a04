#pragma once

#include "engine/template/Template.h"
#include "game/actors/IInteractiveElement.h"
#include "game/actors/ListsById.h"
#include "game/actors/NavGroupArea.h"
#include "game/framework/Singleton.h"

#include <map>

class AttachObject;
class VIPActor;
class VIPWanderingSpot;
class WanderingArea;
class WanderingPoint;
struct CameraMoveData;
namespace Pebblestone::Interaction {
class GateSpotController;
class VIPSpotController;
} // namespace Pebblestone::Interaction

struct EmotionData {
    EmotionType type = EmotionType::None;
    Asset<Template> prefab;
    FIELDS(EmotionData, type, prefab)
};

/// Knows all actors, spots, gates and wandering areas by the piece of land that they are on, their nav group.
class InteractiveObjectManager : public Pebblestone::Singleton<InteractiveObjectManager>, public IInteractiveElement {
public:
    FIELDS(InteractiveObjectManager, emotions)
    using Actors = std::vector<Ref<BaseActor>>;
    using Point = std::shared_ptr<WanderingPoint>;
    using Gate = Pebblestone::Interaction::GateSpotController;
    using StartSpot = Pebblestone::Interaction::VIPSpotController;

    std::vector<EmotionData> emotions;

    /// False while the world is being taken down, when nobody needs to be released any more.
    static bool IsAlive();
    /// The world is built: spreads the actors over it and lets them begin.
    void PostInitialized();
    /// The world is about to be built anew: all let go of each other.
    void Reset();
    bool isInitialized() const { return _initialized; }

    // Who and what there is
    void AddActor(BaseActor& actor);
    void RemoveActor(BaseActor& actor);
    void AddVIPActor(VIPActor& actor);
    void RemoveVIPActor(VIPActor& actor);
    void AddFixedActor(int groupIndex, BaseActor& actor);
    void RemoveFiexedActor(int groupIndex, BaseActor& actor);
    void AddSpot(BaseSpot& spot);
    void RemoveSpot(BaseSpot& spot);
    void AddSpot(StartSpot& spot);
    void RemoveSpot(StartSpot& spot);
    void AddGate(Gate& spot);
    void RemoveGate(Gate& spot);
    void AddVIPWanderingSpot(int actorId, VIPWanderingSpot& spot);
    void RemoveVIPWanderingSpot(int actorId, VIPWanderingSpot& spot);
    void AddWonderingArea(WanderingArea& added);
    void RemoveWonderingArea(WanderingArea& removed);
    /// Nobody goes to that spot any more: it has gone, and may come back somewhere else.
    void CallOffMovesTo(const BaseSpot& spot);
    // What those who pass by can meet
    void AddInteractiveBoundingObject(InteractiveObject& obj);
    void RemoveInteractiveBoundingObject(InteractiveObject& obj);

    // From one group to another
    void AddTransportingActor(BaseActor& actor);
    bool IsTransportingActor(const BaseActor& actor) const;
    void ArrivedNavGroupActor(BaseActor& actor, int to);
    /// Whoever has given up a journey belongs to its old group again.
    void EndTransit(BaseActor& actor);
    /// The gate of `from` through which the way to `to` leads, however far that is.
    Ref<Gate> GetNavGroupGateSpot(int from, int to) const;
    Ref<Gate> GetGate(int groupIndex) const;
    /// Puts a traveler at the gate of a group.
    void ForceRecall(int actorId, int groupIndex);
    /// Sends it back from the player's island.
    void ForceCallback(int actorId);

    // Searches
    Ref<InteractiveObject> CheckIntersection(BaseActor& checkor) const;
    Actors GetAttractedWanderingActors(InteractiveObject& interacting, int targetNavGroupId, int count,
                                       const Actors& called) const;
    /// Actors that may use it now, the nearest first. Only the second list has special guests, too.
    Actors GetWanderingActorsInRange(InteractiveObject& interacting, Vec3 checkPos, float range) const;
    Actors GetWanderingAllActorsInRange(InteractiveObject& interacting, Vec3 checkPos, float range) const;
    Ref<BaseActor> GetAllActor(int id) const;
    Ref<VIPActor> GetVIPActor(int id) const;
    std::vector<Ref<VIPWanderingSpot>> GetVipWanderingSpots(int actorId) const;
    const Actors& GetNavGroupActors(int groupId) const { return _navGroupActors.of(groupId); }
    Ref<AttachObject> GetEmotionObject(EmotionType type) const;

    // What the camera can't see rests.
    void CheckIntersectArea(const CameraMoveData& cameraMoveData);
    void UpdateActivateNavGroup(const std::vector<int>& activatedGroups);
    bool IsActivated(int groupId) const { return contains(_currentActivatedGroups, groupId); }
    void Resume(int groupId, bool suffle);
    void Pause(int groupId);
    /// Wakes a group for a close look, and shows all there in full.
    void ForceLODLevel(int forceGroupId);
    // Whoever is out of the picture is looked for twice a second, unless the camera flies.
    void StartCheckActorLOD(float startDelay);
    void StopCheckActorLOD() { _checkActorLODLevel.stop(); }

    // As what those deal with who wander
    bool IsInteractable() const override { return true; }
    float InteractionInterval() const override { return 0; }
    int CurNavGroupId() const override { return NavGroup::Nowhere; }
    InteractionType InteractionObejctType() const override { return InteractionType::Spot; }
    void RequestMovement(BaseActor& actor) override;
    bool ReserveInteraction(BaseActor& actor) override;
    void RequestAction(BaseActor& actor) override;
    void ReleaseActor(BaseActor& actor) override;
    void ForceReleaseActor(BaseActor&) override {}
    void StartWandering(BaseActor& actor);
    void StopWandering(BaseActor& actor);
    static LowerBodyState RandLowerBodyState(float standing, float sitting, float lying);
    static LowerBodyState RandLowerBodyState(const BaseActor& actor);

    // Wandering points. An actor holds one at most.
    Point FindWanderingPoint(BaseActor& actor);
    /// Reserves one in that group, else in any that is not seen.
    Point PlayWanderingActor(int groupId, BaseActor& actor);
    void ReservedWanderingPoint(const Point& point, BaseActor& actor);
    void ReleaseWanderingPoint(BaseActor& actor);
    Point GetReservedWanderingPoint(const BaseActor& actor) const;
    bool IsReservedWanderingPoint(const BaseActor& actor, int groupId) const;
    bool IsHalfOver(int groupId) const;
    int GetEmptyWanderingPoint(int groupId) const;
    float GetReservedRatio(int groupId) const; ///< points for each reserved one
    const std::vector<Ref<WanderingArea>>& WanderingAreas() const { return _wanderingAreas; }
    std::vector<Ref<WanderingArea>> GetWanderingAreaList(int groupId) const;
    /// Where somebody sits or stands when a spot has it.
    std::vector<Vec3> GetSpotPlaces(int groupId) const;
    // These two take points away for good.
    void RemoveOverlapWanderingPointsByPlace(int placeId);
    void RemoveAbutmentWanderingPointsByTarget(Vec3 targetPosition, float targetRadius);
    /// Lays the points of all areas on the land as it is now.
    void UpdateWanderingAreas();

protected:
    void onStart() override;
    void onFrame() override;
    void onQuit() override { _isQuitting = true; }

private:
    void _Rejoin(BaseActor& actor);
    void _Forget(BaseActor& actor);
    void _SpreadActors(Actors actors, const std::map<int, int>& capacities);
    void _PlaceVIPActor(VIPActor& actor);

    void _ReconstructCameraArea();
    void _Suffle(int groupId, Actors& actors);
    Routine _CheckActorLOD(float startDelay);
    void _MakeRoom();

    void _PlayWanderingActor(BaseActor& actor);
    void _Idle(BaseActor& actor);
    Point _FindWanderingPoint(int groupId, Vec3 randPoint, bool force) const;
    Point _FindEmptyWanderingPoint(int groupId, BaseActor& actor);
    std::pair<int, int> _CountPoints(int groupId) const; ///< all, and the reserved ones
    void _FollowLand();

    std::vector<int> _LinkedNavGroupIds(int from) const;
    void _ForceCallbackWanderingPoint(BaseActor& targetActor);

    Actors _actors, _transportingActors;
    std::vector<Ref<VIPActor>> _VIPActors;
    ListsById<Ref<BaseActor>> _navGroupActors, _wanderingActors, _fixedGroupActor;
    ListsById<Ref<InteractiveObject>> _interactiveObjects;
    ListsById<Ref<BaseSpot>> _navGroupSpots;
    ListsById<Ref<VIPWanderingSpot>> _wanderingSpots; ///< by traveler, as the next
    std::map<int, Ref<StartSpot>> _startSpots;
    std::vector<Ref<Gate>> _gateSpots;

    std::vector<Ref<WanderingArea>> _wanderingAreas, _staleAreas; ///< the land under those has changed
    std::unordered_map<const BaseActor*, Point> _reservedPoints;
    int _landVersion = -1;

    std::vector<NavGroupArea> _navGroupAreas;
    std::vector<int> _currentActivatedGroups;
    std::map<int, double> _suffleGroupTimes;
    static constexpr double _suffleActorTime = 60; ///< game seconds out of sight after which all are elsewhere
    Routine _checkActorLODLevel;
    double _nextRoomTime = 0;
    bool _initialized = false, _isQuitting = false;
};
