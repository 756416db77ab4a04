#pragma once

#include "game/framework/Singleton.h"
#include "game/framework/loop/GameRoutine.h"
#include "game/quests/beginner/BeginnerQuestElement.h"

#include <deque>

/// Guides new players, step by step. It is there only as long as they are.
class BeginnerQuestController : public GameRoutine<Pebblestone::SingletonMB<BeginnerQuestController>> {
public:
    FIELDS(BeginnerQuestController)

    std::deque<BeginnerQuestElement> beginnerQuestList;
    Event<> onUpdate; ///< a count has changed, or a step was claimed

    /// Builds the series from the save, or anew.
    void SetQuest();
    void Execute(float) override;

    /// Saves that the quest has counted, but not more than once a minute for what happens all the time.
    void UpdateBeginnerQuest(const BeginnerQuestElement& quest);
    bool CanGetReward() const;
    /// False unless it is the step that is on, and clear.
    bool GetQuestReward(BeginnerQuestElement& quest);

private:
    void onStart() override;
    void _Restore(std::string saved);
    void _SaveQuest();

    bool _isSaveDue = false;
    double questUpdateTimeChecker = 0; ///< of the last save
};
