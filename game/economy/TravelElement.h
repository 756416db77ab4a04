#pragma once

#include "engine/fields/Found.h"
#include "engine/math/BigInteger.h"
#include "game/Engine.h"
#include "game/data/RewardInfo.h"
#include "game/data/tables/TravelAreaData.h"

class TravelArea;
struct Price;
namespace DataObject {
struct LocalTravelAreaData;
}

/// One travel area: its level, what the next step costs, and the gold that it pays each term.
class TravelElement {
public:
    enum class E_State {
        Lock,     ///< the one before it is not open yet
        OpenAble, ///< it is the next
        Open
    };

    /// `saved` is none for one that was never opened.
    void SetData(const CSVData::TravelAreaData& row, Found<DataObject::LocalTravelAreaData> saved);
    void Update(float elapsed);

    /// Opens the area for that many rubies, or below 1 for gold and material. False, and nothing taken, if it can't.
    bool OpenTravel(int needRuby);
    /// Whether it could.
    bool UpgradeLevel();

    void UpdateLockState(bool bPreAreaOpen);
    /// Works out products and fee anew, and tells of it.
    void CalcTravel();

    bool IsOpen() const { return _eState == E_State::Open; }
    bool IsOpenAble() const { return _eState == E_State::OpenAble; }
    bool IsView() const { return _eState > E_State::Lock; }
    int GetLevel() const { return _areaLevel; }
    bool IsMaxLevel() const;
    /// Whether the player can pay for the next step: a level, or the opening with gold.
    bool IsUpgradeAble() const;
    float GetCooltimeRate() const { return _termTimer / float(_Term()); }

    const BigInteger& GetOpenFee() const { return _openFee; }
    const BigInteger& GetLevelUpgradeFee() const { return _upgradeFee; } ///< the open fee until it is open
    BigInteger GetLevelUpgradeFee(int level) const;                      ///< from there to the next
    Price UpgradePrice() const;                                          ///< that fee, with the material for opening
    int NeedRuby() const;                                                ///< that open it instead; 0 where they don't

    // Until it is open, what it will pay at its first level
    const BigInteger& GetTotalGold() const { return _totalProduct; } ///< each term
    const BigInteger& GetGoldPerSecond() const { return _goldPerSecondProduct; }
    BigInteger GetIncreaseProductGoldPerSecond() const { return _nextLevelProduct / _Term(); }
    BigInteger GetLevelUpgradeProduct(int level) const;

    const CSVData::TravelAreaData& GetTravelTableData() const { return *_areaTableData; }
    int GetAreaId() const { return _areaTableData->id; }
    Phrase LocalName() const { return _areaTableData->GetLocalName(); }
    Phrase LocalManagerName() const;
    const std::vector<DefsValue::RewardInfo>& GetRewardInfos() const { return _listRewardInfo; } ///< for opening it

    Ref<TravelArea> GetTravelObject() const;
    Vec3 GetTravelPosition() const;
    Vec3 GetTravelOpenPosition() const;

    Event<> onUpdateInfo; ///< its state or its figures changed

private:
    int _Term() const { return std::max(_areaTableData->product_gold_term, 1); }
    void CalcGoldProduct();
    void CalcUpgradeLevelFee();
    void _SetLevel(int level);
    void _GrantOpenRewards(const BigInteger& paid) const;

    Found<const CSVData::TravelAreaData> _areaTableData;
    E_State _eState = E_State::Lock;
    int _areaLevel = 0;
    float _termTimer = 0;
    BigInteger _openFee, _upgradeFee, _goldPerSecondProduct, _totalProduct, _nextLevelProduct;
    std::vector<DefsValue::RewardInfo> _listRewardInfo;
};
