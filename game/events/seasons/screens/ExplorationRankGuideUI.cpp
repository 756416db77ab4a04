/*
 * Lists the reward lines of the season's ranking, one slot for each line that
 * GetExplorationRankGuideDatas has merged.
 */
#include "game/events/seasons/screens/ExplorationRankGuideUI.h"

#include "game/economy/MoneyDataController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/RewardRow.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(ExplorationRankGuideUI)

static Phrase rankText(const ExplorationFactory::ExplorationRankGuideData& line) {
    // Types other than 0 name only the end of their range. For type 0, a line from 1 to 1 gets the
    // phrase for a single rank, and one from 4 to 10 that for a range.
    if (line.rankType != 0) return Phrase("local_event_rank_num_03", line.rankEnd);
    return Phrase(line.rankStart == line.rankEnd ? "local_event_rank_num_01" : "local_event_rank_num_02",
                  line.rankStart, line.rankEnd);
}

void ExplorationRankGuideUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    auto lines = MoneyDataController::Instance()->ExplorationFactory.GetExplorationRankGuideDatas();
    showSlots(*rankLine, int(lines.size()), [&](Object& slot, int index) {
        slot.find("rewardText")->get<LocalFont>()->showPhrase(rankText(lines[size_t(index)]));
        slot.find<RewardRow>()->show(lines[size_t(index)].rewards);
    });
}
