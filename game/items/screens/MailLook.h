#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"
#include "game/net/records/ServerMailInfo.h"

class DecoGradeUI;

/// A mail's text and what it brings, in the list and in the opened letter.
class MailLook : public Component {
public:
    FIELDS(MailLook, mailText, rewardIcon, rewardAmountText, recipeObj, decoGradeUI, enableRewardObj, disableRewardObj)

protected:
    void InfoUpdate(const WAS::Object::ServerMailInfo& mail);

    int _mailIdx = 0;

private:
    Ref<LocalFont> mailText, rewardAmountText;
    Ref<Image> rewardIcon;
    Ref<Object> recipeObj;
    Ref<DecoGradeUI> decoGradeUI;
    Ref<Object> enableRewardObj, disableRewardObj; ///< before and after it was taken
};

/// What the mail brings; empty for money, whose picture says it.
Phrase rewardNameOf(const WAS::Object::ServerMailInfo& mail);
