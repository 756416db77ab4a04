/*
 * Declares the friends screen, whose single list view serves every tab. Handlers change the
 * current tab or the search result, and the private methods turn that state into rows.
 */
#pragma once

#include "engine/ui/ListView.h"
#include "engine/ui/TextField.h"
#include "engine/ui/Toggle.h"
#include "game/social/screens/SocialManage_Profile.h"
#include "game/ui/UIBase.h"

class SocialManage_HealingPoint;

/// The friends: the player's own card, the season, and one list that shows whom its tab stands for.
class SocialManageUI : public UIBase {
public:
    FIELDS(SocialManageUI, _myInfo, _profile, _objNewMark, _healingPoint, tabs, users, searchBar, tagInput, _coolTime,
           noteBar, noteTxt, myRankBtn, emptyObj, emptyTxt)
    OPERATIONS(SocialManageUI, OnTabChanged, OnClickSearchTag, OnClickRndSearch, OnClickBtnMyRanking, OnClickGuidePopup,
               OnClickOpenNickName, OnClickOpenProfileImageUI, OnClickBtnUserTagCopy, OnClickCloseReward)

    void OnOpenStart(const UI::UIParam& param) override;
    // Called repeatedly to refresh the search cooldown and the season's remaining time; the
    // elapsed time is not used.
    void Execute(float elapsed) override;
    bool BackKey() override;

    void OnTabChanged();
    void OnClickSearchTag();
    void OnClickRndSearch();
    void OnClickBtnMyRanking();
    void OnClickGuidePopup();
    void OnClickOpenNickName();
    void OnClickOpenProfileImageUI();
    void OnClickBtnUserTagCopy();
    void OnClickCloseReward();

private:
    // The order must match the toggles in tabs, because a position there is cast to Tab and back.
    enum class Tab { Search, BookMark, HelpMe, Rank };

    void _ShowMe();
    void _ShowSeason();
    void _ShowTab();
    // The second argument is the text key for the empty list.
    void _ShowUsers(const SocialUsers& listed, const char* whenEmpty);
    void _ShowFound(SocialUsers found);
    void _FillRow(Object& row, int index);

    Ref<Object> _myInfo, _objNewMark, searchBar, noteBar, myRankBtn, emptyObj;
    Ref<SocialManage_Profile> _profile;
    // Has no update of its own here: this screen passes Execute on to it.
    Ref<SocialManage_HealingPoint> _healingPoint;
    std::vector<Ref<Toggle>> tabs;
    Ref<ListView> users;
    Ref<TextField> tagInput;
    Ref<Image> _coolTime;
    Ref<LocalFont> noteTxt, emptyTxt;
    Tab _tab = Tab::Search;
    // _found outlives a change of tab, while _listed holds just what the list view shows now.
    SocialUsers _found, _listed;
    bool _foundNobody = false; ///< by the last search since the screen has opened
    bool _hasRanking = false;  ///< since the screen has opened
};
