#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/DynamicLocalFont.h"
#include "game/framework/localization/LocalFont.h"
#include "game/social/SocialUserData.h"

/// Who a player is: face, name and tag.
class SocialManage_Profile : public Component {
public:
    FIELDS(SocialManage_Profile, _profileImage, _nickName, _userTag, _objHelp)

    void SetData(const SocialUserData& user);

private:
    Ref<Image> _profileImage;
    Ref<DynamicLocalFont> _nickName;
    Ref<LocalFont> _userTag;
    Ref<Object> _objHelp; ///< the player has helped them today
};
