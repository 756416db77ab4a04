/*
 * Fills the page of one letter and then opens the letter, which may bring a reward. The page is
 * first drawn from the table and afterwards corrected by what really came.
 */
#include "game/travelers/screens/LetterUI.h"

#include "engine/ui/Layout.h"
#include "game/actors/BaseActor.h"
#include "game/data/tables/TravelerData.h"
#include "game/travelers/Letters.h"
#include "game/ui/Words.h"
#include "game/ui/params/TravelerParams.h"
#include "game/ui/widgets/SmoothPrintText.h"

COMPONENT(LetterUI)

void LetterUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto opened = param.as<UI::UIParamLetterData>();
    // Without an actor the screen stays as the base class opened it.
    if (!opened || !opened->baseActor) return;
    Pebblestone::Actor::BaseActor& traveler = *opened->baseActor;
    const CSVData::TravelerData& row = traveler.TableData();
    const int level = opened->happinessLevel;
    nameText->show("local_common_ui_from", Phrase(row.local_name));
    letterText->show(row.GetLocalLetter(level));
    letterText->get<SmoothPrintText>()->DoPrintManually();
    stampImg->setSprite(row.UiIcon());
    rewardNameText->show("local_currency"); // money has no name of its own there
    reward->show(Letters::rewardOf(row, level));

    // Read before Letters::open is called, so the page shows how the letter was found.
    const bool hasReward = Letters::stateOf(*traveler.LocalData, level) == Letters::State::Unread;
    normalObj->setShown(!hasReward);
    rewardObj->object().setShown(hasReward);
    if (hasReward) keep(showTopBar()); // rubies fly there
    // Arranged before the reward icon is handed over, as the showing and hiding above can move it.
    Layout::arrangeChanged();
    auto came = Letters::open(traveler, level, reward->object().find("rewardIcon"));
    // Null means that nothing came, and the reward from the table stays.
    if (!came) return;
    const bool isKnown = came->RewardType == DefsValue::E_RewardType::Gold; // letters hold no other gold
    rewardObj->show(isKnown ? "local_letter_known" : "local_letter_enclosed");
    reward->show(*came);
}
