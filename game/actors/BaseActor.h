#pragma once

#include "engine/template/Template.h"
#include "game/actors/ActionCommand.h"
#include "game/actors/ActorPrivateData.h"
#include "game/actors/AstarAI.h"
#include "game/actors/HeartProductUnitCommonInterface.h"
#include "game/actors/InteractiveObject.h"
#include "game/actors/MoveCommand.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"
#include "game/travelers/HappinessLevel.h"

#include <deque>
#include <map>

class AccessoryPart;
class AttachObject;
class AttachPart;
class Sidestep;
class SkillElement;
class WanderingMovementBase;
namespace DataObject {
struct LocalTravelerData;
}
namespace Message {
struct DeactiveUseSkill;
}
namespace engine {
class Animator;
}

namespace Pebblestone::Actor {

/// Somebody who lives in the world. It has a stack of moves and a queue of actions, both filled by whatever it deals
/// with; when both are empty it wanders.
class BaseActor : public InteractiveObject, public HeartProductUnitCommonInterface {
public:
    FIELDS(BaseActor, actorInteractionDistance, customPivot, footstepPrefab, umbrellaPrefab)

    /// An actor of the kind that the row asks for, around a copy of an animal. It waits for Init.
    static BaseActor& Make(const Asset<Template>& model, const CSVData::TravelerData& row, Ref<Object> parent);
    /// Its parent at this moment is where it hangs whenever no spot holds it. Only newbies are met by others.
    virtual void Init(const ActorPrivateData& data, bool isNewbie);

    float actorInteractionDistance = 2;                  ///< who meets it stops that far away
    AttachPivotType customPivot = AttachPivotType::None; ///< that Custom1 stands for; with none it floats beside it
    Asset<Template> footstepPrefab, umbrellaPrefab;

    Ref<Animator> animationController;
    Ref<AstarAI> astarAI;
    Ref<Sidestep> sidestep;
    Ref<WanderingMovementBase> wanderingMovement;
    Ref<Object> head, neck, back, eye, mouth, leftHand, rightHand, custom;

    int actorId = -1; ///< of the traveler
    Found<DataObject::LocalTravelerData> LocalData;
    int passErrCount = 0;
    float _toSpeed = 0; ///< at which its feet should go

    const ActorPrivateData& PrivateData() const { return _privateData; }
    const CSVData::TravelerData& TableData() const { return *_privateData.tableData; }
    class HappinessLevel& HappinessLevel() {
        return _happinessLevel;
    }
    bool IsNewbie() const { return _isNewbie; }
    bool IsPausing() const { return _isPausing; }
    bool IsWanadering() const { return _isWandering; }
    bool IsWaitForMovement() const { return _isWaitingForMovement; }
    bool IsOrderAction() const; ///< a spot has it
    bool IsOnSpot() const { return object().parent() != _home; }
    /// Whether it plays what somebody asked for, or is on its way to.
    bool IsEngaged() const;
    LowerBodyState CurLowerState() const { return _curLowerState; }
    UpperBodyAction CurUpperAction() const { return _curUpperAction; }
    const std::vector<MoveCommand>& MoveCommands() const { return _moveCommandStack; } ///< the last is the top
    const std::deque<ActionCommand>& ActionCommands() const { return _actionCommandQueue; }
    Ref<BaseSpot> InteractedSpot() const { return _interactedSpot; }

    // Moves
    void PushMoveCommnad(const MoveCommand& command);
    void StartMove();
    void StartMoveFromAnimationState();
    virtual void UpdateMovement();
    void Stop();
    void ResetMoveCommand();
    /// Drops the topmost move to the target, and all below it.
    void RemoveTargetMoveCommand(const InteractiveObject& target);
    void RemoveTargetMoveCommand(const WanderingPoint& point);
    /// Drops the top move if it leads there.
    void DropMoveTo(const InteractiveObject& target);
    /// Drops all moves there and no others, and goes on with those.
    void CallOffMovesTo(const InteractiveObject& target);
    virtual void SetCurrentNavGroupId(int groupId);
    void UpdateLowerState(LowerBodyState state);
    virtual void ForceUpdateLowerState(LowerBodyState state);
    void PlaceAt(const Transform& place) { transform().setPose(place.position(), place.rotation()); }

    static constexpr float arrivalDistance = 0.05f;
    static float CalcDistance(Vec3 a, Vec3 b) { return distance(a.xz(), b.xz()); }
    static bool CheckDestination(Vec3 a, Vec3 b) { return CalcDistance(a, b) <= arrivalDistance; }
    static bool CheckDirection(const Transform& from, Vec3 targetDirection);
    bool CheckArrival(const MoveCommand& command) const;

    // Wandering
    virtual void PlayWandering();
    void StopWandering();
    /// Puts it somewhere on that land at once, unless a spot or somebody has it.
    virtual void Resume(int navGroupId);
    /// Where it may wander; none is everywhere.
    std::optional<std::vector<int>> GetAvailableGroupIds() const;

    // Actions
    void PushActionCommand(const ActionCommand& command);
    void EndActionFromAnimation();
    void ForceEndLoop();
    void ForceNextAction();
    void ResetActionCommand();
    void StartFeedMaterial(int material);
    void InitAnimator();
    virtual void SetTrigger(Name hashId);
    virtual void SetBoolAnimatorParameter(Name hashId, bool value);
    bool GetBoolAnimatorParameter(Name hashId) const; ///< as it was set here
    void SetInt(Name hashId, int param);
    int GetAniInt(Name hashId) const;

    // What has it
    virtual bool ReserveInteraction(BaseSpot& spot);
    bool ReserveInteraction(ElementRef element);
    void SetLastInteracted(BaseSpot& spot);
    /// Whether it may use the target now.
    bool CheckinteractionInterval(InteractiveObject& target);
    /// Sets it free: it goes on with its moves, or wanders.
    void Release() override;
    /// Sets it free: it stands there with nothing to do.
    virtual void Reset();
    void CancelInteraction(); ///< the same, and whom it has met is released
    void ResetAnimation();
    /// Whatever keeps a place for it gives that up. It is for the caller to say what it does next.
    void LeaveSpots();

    // As somebody whom others meet
    float IntractionRange() const override;
    float InteractionInterval() const override { return std::numeric_limits<float>::max(); }
    bool IsInteractable() const override { return _isWandering || (!_interacted && !_awaited); }
    InteractionType InteractionObejctType() const override { return InteractionType::Actor; }
    virtual bool EnableActorInteraction() const { return true; }
    bool CanBeMet() const {
        return InteractionObejctType() == InteractionType::Actor ? _isNewbie : EnableActorInteraction();
    }
    void RequestMovement(BaseActor& actor) override;
    bool ReserveInteraction(BaseActor& actor) override;
    void RequestAction(BaseActor& actor) override;
    void ReleaseActor(BaseActor& actor) override;
    virtual void EnableInteractionBounding(bool enable);

    // Being in the world
    virtual void OnEnableInteraction();
    virtual void OnDisableInteraction();
    void DoShowActor(bool checkDecoInvite);
    void DoHideActor(bool checkDecoInvite);
    void Pause() override;
    void Resume() override;

    // Detail. The renderer simplifies what is far by itself; at the lowest level the model is also seldom posed.
    static constexpr int lowestLevel = 2;
    void ForceLODLevel(int level); ///< -1 forces none
    void ForceReleaseLOD() { _ShowLevel(0); }
    void CheckCameraVolume(Vec3 direction, Vec3 position, Vec3 up, float fov);
    bool IsLowestLevel() const;

    // What it wears and holds
    Ref<Object> GetAttachPivot(AttachPivotType type) const;
    virtual void AttachAccesory(AccessoryPart& part, bool playAnimation, bool isInstant);
    void DetachAccessory(AttachPivotType type, bool despawn);
    void DetachAccessoryAll();
    void DetachInstantAccessory(AccessoryPart& part);
    const std::map<AttachPivotType, Ref<AccessoryPart>>& GetAccessories() const { return _accessoryParts; }
    Ref<AccessoryPart> GetAccessoryPart(AttachPivotType type) const;
    void AttachAccessoryParts(const std::vector<int>& listAccessory);

    void AttachActionPart(AttachPart& part);
    void DetachActionPart(AttachPivotType type, bool despawn);
    void DetachActionPartAll();
    Ref<AttachPart> GetActionPart(AttachPivotType type) const;
    void PlayAttachmentAnimation(AttachPivotType type, Name hashId) const;

    void AttachObject(::AttachObject& attachment, AttachPivotType type);
    void DespawnAttachedAll();
    // These two do nothing unless a spot has it.
    void AttachSpotObject(const Asset<Template>& prefab);
    void TriggerSpotAnimator(Name trigger);

    void ShowDoubleHeartEffect() override;
    void PlayFootStepEffect();
    bool IsViewed() const; ///< the camera's target

    // Its skill
    void InitSkillData(bool forceToInit, double skillStartTime);
    void SetLevel(int level);
    void RemoveSkillElement() { _skillElement = nullptr; }
    const std::shared_ptr<::SkillElement>& SkillElement() const { return _skillElement; }
    bool IsMaxLevel() const { return _maxLevel; }

protected:
    void onCreate() override;
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void onDestroy() override;
    void onFrame() override;

    void _Unbind();
    void _ReturnHome();
    void _GoOn();
    virtual void _OnPlaySkillAnimation(const Message::DeactiveUseSkill& receiveMessage);

    ElementRef _interacted;
    bool _isWandering = false, _enableInteractionBounding = false;
    bool _isLeaving = false; ///< whoever releases it meanwhile only lets go

private:
    void _TakeModel(Object& model);
    bool _CheckAdditionalCammand(const MoveCommand& command);
    void _CheckWanderingCommand(bool isWanderingCommand);
    void _EndMove();
    Routine _EndCheckRoutine();
    void _ClearMoves();

    void _PlayAction(ActionCommand command);
    void _PlayActionTrigger(const ActionCommand& command);
    Routine _PlayLoopingAction(UpperBodyAction action, float duration);
    void _DropActionAnimation();
    void _PlayCustomAction(Name trigger);
    void _RecordInteraction();

    void _ShowLevel(int level);
    bool _CheckVisibleAccessory(AttachPivotType type) const;
    void _HideOverlapedAccessory(const AttachPart& part);
    void _ReleaseOverlapedAccessory(const AttachPart& part);
    void _ShowOwnBelongings();

    ActorPrivateData _privateData;
    class HappinessLevel _happinessLevel;
    Ref<Object> _home;
    MessageListeners _messages;
    bool _initialized = false, _isNewbie = false, _isPausing = false, _isWaitingForMovement = false;
    int _forceLodLevel = -1;

    LowerBodyState _curLowerState = LowerBodyState::Standing;
    std::vector<MoveCommand> _moveCommandStack;
    Routine _endMoveRoutine;
    float _curSpeed = 0;

    UpperBodyAction _curUpperAction = UpperBodyAction::Idle;
    std::deque<ActionCommand> _actionCommandQueue;
    std::optional<ActionCommand> _curActionCommand;
    int _actionCount = 0; ///< tells whether a callback has begun or dropped an action
    Name _playedTrigger;
    Routine _loopingCoroutine;
    std::unordered_map<Name, bool> _boolParameters;

    Ref<BaseSpot> _interactedSpot;
    Ref<BaseActor> _awaited;                                      ///< who comes to meet it
    std::vector<std::pair<ElementRef, double>> _lastInteractions; ///< and from when each may be used again

    std::map<AttachPivotType, Ref<AccessoryPart>> _accessoryParts, _instantAccParts;
    std::map<AttachPivotType, Ref<AttachPart>> _actionParts;
    std::vector<Ref<::AttachObject>> _attachments;

    std::shared_ptr<::SkillElement> _skillElement;
    int _level = 1;
    bool _maxLevel = false;
};

} // namespace Pebblestone::Actor
