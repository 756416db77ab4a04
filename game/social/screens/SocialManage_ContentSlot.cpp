/*
 * Draws one user's row and handles its bookmark and visit buttons. SetUserData stores the user,
 * subscribes to changes and hides the ranking parts; ShowRanking may then bring them back. Whether
 * those parts are visible also decides how a bookmark is added. A visit passes several checks
 * before the controllers take over.
 */
#include "game/social/screens/SocialManage_ContentSlot.h"

#include "engine/ui/Panel.h"
#include "game/data/rules/Versions.h"
#include "game/social/SocialController.h"
#include "game/social/VisitFriendController.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(SocialManage_ContentSlot)

void SocialManage_ContentSlot::SetUserData(SocialUser user) {
    _userData = std::move(user);
    _userData->onUpdate = {this, &SocialManage_ContentSlot::_Refresh};
    // A row may have shown a ranking before, so each new user starts without one.
    rankObj->hide();
    pointObj->hide();
    _Refresh();
}

void SocialManage_ContentSlot::ShowRanking(int points, Asset<Sprite> icon) {
    int rank = _userData->Ranking();
    // Places 1 to 3 get a medal instead of a number: place 2 loads Icn_Award_02, while place 4
    // shows the text 4.
    bool hasMedal = rank >= 1 && rank <= 3;
    rankObj->show();
    rankIcon->object().setShown(hasMedal);
    if (hasMedal) rankIcon->setSprite("lobby/Icn_Award_0" + std::to_string(rank));
    rankingText->object().setShown(!hasMedal);
    rankingText->showPlain("{0}", rank);
    pointObj->show();
    pointText->showPlain("{0}", points);
    if (icon) pointIcon->setSprite(std::move(icon));
}

void SocialManage_ContentSlot::_Refresh() {
    const SocialController& social = *SocialController::Instance();
    bool isMe = social.IsMe(*_userData);
    // The play mode is tested first, so the host is looked up only during a visit. That host's row
    // keeps its visit button, but disabled, since the player is already there.
    bool isHost = GamePlayManager::Instance()->PlayMode() == GamePlayMode::VisitFriend &&
                  VisitFriendController::Instance()->OtherUserTag()->UserTag() == _userData->UserTag();
    _profile->SetData(*_userData);
    get<Panel>()->setStyle(isMe ? "slot-worn" : "row");
    bookmarkBtn->setShown(!isMe);
    _AcceptBookmark->setShown(social.IsBookmarkUser(_userData->UserIdx()));
    visitBtn->object().setShown(!isMe);
    visitBtn->setInteractable(!isHost && !_userData->UserTag().empty());
}

void SocialManage_ContentSlot::OnClickBookmark() {
    SocialController& social = *SocialController::Instance();
    if (social.IsBookmarkUser(_userData->UserIdx())) {
        social.DeleteBookmark(_userData->UserIdx());
    } else if (!rankObj->shown()) {
        social.AddBookmark(_userData->UserIdx());
    } else { // who stands in a ranking may have left since
        social.SearchUser(_userData->UserTag(),
                          {this, [this](SocialUsers found) {
                               if (found.empty()) return toast("local_withdrawal_social_user_notice");
                               // The search may return a different object for the same user, so
                               // its changes are led to this row as well, before the bookmark is
                               // added.
                               found.front()->onUpdate = {this, &SocialManage_ContentSlot::_Refresh};
                               SocialController::Instance()->AddBookmark(found.front()->UserIdx());
                           }});
    }
}

void SocialManage_ContentSlot::OnClickMoveVisit() {
    // The checks run in order and the first that fails ends the attempt, so the player gets one
    // message at most.
    if (!isOnlineOrTell()) return;
    if (DefsFunc::VersionCheck(_userData->Ver())) return toast("local_social_check_ver");
    if (_userData->IsDeletedUser()) return toast("local_withdrawal_social_user_notice");
    if (!SocialController::Instance()->IsOpenContent()) return toast("local_social_locked");
    // The host is captured by value: the visit goes to the user who was clicked, even if the row
    // shows another one when the callback runs.
    SocialController::Instance()->CheckSocialInfos([host = _userData] {
        // Tested inside the callback, after the social data has been checked; a player without a
        // registration is asked for a name instead of travelling.
        if (!SocialController::Instance()->IsRegistSocialData())
            return UIManager::Instance().Show(E_UIType::NickNameUI);
        VisitFriendController::Instance()->LoadFriend(host->UserIdx(), host->UserTag(), host->UserName());
    });
}
