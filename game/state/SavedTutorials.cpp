/*
 * Keeps the list of finished tutorials and reports each one as it is finished. ClearTutorial adds
 * the id, and only when it is new does it log and save, so repeating a tutorial does not count
 * twice.
 */
#include "game/state/SavedTutorials.h"

#include "game/data/definitions/LogToken.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/framework/Lists.h"
#include "game/framework/MessageSender.h"
#include "game/platform/LogManager.h"
#include "game/state/LocalUserInfo.h"

void SavedTutorials::SaveTutorialData() { LocalUserInfo::Instance()->AddSaveList(TUTORIAL, false); }

bool SavedTutorials::IsClearedTutorial(int tutorialId) const { return contains(Tutorial.ClearTutorials, tutorialId); }

bool SavedTutorials::KnowsTheCamp() const { return IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_BASECAMP_ID); }

/// Some of them are counted.
static void sendLog(int tutorialId) {
    using namespace DefsValue::LogToken;
    auto send = [&](int first, const auto& names) {
        // The first id of a group maps to index 0 of its names: with first 13, id 14 gives place
        // 1. Ids before or after the group fall outside the range and send nothing.
        int place = tutorialId - first;
        if (place >= 0 && place < int(names.size())) LogManager::SimpleEvent(names[size_t(place)]);
    };
    send(3, TUTORIAL_3_8);
    send(13, TUTORIAL_13_15);
    send(19, DECO_TUTORIAL_19_25);
}

void SavedTutorials::ClearTutorial(int tutorialId) {
    if (addOnce(Tutorial.ClearTutorials, tutorialId)) {
        sendLog(tutorialId);
        SaveTutorialData();
    }
    // Comes after the id is in the list, so a receiver that asks IsClearedTutorial gets true.
    MessageSender::Instance().ClearTutorial(tutorialId);
}
