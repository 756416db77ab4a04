#pragma once

#include "engine/motion/TweenGroup.h"
#include "game/ui/UIBase.h"

class BGMPlayerUI;
class MoneyAcquireIconEffectUI;
namespace Message {
struct UpdateQuestNoti;
}

/// The bar with all that the player owns, or the music player in its place, and the notice of the quest below it.
class TopUI : public UIBase {
public:
    FIELDS(TopUI, moneyAcquireIconEffectUi, moneyUI, bgmPlayerUI, noticeQuestUI)
    OPERATIONS(TopUI, HideBGMPlayer, OnClickShorcutMenu, OnClickQuestDone)

    static constexpr const char* questGuideToggle = "QuestGuideToggle"; ///< a setting: 0 keeps the notice away

    void Init() override;
    void Show() override;
    /// Closes the music player, if that is open.
    bool BackKey() override;

    /// Turns the bar over, to the music player or back.
    void ShowBGMPlayer() { _Flip(!_toggle); }
    void HideBGMPlayer() { _Flip(false); }
    bool IsShowMoneyGroup() const { return moneyUI->shown(); }
    /// Off, nothing is left of it but flying money.
    void SetOnlyMoneyEffect(bool enable);

    bool IsQuestNoti() const { return _isQuestNoti; }
    static bool WantsQuestNoti(); ///< as the player has set it
    /// The setting has changed.
    void ForceToSetQuestNoti(bool show);
    void OnClickShorcutMenu();
    void OnClickQuestDone();

private:
    void _OnUpdateQuestNoti(const Message::UpdateQuestNoti& message);
    void _UpdateQuestNoti(bool show);
    void _MoveQuestNoti(bool show);
    void _Flip(bool toggle);
    void _ApplyToggle(bool toggle);
    void _ShowMusicPlayer();
    void _ShowMoneyBar();

    Ref<MoneyAcquireIconEffectUI> moneyAcquireIconEffectUi;
    Ref<Object> moneyUI, noticeQuestUI;
    Ref<BGMPlayerUI> bgmPlayerUI;

    TweenGroup _showQuestNotiOpenAnis, _hideQuestNotiOpenAnis;
    Motion _questNotiHiding;
    bool _toggle = false; ///< the music player is shown
    Hold _lobby;          ///< away meanwhile
    bool _isQuestNoti = true;
    MessageListeners _barMessages; ///< also while it is closed
};
