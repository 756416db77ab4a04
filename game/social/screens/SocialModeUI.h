/*
 * Declares the screen for a visit, whose plant buttons are gathered at the opening and redrawn by
 * messages.
 */
#pragma once

#include "game/social/screens/SocialManage_Profile.h"
#include "game/ui/UIBase.h"

class SocialModeUI_FuncSlot;
namespace Message {
struct SetSocialTargetView;
}

/// Takes the place of the lobby on a friend's island.
class SocialModeUI : public UIBase {
public:
    FIELDS(SocialModeUI, _objSocialContent, _profile, _healingPointText, _bookMarkOnObj, _objTargetViewContent,
           _targetNameText, _originSlot)
    OPERATIONS(SocialModeUI, OnClickGoToHome, OnClickBtnBookMark, OnClickInfo, CloseTargetView)

    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float elapsed) override;
    // Goes back one step: out of the target view if that is shown, otherwise home. Returns true
    // either way.
    bool BackKey() override;
    bool MustBeAnswered() const override { return true; } ///< it has the only way home

    void OnClickGoToHome();
    void OnClickBtnBookMark();
    void OnClickInfo();
    void CloseTargetView();

private:
    void _ShowHost();
    void _ShowHelpButtons();
    void _RefreshHelpButtons();
    // Shows one content and hides the other, so both must change here together.
    void _ShowContent(bool isTargetView);
    void _OnSetSocialTargetView(const Message::SetSocialTargetView& view);

    Ref<Object> _objSocialContent, _bookMarkOnObj, _objTargetViewContent, _originSlot;
    Ref<SocialManage_Profile> _profile;
    Ref<LocalFont> _healingPointText, _targetNameText;
    // In the order of the plants found at the opening.
    std::vector<Ref<SocialModeUI_FuncSlot>> _activeSlot;
};
