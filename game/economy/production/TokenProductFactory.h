#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"
#include "game/data/tables/Rows.h"
#include "game/economy/production/ProductFactory.h"

#include <limits>

/// The token event that runs, and the tokens that appear over travelers while it does: one at a time for each of them.
class TokenProductFactory : public ProductFactory {
public:
    static constexpr double NEVER = std::numeric_limits<double>::max();

    // Of the event that is set up. Times are those of GameTimer.
    double currStartTime = NEVER, currEndTime = 0, currEndTime_Shop = 0;
    Asset<Sprite> currTokenIcon, currTokenBigIcon;
    Found<CSVData::EventTokenData> currEventTokenData;
    CSVData::Rows<CSVData::EventTokenMissionData> currEventMissionDatas;
    Found<CSVData::EventSeasonData> currEventSeasonData;
    // These stay when it is over.
    int currEventID = 0, currTokenItemID = 0;
    Found<CSVData::EventData> eventData;

    void Init();
    void Execute(float elapsed);

    /// For each main event that the server tells of. That of the current season is set up; others only get their
    /// button.
    void InitEventSetting(int eventID, int currSeasonID);
    void ResetEventDatas();
    bool IsEventPlaying() const;
    bool IsEventShop() const; ///< from the start on, and for a while after the end

    /// Begins again with a unit whose token was collected.
    void ResetTokenUnit(int actorKey) { _ResetUnit(actorKey); }
    void SendLog(DefsValue::E_TokenLogType logType, int level, int cnt) const;

private:
    ProductUnit::Terms _TermsOf(int actorKey) const override;
    Ref<Object> _FindTarget(const Targets& busy) const override;
    int _DrawScale() const override;
    void _Appear(int actorKey, Ref<Object> target, int scale, bool bAutoCollect) override;
    void _Collect(int actorKey, int scale) override;
    void _Disappear(int actorKey, Ref<Object> target) override;

    void _SetUp(int eventID);
    void _UpdateTokenProductUnits();
    void _OnTravelersChange();
    void _OnBoostingChange() { _UpdateProductInfos(); }

    bool _isInitEventSystem = false;
};
