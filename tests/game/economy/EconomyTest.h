/*
 * Sets up the controllers of the economy for tests and lets them open areas or add skill effects
 * directly, without playing up to them. Constants are changed in the shared tables themselves, so
 * the fixture keeps a copy and puts it back at the end.
 */
#pragma once

#include "game/data/tables/ConstantData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/SkillController.h"
#include "game/economy/SkillElement.h"
#include "game/economy/TravelAreaController.h"
#include "game/quests/QuestController.h"
#include "game/travelers/TravelerController.h"
#include "tests/game/state/StateTest.h"

/// A new player with the rules of the economy, but without a world or screens. Tests change constants as they like.
class EconomyTest : public StateTest {
protected:
    using Effect = DefsValue::E_SkillEffectType;
    using Talent = DefsValue::E_BaseCampTalentType;

    SkillController& skills = world.add<SkillController>();
    BaseCampController& camp = world.add<BaseCampController>();
    TravelAreaController& areas = world.add<TravelAreaController>();
    // This refers to the tables' own row, so a change is seen at once by all code that reads it.
    CSVData::ConstantData& constants = const_cast<CSVData::ConstantData&>(CSVDataManager::Instance().constantData());

    EconomyTest() {
        world.add<TravelerController>();
        world.add<QuestController>();
        InventoryController::Instance()->Init();
        money.Init();
    }
    ~EconomyTest() override { constants = _constants; }

    static double now() { return GameTimer::Instance().CurrentTime(); }

    /// The one of the tables, as it is saved with that level.
    TravelElement& area(int id, int level) {
        // Level 0 makes an area that is not saved and so still closed. The calculated values are
        // updated last, when the data and the last open id are in place.
        TravelElement& made = areas.GetTravelList().emplace_back();
        made.SetData(*CSVDataManager::Instance().GetTravelAreaData(id),
                     level ? &player.SaveLocalTravelData(id, level) : nullptr);
        if (level) areas._lastOpenId = id;
        areas.UpdateTravelAreaCalcInfo();
        return made;
    }

    std::shared_ptr<SkillElement> skill(Effect type, float value) {
        auto made = std::make_shared<SkillElement>();
        made->effectType = type;
        made->effectValue = value;
        skills.AddSkillEffect(made);
        return made;
    }

private:
    // Copied before the constructor's body and the test run, so it holds the values as they were.
    CSVData::ConstantData _constants = constants;
};
