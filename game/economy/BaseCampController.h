#pragma once

#include "engine/math/BigInteger.h"
#include "game/economy/TalentElement.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameStartPlay.h"

#include <deque>

class BaseCampObject;

/// The level of the base camp, which hearts raise and which multiplies all gold, and its talents.
class BaseCampController : public GameController<BaseCampController>, public IGameStartPlay {
public:
    FIELDS(BaseCampController)
    using Talent = DefsValue::E_BaseCampTalentType;

    Ref<BaseCampObject> BaseCamp; ///< in the world

    void Init() override;
    void SyncData() override;
    void StartPlay() override { SyncData(); }
    void Release() override;

    int EnvLevel() const { return _envLevel; }
    bool IsMaxEnvLevel() const { return _bMaxLevel; }
    double ProductBonusGold() const { return _productBonusGold; }

    // What the next level takes
    const BigInteger& NeedHeart() const { return _needHeart; }
    int OpenConditionTraveId() const { return _conditionTravelAreaId; }
    bool IsOpenTravelArea() const;
    bool CanLevelUp() const; ///< all of that is there
    /// Whether it could.
    bool LevelUpEnvLevel();

    std::deque<TalentElement>& GetTalentElements() { return _talents; } ///< in the order in which they are shown
    Found<TalentElement> GetTalentElement(Talent type);
    static double TalentValue(Talent type);  ///< 0 without it
    static double TalentFactor(Talent type); ///< 1 without it
    /// Bonus levels for the talent of that type; -1 is all of them.
    void TalentLevelUp(int id, int levelUp);

private:
    void _UpdateEnvLevelData();
    void _UpdateBaseCampAlarm();
    void _UpdateTalentAlarm();
    void _OnTalentLevelUp();

    int _envLevel = 0, _conditionTravelAreaId = 0;
    bool _bMaxLevel = false;
    BigInteger _needHeart;
    double _productBonusGold = 1;
    std::deque<TalentElement> _talents;
    MessageListeners _messages;
};
