#pragma once

#include "engine/motion/TweenGroup.h"
#include "engine/ui/Button.h"
#include "game/framework/Message.h"
#include "game/ui/UIBase.h"

/// The name of the game over the player's own island. The game begins by itself after a moment.
class TitleUI : public UIBase {
public:
    FIELDS(TitleUI, endSound, moveGoBtn)
    OPERATIONS(TitleUI, OnClickDoMove)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void OnCloseEnd() override;

    /// Opens the way to bring an account over from another phone.
    void OnClickDoMove();

private:
    Routine coStartGame();
    void _OnServerStateChange(const IMessage&) { _UpdateMoveCodeBtn(); }
    void _UpdateMoveCodeBtn();

    TweenGroup _openAnim, _closeAnim;
    Asset<Template> endSound;
    Ref<Button> moveGoBtn;
};
