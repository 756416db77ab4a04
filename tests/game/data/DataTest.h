#pragma once

#include "game/data/CSVDataManager.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/TravelAreaController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "tests/game/data/GivenRows.h"

#include <gtest/gtest.h>

/// The design tables, and a player who has opened no travel area yet.
class DataTest : public testing::Test {
protected:
    CSVDataManager& data = CSVDataManager::Instance();
    Object& player = Object::make("player");
    TravelAreaController& areas = player.add<TravelAreaController>();
    TravelerController& travelers = player.add<TravelerController>();

    DataTest() {
        player.add<LocalUserInfo>().BaseCamp.envLevel = 1;
        player.add<BaseCampController>().Init();
    }

    /// The ids, joined: "1 3".
    template <class Rows> static std::string ids(const Rows& rows) {
        std::string all;
        for (const auto* row : rows) all += (all.empty() ? "" : " ") + std::to_string(row->id);
        return all;
    }

    /// Of 100,000 draws how many percent gave each of the keys.
    template <class Draw> static std::map<int, int> shares(Draw draw) {
        std::map<int, int> count;
        for (int i = 0; i < 100'000; i++) count[draw()]++;
        for (auto& [key, drawn] : count) drawn = (drawn + 500) / 1000;
        return count;
    }
};
