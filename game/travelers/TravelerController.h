#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Found.h"
#include "engine/math/BigInteger.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameController.h"
#include "game/rewards/Price.h"
#include "game/travelers/Roster.h"

#include <set>

class MiniGameActor;
class OnlySpotDecoObject;
class PreviewActor;
namespace CSVData {
struct MaterialData;
struct TravelerData;
} // namespace CSVData
namespace DataObject {
struct LocalTravelerData;
struct LocalTravelerDataList;
} // namespace DataObject
namespace Message {
struct TravelerHappinessLevelUp;
struct TutorialClear;
} // namespace Message

/// The travelers that the player has: who is here, who may come and for how much, and what their visit is worth.
/// Their actors stand below its object.
class TravelerController : public GameController<TravelerController> {
public:
    FIELDS(TravelerController)
    using BaseActor = Pebblestone::Actor::BaseActor;

    // Who is here

    Roster travelerDic;                 ///< in the world that is loaded, which may be a friend's
    int _normalTravelerInviteCount = 0; ///< with the epic ones, and the one who was there from the start

    Ref<BaseActor> GetActor(int id) const { return travelerDic.find(id); }
    bool IsHaveTraveler(int id) const { return travelerDic.contains(id); }
    Ref<BaseActor> GetFirstActor() const;
    /// Of several who have come at once, the one whose arrival is being shown.
    Ref<BaseActor> GetLastInvitedActor() const { return GetActor(IsWelcoming() ? _arriving.front() : _lastInvitedId); }
    /// Travelers of the grade Normal on that land; a count of 0 asks for all.
    std::vector<Ref<BaseActor>> GetNormalActor(int count, int navGroupId) const;
    /// Whether groups of spots must leave it alone.
    bool IsCanNotCallActor(int actorId) const;

    // The player's own, also during a visit. The one who was there from the start does not count.
    bool Owns(int id) const { return _ownIds.contains(id); }
    int NormalTravelerCount() const { return _normalTravelerInviteCount - 1; }
    int OnlyNormalTravelerCount() const { return NormalTravelerCount() - _epicTravelerInviteCount; }
    int VipTravelerCount() const { return _vipTravelerInviteCount; }
    int TotalTravelerCount() const { return NormalTravelerCount() + VipTravelerCount(); }

    /// Any one who may carry a heart or a token and is none of those; none when all are busy.
    Ref<BaseActor> GetEmptyTraveler(const std::vector<Ref<Object>>& busy) const;
    Ref<BaseActor> GetEmptyTokenTraveler(const std::vector<Ref<Object>>& busy) const { return GetEmptyTraveler(busy); }
    const std::set<int>& GetTokenActorList() const { return _ownIds; }
    /// How many could carry something, but rest or are not in the world that is loaded.
    int UnseenCarrierCount() const;

    // Coming and going

    /// None when the player has it already, when it has no model, and while another world is loaded.
    Ref<BaseActor> AddTraveler(DataObject::LocalTravelerData& record, const CSVData::TravelerData& row,
                               bool isInviting);
    /// Takes a traveler away for good, with its record.
    void RemoveTraveler(int travelerId);
    /// After each arrival and departure, also of one who is lent: all that follows from who is here is reckoned anew.
    void RenewRoster();
    /// Lets it rest out of sight, or come back. False for one that can't rest.
    bool SetHidden(int travelerId, bool isHide);
    /// Makes its actor anew in the costume that its record names. Answers that only when it shows the change.
    Ref<BaseActor> ChangeTravelerByCostume(int travelerId, bool showAni);
    /// Makes a model of the traveler that is only shown, and is none of the guests.
    Ref<MiniGameActor> MakeMiniGameActor(const CSVData::TravelerData& row);
    /// The same of one who is here, in all that it wears.
    PreviewActor& MakeDressedModel(const DataObject::LocalTravelerData& record, Ref<Object> parent);

    /// Sends all away before the world is built anew; one of the next two follows.
    void ReturnTraveler();
    void LoadHomeTraveler();
    void LoadFriendTraveler(bool goToHome, const DataObject::LocalTravelerDataList& list);

    // Invitations. Those of normal travelers do nothing unless there is room and the player can pay.

    void InviteRandomTravler();
    void InviteFixedTraveler(int id);
    /// Invites a traveler as a reward: it comes in any case.
    void InviteNormalTravelerFree(int id);
    void InviteVipTravler(const CSVData::TravelerData& row, bool bSaveServer, bool isFree);

    /// Whether its arrival is being shown, or that of another.
    bool IsWelcoming() const { return !_arriving.empty(); }

    /// What its invitation takes now; without a row that of a random one.
    Price InvitePrice(Found<const CSVData::TravelerData> row) const;
    bool IsInviteConditionMet(const CSVData::TravelerData& row) const;
    /// Whether InviteFixedTraveler or InviteVipTravler would bring it now.
    bool CanInvite(int travelerId) const;

    /// Works out the fee, the bonuses and who may come.
    void UpdateTravelerData();
    void UpdateInviteAbleList();

    const BigInteger& InviteFee() const { return _travelerInviteFee; }
    int NormalTravelerInviteMaxCount() const; ///< for whom the open areas have room
    bool CanInviteNormalTravelerByArea() const { return NormalTravelerCount() < NormalTravelerInviteMaxCount(); }
    bool CanInviteVipTravelerByArea() const;
    bool IsAbleNormalInviteCostAll() const; ///< with gold or a ticket
    bool CanInviteRandomNormalTraveler() const;
    bool CanInviteFixedNormalTraveler() const;
    bool CanInviteAllNormalTraveler() const {
        return CanInviteRandomNormalTraveler() || CanInviteFixedNormalTraveler();
    }
    bool CanInviteVipTraveler() const { return !_canInviteVipFriendList.empty() && CanInviteVipTravelerByArea(); }
    int PossibleCountRandomInviteTraveler() const { return int(_canInviteRandomNormalTravelerList.size()); }
    /// All who come on a condition and are not here yet, whether it is met or not.
    const std::vector<int>& GetInviteFixedNormalTravelerList() const { return _fixedNormalTravelerList; }
    /// The traveler, or the ticket that invites it.
    bool IsHaveTravelerAndTicket(int travelerId) const;

    // What their visit is worth: factors of all that is produced

    double GetTravelVisitGoldBonus() const { return _travelerVisitGoldBonus; }
    double GetTravelVisitHeartBonus() const { return _travelerVisitHeartBonus; }
    double GetHappinessBonus() const;

    // Happiness, and what waits for the player

    int GetAchieveSpecificHappyLevelTravelerCount(int checkLevel) const; ///< how many have at least that level
    int GetAchieveSpecificHappyLevelTravelerTotalLevel() const;
    static Asset<Sprite> GetGradeMarkImage(DefsValue::E_TravelerGrade grade);
    /// Whether the player has something for an open slot in which it wears nothing.
    bool EquipItem(BaseActor& actor) const;
    bool IsTravelerLetterAlarm(BaseActor& actor) const;
    /// The best of what it likes and the player has.
    Found<CSVData::MaterialData> GetTravelerMaterialAlarmItem(BaseActor& actor) const;

    /// Shows above travelers that a letter waits.
    void CheckAllTravelerHappyLevelRewardIcon();
    void CheckTravelerHappyLevelRewardIconShow(BaseActor& actor);
    void CheckTravelerHappyLevelRewardIconRemove(BaseActor& actor);
    /// Gives those who have a trade the button that leads to it.
    void CheckSpecialTravelers();
    /// Tells the lobby whom gifts could bring to the next level.
    void CheckHappyLevelAlarm();

private:
    void Init() override;
    void Release() override { _messages.StopListening(); }

    Ref<BaseActor> _CreateBaseActor(DataObject::LocalTravelerData& record, const CSVData::TravelerData& row,
                                    bool isInviting);
    void _PutIntoWorld(BaseActor& actor, bool isInviting);
    void _TakeOutOfWorld(int travelerId);
    void _Count(const CSVData::TravelerData& row, int change);
    Routine _ShowFitting(Ref<BaseActor> actor);

    void _CalcTravelerFormula();
    bool _CheckCanInvite(const CSVData::TravelerData& row) const;
    void _InviteNormalTraveler(int id, bool isFree);
    bool _Invite(const CSVData::TravelerData& row, bool isFree);
    Routine _WelcomeAll();

    void _InitEvent();
    void _OnTutorialClear(const Message::TutorialClear& cleared);
    void _OnTravelerHappinessLevelUp(const Message::TravelerHappinessLevelUp& risen);

    std::set<int> _ownIds; ///< the player's, whichever world is loaded
    bool _isHome = true;
    Roster _disableTravelerDic; ///< wait for the next world that has them
    std::shared_ptr<DataObject::LocalTravelerDataList> _friendsTravelers;
    int _epicTravelerInviteCount = 0, _vipTravelerInviteCount = 0;
    Ref<OnlySpotDecoObject> _costumeFittingRoomObj;
    Routine _fitSeq;

    int _lastInvitedId = 0;
    std::deque<int> _arriving; ///< the first is being welcomed
    Routine _welcoming;
    double _travelerVisitGoldBonus = 1, _travelerVisitHeartBonus = 1;
    BigInteger _travelerInviteFee;
    std::vector<int> _canInviteRandomNormalTravelerList, _fixedNormalTravelerList, _canInviteVipFriendList;
    MessageListeners _messages;
};
