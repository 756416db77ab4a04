#include "game/ui/UIManager.h"

#include "engine/device/Window.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/lobby/MenuUI.h"
#include "game/lobby/TopUI.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/params/CommonParams.h"

using namespace DefsValue::TutorialValue;

/// Whether the page that runs keeps the player on its screen.
static bool isHeldByTutorial(const UIManager& screens) {
    if (!screens.IsTutorialOn || !screens.tutorialUI) return false;
    if (!LocalUserInfo::Instance()->KnowsTheCamp()) return true;
    auto isOn = [&](std::initializer_list<E_UIType> types) {
        return std::ranges::any_of(types, [&](E_UIType type) { return screens.IsActivated(type); });
    };
    switch (screens.TutorialId()) {
    case TUTORIAL_HAPPY_LEVEL_UP_ID: return isOn({E_UIType::TargetViewDetailUI, E_UIType::TravelerBookUI});
    case TUTORIAL_INVITE_CRAFT_FRIENT_ID: return isOn({E_UIType::TravelerUI});
    case TUTORIAL_DO_CRAFT_ID: return isOn({E_UIType::CraftUI});
    case TUTORIAL_EQUIP_ACCESSORY_ID: return isOn({E_UIType::TargetViewDetailUI, E_UIType::ItemAccessoryUI});
    default: return screens.IsDecoTutorialOn();
    }
}

void UIManager::AskToLeave(UI::UIOpenType openType) {
    static const Callback<void()> leave([] { window().close(); });
    if (IsOpen(E_UIType::CommonPopUpUI)) {
        auto asked = GetUI(E_UIType::CommonPopUpUI)->BaseData().uiDataParamObject.as<UI::UIParamCommonData>();
        if (asked->onConfirmAction == leave) Close(E_UIType::CommonPopUpUI);
        return;
    }
    Show(E_UIType::CommonPopUpUI, openType,
         UI::UIParamCommonData{.titleStr = "local_game_exit_title",
                               .descStr = "local_game_exit_desc",
                               .buttonType = CommonPopupButtonType::TwoButtonType1,
                               .onConfirmAction = leave,
                               .titleIconSprite = Asset<Sprite>::find("lobby/wave")});
}

/// The one that is drawn above the others.
static Ref<UIBase> screenOnTop(const UIManager& screens) {
    Ref<UIBase> top;
    for (const Ref<UIBase>& screen : screens.GetAllActivatedUI()) {
        if (screen->stays || !screen->takesBackKey) continue;
        bool isAbove = !top || screen->object().siblingIndex() > top->object().siblingIndex();
        if (screen->object().active() && isAbove) top = screen;
    }
    return top;
}

void UIManager::_PressBackKey() {
    if (IsActivated(E_UIType::TitleUI)) return AskToLeave(UI::UIOpenType::Popup);
    if (isHeldByTutorial(*this)) return AskToLeave(UI::UIOpenType::Menu);
    if (Ref<UIBase> top = screenOnTop(*this)) {
        if (!top->IsBusy()) top->BackKey();
        return;
    }
    if (topUI && topUI->BackKey()) return;
    if (IsActivated(E_UIType::MenuUI) && GetUI(E_UIType::MenuUI)->BackKey()) AskToLeave(UI::UIOpenType::Popup);
}
