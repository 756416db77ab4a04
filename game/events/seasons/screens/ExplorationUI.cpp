/*
 * Shows the exploration season in tabs: places, shop and ranking. SetTapItem is the way to bring
 * the screen up to date; it also runs when a row's countdown ends or the panel for a running
 * journey closes. Rows are drawn from ExplorationFactory and LocalUserInfo, and a click on a place
 * leads to choosing a party, to the panel or to the reward, depending on how its journey stands. A
 * new ranking is announced by TokenRankReflesh, which redraws that list.
 */
#include "game/events/seasons/screens/ExplorationUI.h"

#include "game/data/tables/ConstantData.h"
#include "game/data/tables/EventExplorationPlaceData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventWords.h"
#include "game/events/seasons/screens/ExploringPanel.h"
#include "game/events/seasons/screens/InifinityScrollRect.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/TimeUnits.h"
#include "game/social/screens/SocialManage_ContentSlot.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/EventParams.h"

COMPONENT(ExplorationUI)

static ExplorationFactory& explorations() { return MoneyDataController::Instance()->ExplorationFactory; }
static LocalFont& labelIn(Object& row, const char* name) { return *row.find(name)->get<LocalFont>(); }

Found<CSVData::EventData> ExplorationUI::_Event() const { return explorations().eventData; }

void ExplorationUI::OnOpenStart(const UI::UIParam& param) {
    exploringPanel->object().hide();
    TokenUI::OnOpenStart(param);
    Listen(eMESSAGE_CODE::TokenRankReflesh, &ExplorationUI::InitRankSlot);
}

void ExplorationUI::SetTapItem() {
    // _IsOver() depends on _places, so after the season the list is made anew before the rest of
    // the method looks at it.
    if (TokenUI::_IsOver()) InitMissionSlot();
    TokenUI::SetTapItem();
    // Read before it is changed below, so the ranking is requested on entering its tab and not at
    // each refresh of it.
    bool wasRanking = rankScroll->object().shown();
    rankScroll->object().setShown(tapCategory == Ranking);
    if (tapCategory == Shop) return tapDescript->show("local_event_exploration_shop_title");
    if (tapCategory == Missions)
        return TokenUI::_IsOver() ? tapDescript->showPlain("") : tapDescript->show("local_event_exploration_desc_01");
    // Draws the ranking already held; a newer one arrives through the message.
    InitRankSlot();
    if (!wasRanking) explorations().RequetExplorationRank();
}

void ExplorationUI::OnClickGuide() {
    UIManager::Instance().Show(tapCategory == Ranking ? E_UIType::ExplorationRankGuideUI
                                                      : E_UIType::ExplorationGuideUI);
}

// Places

/// After the season only those from where travelers are still to come home.
void ExplorationUI::InitMissionSlot() {
    _places = explorations().GetExplorationPlaceDatas();
    // Asks the base version, because the override also wants _places to be empty, and this method
    // is just filling it.
    if (TokenUI::_IsOver())
        std::erase_if(_places, [](Place* place) { return !LocalUserInfo::Instance()->IsExploration(place->id); });
    missionScroll->show(int(_places.size()), {this, &ExplorationUI::fillPlace});
    missionScroll->goTo(0, true);
}

void ExplorationUI::fillPlace(Object& row, int index) {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    Place* place = _places[size_t(index)];
    // From these three exactly one of the lock and the three buttons is shown. Being away goes
    // before being closed, so a party can be fetched from a place that is no longer open.
    bool isOpen = ExplorationFactory::IsOpen(*place), isAway = player.IsExploration(place->id);
    bool isBack = isAway && player.ExplorationTimeOver(place->id);
    row.find("placeImg")
        ->get<Image>()
        ->setSprite(ResourceManager::LoadSpriteFromAtlas(place->place_atlas, place->place_img));
    labelIn(row, "placeTxt").show(place->place_name);
    isOpen ? labelIn(row, "energyTxt").show("local_event_exploration_fatigue", place->place_fatigue)
           : labelIn(row, "energyTxt")
                 .show(place->unlock_local,
                       Phrase(Events::tables().GetTravelerDataInAll(place->unlock_cond_subtype)->local_name));

    row.find("timer")->setShown(!isBack);
    if (isAway && !isBack)
        labelIn(row, "timerTxt")
            .countDownTo(player.GetExplorationEndTime(place->id), {.style = TimeStyle::ThreeUnits,
                                                                   .key = "local_event_remain_time",
                                                                   .ended = {this, &ExplorationUI::SetTapItem}});
    else
        labelIn(row, "timerTxt").showPhrase(Phrase::time(place->place_time, TimeStyle::TwoUnits));

    row.find("lockMark")->setShown(!isOpen && !isAway);
    for (auto [name, isShown] :
         {std::pair("exploreBtn", isOpen && !isAway), {"goingBtn", isAway && !isBack}, {"resultBtn", isBack}}) {
        row.find(name)->setShown(isShown);
        // All three buttons share one handler, which looks at the journey again when clicked, so a
        // row drawn before the party was back still leads to the reward.
        row.find(name)->get<Button>()->click.set({this, [this, place] { OnClickPlace(*place); }});
    }
}

void ExplorationUI::OnClickPlace(Place& place) {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    if (!player.IsExploration(place.id))
        return UIManager::Instance().Show(E_UIType::TravelerExplorationUI,
                                          UI::UIParamTravelerExplorationData{_Event()->id, &place});
    if (!player.ExplorationTimeOver(place.id)) return ShowExploringPanel(place);
    auto finds = explorations().GetReward(place.id);
    // The last entry holds the tokens. It is there because the checks above are those under which
    // GetReward doesn't answer with an empty list.
    int tokens = finds.back().RewardCount;
    finds.pop_back();
    UIManager::Instance().Show(E_UIType::ExplorationResultUI,
                               UI::UIParamExplorationResultData{finds, _Event()->id, tokens});
}

void ExplorationUI::ShowExploringPanel(const Place& place) {
    // The panel keeps the functions below after this method has returned, so they copy the id, the
    // ad's seconds and this pointer rather than refer to `place`. Their `rubies` must test for the
    // end itself, as RubiesToFinish gives at least one unit's price and the panel closes only at
    // 0. Paying takes off the largest int of seconds, which ends any journey, while an ad takes
    // off `byAd`, shown in minutes: 1800 reads as 30.
    LocalUserInfo* player = &*LocalUserInfo::Instance();
    int id = place.id, byAd = Events::tables().constantData().exploration_ad_reduction_time;
    exploringPanel->ShowPanel(
        {.picture = ResourceManager::LoadSpriteFromAtlas(place.place_atlas, place.place_img),
         .name = Phrase(place.place_name),
         .adEffect = Phrase("local_ad_decrease_time", byAd / 60),
         .showState =
             [=](LocalFont& label) {
                 label.countDownTo(player->GetExplorationEndTime(id), {.key = "local_event_remain_time"});
             },
         .rubies = [=] { return player->ExplorationTimeOver(id) ? 0 : ExplorationFactory::RubiesToFinish(id); },
         .hurry = [=](bool isAd) { player->AddRemainTime(id, isAd ? -byAd : -std::numeric_limits<int>::max()); },
         .closed = {this, &ExplorationUI::SetTapItem}});
}

// The ranking

void ExplorationUI::InitRankSlot() {
    // The message can come while another tab is open, whose description must not be overwritten.
    if (tapCategory != Ranking) return;
    int rank = explorations().MyRank();
    tapDescript->show(rank < 0 ? "local_event_my_rank_out" : "local_event_my_rank_in", rank);
    rankScroll->show(explorations().GetEventRankItemCnt(), {this, &ExplorationUI::fillRank});
}

void ExplorationUI::fillRank(Object& row, int index) {
    SocialUser user = explorations().GetEventRankItem(index);
    // The list has at least four rows, so some may have no user. They show their place instead,
    // counted from 1: index 3 reads 4.
    row.find("vacant")->setShown(!user);
    labelIn(row, "vacantTxt").showPlain("{0}", index + 1);
    auto& slot = *row.find<SocialManage_ContentSlot>();
    slot.object().setShown(bool(user));
    if (!user) return;
    slot.SetUserData(user);
    slot.ShowRanking(user->RankingPoint(), currTokenSprite);
}
