#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"
#include "game/ui/params/TravelerParams.h"

/// One line of the story over the blurred world, with all other screens out of sight. It can be closed once there was
/// time to read it.
class NarrationUI : public UIBase {
public:
    FIELDS(NarrationUI, storyArea, storyTxt, frontIcon, backIcon, closeBtn, bokehRate)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void OnCloseEnd() override;
    bool BackKey() override;

private:
    Routine _SetNarration(DefsCustomDics::NarrationDialogueInfo info);
    void _ShrinkOthers();

    Ref<Object> storyArea;
    Ref<LocalFont> storyTxt;
    Ref<Image> frontIcon, backIcon;
    Ref<Button> closeBtn;
    float bokehRate = 25;

    Callback<void()> _endCallBack;
    std::vector<std::pair<Ref<UIBase>, Vec3>> _saveOriginScaleDic;
};
