#pragma once

#include "engine/ui/Control.h"
#include "game/social/screens/SocialManage_Profile.h"

/// Another player in a list, to be bookmarked or visited: a `friend-row`.
class SocialManage_ContentSlot : public Component {
public:
    FIELDS(SocialManage_ContentSlot, _profile, bookmarkBtn, _AcceptBookmark, visitBtn, rankObj, rankingText, rankIcon,
           pointObj, pointIcon, pointText)
    OPERATIONS(SocialManage_ContentSlot, OnClickBookmark, OnClickMoveVisit)

    void SetUserData(SocialUser user);
    /// After that, in a ranking: the place and the points, which are healing points unless they have another icon.
    void ShowRanking(int points, Asset<Sprite> icon = {});

    void OnClickBookmark();
    void OnClickMoveVisit();

private:
    void _Refresh();

    Ref<SocialManage_Profile> _profile;
    Ref<Object> bookmarkBtn, _AcceptBookmark, rankObj, pointObj;
    Ref<Control> visitBtn;
    Ref<LocalFont> rankingText, pointText;
    Ref<Image> rankIcon, pointIcon;
    SocialUser _userData;
};
