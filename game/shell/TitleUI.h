#pragma once

#include "engine/motion/TweenGroup.h"
#include "engine/ui/Button.h"
#include "game/ui/UIBase.h"

/// The name of the game over the player's own island. The game begins by itself after a moment.
class TitleUI : public UIBase {
public:
    FIELDS(TitleUI, startTouchPanelBtn, _bgImgs, moveGoBtn, movecodeCanBg, movecodeNotBg, endSound)
    OPERATIONS(TitleUI, OnClickStartGame, OnClickDoMove)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseEnd() override;

    /// Once, however often it is asked for.
    void OnClickStartGame();
    /// Opens the way to bring an account over from another phone.
    void OnClickDoMove();

private:
    Routine _CoStartByItself();
    Routine _CoCloseAnimationComplete();
    void _OnServerStateChange() { _UpdateMoveCodeBtn(); }
    void _UpdateMoveCodeBtn();

    Ref<Button> startTouchPanelBtn, moveGoBtn;
    std::vector<Ref<Object>> _bgImgs; ///< not over the story that begins the game
    Ref<Object> movecodeCanBg, movecodeNotBg;
    Asset<Template> endSound;

    TweenGroup _openAnim, _closeAnim;
    bool _bCloseAnim = false;
};
