#pragma once

#include "engine/math/Random.h"
#include "game/minigames/widgets/EventShootingStar.h"

/// What falls at one moment of a star game. It grows harder in two phases, and then stays so.
struct StarWave {
    int count = 0;
    float interval = 0;                    ///< seconds until the next
    float normal = 0, trash = 0, item = 0; ///< weights
    float speed = 0;

    Event_ShootingStarType drawType() const {
        float drawn = engine::dice().range(0.0f, normal + trash + item);
        return drawn <= normal           ? Event_ShootingStarType::Normal
               : drawn <= normal + trash ? Event_ShootingStarType::Trash
                                         : Event_ShootingStarType::Item;
    }

    /// `Row` is a ShootingStarPace. Not all have items.
    template <class Row> static StarWave at(float passedTime, const Row& rules) {
        bool isEnd = passedTime > float(rules.shootingstar_mid_play_time);
        float length = rules.GetStandardTime(isEnd);
        float share = length > 0 ? std::min(rules.GetPassedTime(passedTime) / length, 1.0f) : 1;
        StarWave wave{.count = rules.GetStarMakeCnt(isEnd),
                      .interval = rules.GetMakeTimeAddVec(isEnd) + share * rules.GetMakeTime(isEnd),
                      .normal = rules.GetNormalRateAddVec(isEnd) + share * rules.GetNormalRate(isEnd),
                      .trash = rules.GetTrashRateAddVec(isEnd) + share * rules.GetTrashRate(isEnd),
                      .speed = rules.GetSpeedAddVec(isEnd) + share * rules.GetSpeed(isEnd)};
        if constexpr (requires { rules.shootingstar_first_item_rate; })
            wave.item = rules.GetItemRateAddVec(isEnd) + share * rules.GetItemRate(isEnd);
        return wave;
    }
};
