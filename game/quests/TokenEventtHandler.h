#pragma once

#include "game/data/RewardInfo.h"
#include "game/quests/BaseQuestHandler.h"
#include "game/quests/TokenEventElement.h"

#include <list>

/// The missions of the running token event. Of several with one term only the first counts reports.
class TokenEventtHandler : public BaseQuestHandler {
public:
    /// Whenever the event is set up. Missions that it has already stay as they are.
    void Init() override;
    void UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) override;
    bool AwaitsPlayTime() const override {
        return std::ranges::any_of(tokenEventElements, &QuestElement::AwaitsPlayTime);
    }

    std::list<TokenEventElement>& GetTokenEventElements() { return tokenEventElements; } ///< in their order
    /// Marks it as rewarded. Only when that is answered with true is the reward to be granted.
    bool GetRewardMission(TokenEventElement& mission);
    static DefsValue::RewardInfo RewardOf(const TokenEventElement& mission);
    /// Grants it, too.
    bool Claim(TokenEventElement& mission);

private:
    static void _Save(const TokenEventElement& mission);

    std::list<TokenEventElement> tokenEventElements;
};
