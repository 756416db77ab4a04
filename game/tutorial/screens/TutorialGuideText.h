#pragma once

#include "game/framework/MessageListeners.h"
#include "game/tutorial/TutorialConditions.h"
#include "game/tutorial/screens/TutorialBasicText.h"

/// Names a goal, counts towards it, and goes when it is reached.
class TutorialGuideText : public TutorialBasicText {
public:
    FIELDS(TutorialGuideText)

    struct Goal {
        std::string localKey;
        Fernhollow::Tutorial::TutorialConditionCheck endCondition;
        int conditionId = 0; ///< of the area or landmark
        int currentValue = 0, maxValue = 0;
        bool isGoalText = true; ///< its text takes "2/5"
    };

    void ShowGuideText(const Goal& goal, const Place& place);
    void Close() override;
    bool IsCounting() const { return !_isEnd; }
    void Execute(float fElapsed) override;

private:
    void _UpdateText();
    void _ShowAtHand(bool is3D);
    void _OnHeartAppear();
    void _OnHeartDisappear();
    void _OnOpenTreasureBox();
    void _OnChangeGold();

    Goal _goal;
    Place _wantedPlace;
    bool _isEnd = true;
    MessageListeners _messages;
};
