#pragma once

#include "game/data/Enumerations.h"

#include <deque>

class UIManager;

/// What a player finds on entering the lobby: one popup after another, each only when there is a reason for it.
class StartPopups {
public:
    /// Opens the next one. Whoever has opened one calls this again when it has closed.
    void ShowNext(UIManager& screens);

private:
    std::deque<E_UIType> _firstOpenUIList{E_UIType::AttendanceUI, E_UIType::MoneyRewardUI_Offline, E_UIType::TreasureUI,
                                          E_UIType::BannerUI, E_UIType::CrossPromotionPopupUI};
};
