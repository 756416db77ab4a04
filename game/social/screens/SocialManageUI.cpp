/*
 * Runs the friends screen: the player's card, the season panel and one list shared by four tabs.
 * Tab changes, searches, bookmark messages and the ranking's answer all end in _ShowTab, which
 * picks the source and the texts for the current tab. _ShowUsers then copies that source into
 * _listed, from which the rows are filled. Opening resets the tab and both search and ranking
 * flags, but users found earlier may stay.
 */
#include "game/social/screens/SocialManageUI.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/framework/Util.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/social/SocialController.h"
#include "game/social/screens/SocialManage_ContentSlot.h"
#include "game/social/screens/SocialManage_HealingPoint.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(SocialManageUI)

static SocialController& friends() { return *SocialController::Instance(); }

void SocialManageUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    bool isVisiting = GamePlayManager::Instance()->PlayMode() == GamePlayMode::VisitFriend;
    _myInfo->setShown(!isVisiting);
    keep(hideLobby());
    // Takes the controller's waiting result and leaves an empty one behind. If there is none, the
    // users found during an earlier opening are shown again.
    if (!friends().RandomSearchResult().empty()) _found = std::exchange(friends().RandomSearchResult(), {});
    _hasRanking = _foundNobody = false;
    tagInput->setText("");
    OnClickCloseReward();
    _ShowMe();
    _ShowSeason();
    // Set before the toggle, because OnTabChanged ignores the toggle of the current tab; switching
    // the first one on then does not count as a choice.
    _tab = Tab::Search;
    tabs.front()->setOn(true);
    _ShowTab();
    users->goTo(0, true);
    Listen(eMESSAGE_CODE::ChangeBookmark, &SocialManageUI::_ShowTab);
    Listen(eMESSAGE_CODE::UpdateSocialAlarm, &SocialManageUI::_ShowSeason);
}

void SocialManageUI::Execute(float) {
    _coolTime->setFillAmount(friends().RandomSearchCoolTimeAmount());
    _healingPoint->Execute();
}

bool SocialManageUI::BackKey() {
    // While the reward is presented, the back key closes only that, and the screen itself stays
    // open.
    if (!_healingPoint->rewardUI->shown()) return UIBase::BackKey();
    OnClickCloseReward();
    return true;
}

// The player

void SocialManageUI::_ShowMe() {
    const SocialUser& me = friends().MySocialData();
    if (!me) return;
    // Makes later changes to the player's data, such as a new name, draw the card again.
    me->onUpdate = {this, &SocialManageUI::_ShowMe};
    _profile->SetData(*me);
    _objNewMark->setShown(friends().IsNewProfile());
}

void SocialManageUI::_ShowSeason() { _healingPoint->Init(); }
void SocialManageUI::OnClickCloseReward() { _healingPoint->rewardUI->hide(); }
void SocialManageUI::OnClickOpenNickName() { UIManager::Instance().Show(E_UIType::NickNameUI); }

void SocialManageUI::OnClickOpenProfileImageUI() {
    _objNewMark->hide();
    UIManager::Instance().Show(E_UIType::ChangeProfileImageUI);
}

void SocialManageUI::OnClickBtnUserTagCopy() {
    if (!friends().IsRegistSocialData()) return; // the server has not told it
    Pebblestone::Util::CopyToClipboard(friends().MySocialData()->UserTag());
    toast("local_social_tag_copied");
}

void SocialManageUI::OnClickGuidePopup() { openGuide(34); }

// The others

void SocialManageUI::OnTabChanged() {
    // Looks for a toggle that is on and is not the current tab. Going from Search (0) to Rank (3),
    // it finds index 3; a further event then finds none and stops, so one switch is handled once.
    auto chosen = std::ranges::find_if(tabs, [this](auto& tab) { return tab->isOn() && tab != tabs[size_t(_tab)]; });
    if (chosen == tabs.end()) return;
    _tab = Tab(chosen - tabs.begin());
    _ShowTab();
    users->goTo(0, true);
    // The ranking is requested until an answer has come during this opening; after that, the list
    // held by the controller is enough.
    if (_tab != Tab::Rank || _hasRanking) return;
    noteBar->setShown(!_listed.empty()); // nothing is known before the answer
    emptyObj->hide();
    // The answer redraws whichever tab is current by then, so leaving the ranking while it loads
    // does not bring its list up elsewhere.
    friends().LoadRanking(Urgency::Awaited, {this, [this] {
                                                 _hasRanking = true;
                                                 _ShowTab();
                                             }});
}

void SocialManageUI::_ShowTab() {
    const SocialController& social = friends();
    searchBar->setShown(_tab == Tab::Search);
    noteBar->setShown(_tab != Tab::Search);
    myRankBtn->setShown(_tab == Tab::Rank && social.GetMyRanking() > 0);
    switch (_tab) {
    case Tab::Search:
        _ShowUsers(_foundNobody ? SocialUsers() : _found, "local_social_nobody_found");
        // Overrides what _ShowUsers has just set: an empty list before any search is no failure,
        // so the message appears only after a search that found nobody.
        return emptyObj->setShown(_foundNobody);
    case Tab::BookMark:
        noteTxt->show("local_social_bookmark_desc", social.GetBookmarkCount(),
                      SocialController::MAX_SOCIAL_BOOKMARK_COUNT);
        return _ShowUsers(social.GetBookmarkList(), "local_social_no_bookmarks");
    case Tab::HelpMe:
        noteTxt->show("local_social_helpcount", social.HelpCount(),
                      CSVDataManager::Instance().constantData().social_daily_help_count);
        return _ShowUsers(social.GetHelpMeAllList(), "local_social_no_helpers");
    case Tab::Rank:
        // Zero means that the player has no place in the ranking.
        if (int rank = social.GetMyRanking())
            noteTxt->show("local_social_rank_my_ranking_in", rank);
        else
            noteTxt->show("local_social_rank_my_ranking_out");
        return _ShowUsers(social.GetRankingList(), "local_social_no_ranking");
    }
}

void SocialManageUI::_ShowUsers(const SocialUsers& listed, const char* whenEmpty) {
    // A copy, so that rows filled later still match the count given to the list view, even if the
    // source has changed.
    _listed = listed;
    emptyObj->setShown(_listed.empty());
    users->object().setShown(!_listed.empty());
    emptyTxt->show(whenEmpty);
    users->show(int(_listed.size()), {this, &SocialManageUI::_FillRow});
}

void SocialManageUI::_FillRow(Object& row, int index) {
    const SocialUser& user = _listed[size_t(index)];
    SocialManage_ContentSlot& slot = *row.get<SocialManage_ContentSlot>();
    slot.SetUserData(user);
    // Has to follow SetUserData, which hides the place and the points.
    if (_tab == Tab::Rank) slot.ShowRanking(user->RankingPoint());
}

// A search without a result leaves _found alone and only raises the flag, which hides those users
// until a later search succeeds or the screen is opened again.
void SocialManageUI::_ShowFound(SocialUsers found) {
    _foundNobody = found.empty();
    if (!_foundNobody) _found = std::move(found);
    _ShowTab();
    users->goTo(0, true);
}

void SocialManageUI::OnClickSearchTag() {
    if (!tagInput->text().empty()) friends().SearchUser(tagInput->text(), {this, &SocialManageUI::_ShowFound});
}

void SocialManageUI::OnClickRndSearch() { friends().SearchRndUser({this, &SocialManageUI::_ShowFound}); }

void SocialManageUI::OnClickBtnMyRanking() {
    // A negative index means that there is no row to go to.
    if (int index = friends().GetMyRankingByIndex(); index >= 0) users->goTo(index);
}
