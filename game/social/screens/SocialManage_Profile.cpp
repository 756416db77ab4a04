/*
 * Fills the profile with a player's face, name and tag line; each call overwrites what the one
 * before it showed.
 */
#include "game/social/screens/SocialManage_Profile.h"

#include "game/net/records/Social_UserTag.h"
#include "game/social/SocialController.h"

COMPONENT(SocialManage_Profile)

void SocialManage_Profile::SetData(const SocialUserData& user) {
    _profileImage->setSprite(user.face());
    _nickName->SetText(user.UserName(), user.LocalLang());
    _objHelp->setShown(user.IsHelp());
    // The first match wins: a deleted user gets the withdrawal notice even when the index would
    // also make them a neighbour.
    if (user.IsDeletedUser())
        _userTag->show("local_withdrawal_social_user_notice");
    else if (user.UserIdx() >= WAS::Object::firstNeighbour)
        _userTag->show("local_social_neighbour");
    else if (SocialController::Instance()->IsMe(user) && !user.UserTag().empty())
        _userTag->show("local_social_profile_user_tag", user.UserTag());
    else
        _userTag->showPlain("{0}", user.UserTag());
}
