/*
 * Keeps the series of beginner quests: restores its steps from the saved strings or builds them
 * from the table, sees that one is on, and pays the reward of a step when it is claimed. SetQuest
 * fills the list on which the handler counts and the screens draw, so it comes first. Counting
 * only marks a save as due and Execute writes it, so several counts between two calls cost one
 * write. A claim does not wait for that and saves at once.
 */
#include "game/quests/beginner/BeginnerQuestController.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/framework/time/GameTimer.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/quests/QuestTerms.h"
#include "game/quests/beginner/BeginnerQuestHandler.h"
#include "game/rewards/Grant.h"
#include "game/state/LocalUserInfo.h"

#include <cctype>
#include <cstdio>
#include <fmt/format.h>

COMPONENT(BeginnerQuestController)

static DataObject::LocalBeginnerQuestInfo& savedSeries() { return LocalUserInfo::Instance()->BeginnerQuestInfo; }

// A series that is not running takes its object away here, so callers of Instance() in the screens
// test for null. After the last claim the object is still there until the next start.
void BeginnerQuestController::onStart() {
    if (savedSeries().state != SavedBeginnerQuest::Running) object().destroy();
}

void BeginnerQuestController::SetQuest() {
    constexpr int series = 1;
    questUpdateTimeChecker = GameTimer::Instance().CurrentTime();
    beginnerQuestList.clear();
    for (const std::string& saved : savedSeries().questInfoList) _Restore(saved);
    if (savedSeries().questInfoList.empty()) {
        for (const CSVData::BeginnerQuestData* row : CSVDataManager::Instance().GetBeginnerQuestDatas(series))
            beginnerQuestList.emplace_back(*row, 0, false, false);
        savedSeries().type = series;
    }
    // At the start, and when the step that was on has been dropped.
    auto next = std::ranges::find(beginnerQuestList, false, &QuestElement::IsRewardComplete);
    // With steps 1 and 2 rewarded and step 3, which was on, gone from the table, step 4 is put on.
    // When all are rewarded, none is.
    if (next != beginnerQuestList.end() && std::ranges::none_of(beginnerQuestList, &EventQuestElement::isOn))
        next->isOn = true;
    // Comes last because the handler's Init sets the alarm from the list just built.
    QuestController::Instance()->BeginnerQuestHandler()->Init();
}

/// "47_3_True_0": id, count, whether it is on, whether it was rewarded. Anything else is dropped.
/// Earlier versions wrote a count as the player reads it, "1,509" or "1 509".
void BeginnerQuestController::_Restore(std::string saved) {
    // Turns "47_1,509_True_0" into "47_1509_True_0". The letter is unsigned because std::isalnum
    // is undefined for negative values.
    std::erase_if(saved, [](unsigned char letter) { return letter != '_' && !std::isalnum(letter); });
    int id = 0, count = 0, rewarded = 0;
    char on[6] = "";
    // Nine digits at most stay within an int, and five letters with the terminator just fill
    // on[6].
    if (std::sscanf(saved.c_str(), "%9d_%9d_%5[A-Za-z]_%1d", &id, &count, on, &rewarded) != 4) return;
    if (auto row = CSVDataManager::Instance().GetBeginnerQuestData(id))
        beginnerQuestList.emplace_back(*row, count, on[0] == 'T' || on[0] == 't', rewarded == 1);
}

void BeginnerQuestController::UpdateBeginnerQuest(const BeginnerQuestElement& quest) {
    constexpr double minute = 60;
    // With the last save at 100, a frequent quest that counts at 130 marks nothing, and one at 161
    // does. The count itself stays in the element and goes along with the next save.
    if (!QuestTerms::isFrequent(quest.QuestType()) ||
        GameTimer::Instance().CurrentTime() - questUpdateTimeChecker > minute)
        _isSaveDue = true;
}

void BeginnerQuestController::Execute(float) {
    if (_isSaveDue) _SaveQuest();
}

void BeginnerQuestController::_SaveQuest() {
    _isSaveDue = false;
    questUpdateTimeChecker = GameTimer::Instance().CurrentTime();
    // The whole list is written again in its own order. That order matters: _Restore appends in
    // it, and a claim takes the neighbour as the next step.
    savedSeries().questInfoList.clear();
    for (const BeginnerQuestElement& quest : beginnerQuestList)
        savedSeries().questInfoList.push_back(fmt::format("{}_{}_{}_{}", quest.QuestId(), quest.Count(),
                                                          quest.isOn ? "True" : "False",
                                                          int(quest.IsRewardComplete())));
    LocalUserInfo::Instance()->SaveBeginnerQuestData();
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
}

bool BeginnerQuestController::CanGetReward() const {
    return savedSeries().state == SavedBeginnerQuest::Running &&
           std::ranges::any_of(beginnerQuestList, &BeginnerQuestElement::CanGetReward);
}

// Passes the turn on: the claimed step goes off and its neighbour goes on. In a series of five,
// claiming the fifth finds no neighbour and finishes the series. A refused claim changes nothing.
bool BeginnerQuestController::GetQuestReward(BeginnerQuestElement& quest) {
    auto place = std::ranges::find(beginnerQuestList, quest.id(), &Mortal::id);
    if (place == beginnerQuestList.end() || !quest.CanGetReward()) return false;
    quest.isOn = false;
    if (++place != beginnerQuestList.end()) {
        place->isOn = true;
    } else {
        savedSeries().state = SavedBeginnerQuest::Finished;
        LogManager::SimpleEvent(DefsValue::LogToken::BEGINNER_QUEST_END);
    }
    quest.GetRewardQuest();
    grant(quest.Reward(), {});
    _SaveQuest(); // in the frame of the reward
    // The next step has counted all along and may be clear already, so the alarm can stay on after
    // a claim.
    QuestController::Instance()->BeginnerQuestHandler()->CheckAlarm();
    onUpdate();
    return true;
}
