/*
 * Fills the mission side of the token season for the shared TokenUI. InitMissionSlot picks the
 * missions of the current event, sorts them and gives the list a callback that draws each row with
 * fillMission. The clicks of a row lead to claim or goTo. A change in a mission calls SetTapItem,
 * which redraws the rows but does not sort them, so a claimed mission keeps its place until
 * InitMissionSlot runs again.
 */
#include "game/events/seasons/screens/TokenEventUI.h"

#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "game/data/tables/EventData.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/seasons/TokenShop.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/lobby/MenuUI.h"
#include "game/quests/DefsShortcut.h"
#include "game/quests/QuestController.h"
#include "game/quests/QuestHandler.h"
#include "game/quests/TokenEventtHandler.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(TokenEventUI)

static TokenEventtHandler& tokenMissions() { return *QuestController::Instance()->TokenEventtHandler(); }

Found<CSVData::EventData> TokenEventUI::_Event() const {
    return MoneyDataController::Instance()->TokenFactory.eventData;
}

void TokenEventUI::InitMissionSlot() {
    std::vector<Ref<TokenEventElement>> missions;
    for (auto& mission : tokenMissions().GetTokenEventElements()) {
        if (mission.eventID != _Event()->id) continue;
        missions.emplace_back(&mission);
        // Taken off first, so that opening the screen again does not register the same handler
        // twice.
        mission.onUpdate.remove({this, &TokenEventUI::SetTapItem});
        mission.onUpdate.add({this, &TokenEventUI::SetTapItem});
    }
    // False sorts before true, so missions still to be claimed come first and each group follows
    // `order`: (false, 7) stands before (true, 1).
    std::ranges::stable_sort(missions, {}, [](auto& mission) {
        return std::pair(mission->IsRewardComplete(), mission->TokenMissionData().order);
    });
    // The callback holds its own copy of `missions`, as the list asks for rows after this method
    // has returned.
    missionScroll->show(int(missions.size()), {this, [this, missions](Object& row, int index) {
                                                   if (auto mission = missions[size_t(index)])
                                                       fillMission(row, *mission);
                                               }});
    missionScroll->goTo(0, true);
}

void TokenEventUI::SetTapItem() {
    // The handlers stay on the missions after closing, so a change can arrive while nothing is on
    // view.
    if (!IsOpen()) return;
    TokenUI::SetTapItem();
    boostingBtn->setShown(!_IsOver());
    tapDescript->show("local_event_missions_done", TokenShop::missionsDone(_Event()->id), missionScroll->count());
}

void TokenEventUI::fillMission(Object& row, TokenEventElement& mission) {
    row.find("missionTxt")->get<LocalFont>()->showPlain("{0}", mission.QuestDesc());
    row.find("countText")->get<LocalFont>()->showPlain("{0}/{1}", mission.Count(), mission.MaxCount());
    // Both sides are cast, or 3 of 4 would be divided as integers and give 0 instead of 0.75.
    row.find<Slider>()->setValue(float(mission.Count()) / float(mission.MaxCount()));
    row.find("compeleteObj")->setShown(mission.IsRewardComplete());

    // The clicks capture this reference by value; capturing `mission` itself with [=] would copy
    // the whole element.
    Ref<TokenEventElement> known = &mission;
    auto claimBtn = row.find<ClaimButton>();
    claimBtn->show(TokenEventtHandler::RewardOf(mission));
    claimBtn->setReady(mission.IsRewardWaiting());
    claimBtn->object().setShown(!mission.IsRewardComplete());
    claimBtn->get<Button>()->click.set({this, [=, this] { claim(*known, claimBtn->transform().position()); }});
    auto shortcut = row.find("shortcutMark");
    shortcut->setShown(!mission.IsClearQuest() &&
                       DefsShortcut::IsShortCutQuest(mission.QuestType(), mission.QuestConditionId()));
    shortcut->get<Button>()->click.set({this, [=, this] { goTo(*known); }});
}

void TokenEventUI::claim(TokenEventElement& mission, Vec3 position) {
    // The connection is tested first, so nothing is claimed offline.
    if (!isOnlineOrTell() || !tokenMissions().Claim(mission)) return;
    ClaimButton::celebrate(TokenEventtHandler::RewardOf(mission), position);
    SetTapItem();
}

void TokenEventUI::goTo(const TokenEventElement& mission) {
    auto mainQuest = QuestController::Instance()->QuestHandler()->GetQuest();
    // With an unlock quest of 20, a main quest of 19 only brings the toast, while 20 or no main
    // quest at all goes on.
    if (mainQuest && mainQuest->QuestId() < mission.TokenMissionData().navi_unlock_quest)
        return toast("local_event_not_yet");
    auto game = GamePlayManager::Instance();
    // The delayed call is bound to the game manager and holds copies of the type and id, because
    // this screen closes right away.
    game->CallAfterDelay(0.3f, {&*game, [term = mission.QuestType(), id = mission.QuestConditionId()] {
                                    DefsShortcut::ShorcutQuest(term, id);
                                    UIManager::Instance().menuUI->LeadBackTo(E_UIType::TokenEventUI);
                                }});
    Close();
}

void TokenEventUI::OnClickGuide() { UIManager::Instance().Show(E_UIType::TokenGuideUI); }

void TokenEventUI::OnClickBoosting() {
    if (!MoneyDataController::Instance()->TokenFactory.IsEventPlaying()) return toast("local_event_end_popup_ui_title");
    UIManager::Instance().Show(E_UIType::TokenBoostingUI);
}
