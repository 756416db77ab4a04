#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

class LocalFont;

/// The card of one game in their lobby: what keeps it locked, or how often it can be played today.
class MiniGameInfoSlot : public Component {
public:
    FIELDS(MiniGameInfoSlot, gameType, notOpenObj, openObj, conditionTxt, remainCountTxt, gameNotStartObj,
           gameStartBtnObj)
    OPERATIONS(MiniGameInfoSlot, OnClickMiniGameStart)

    void Init();
    void OnClickMiniGameStart();

private:
    MiniGame_Type gameType{};
    Ref<Object> notOpenObj, openObj, gameNotStartObj, gameStartBtnObj;
    Ref<LocalFont> conditionTxt, remainCountTxt;
};
