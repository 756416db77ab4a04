/*
 * Shows a short message for `closeTime` seconds where it covers no other text, if there is such a
 * place. OnOpenStart() takes the first free one of `places`, or else the last, and the timer leads
 * to DoClose(). A message that comes while the timer runs replaces only the text and the action:
 * it neither moves nor lasts longer.
 */
#include "game/ui/popups/SystemMessageUI.h"

#include "engine/motion/Sequence.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Text.h"
#include "game/ui/UIManager.h"

#include <algorithm>

COMPONENT(SystemMessageUI)

/// What a list has scrolled away is in nobody's way.
bool SystemMessageUI::_IsFree(const Object& place) const {
    const Area area = place.transform().screenArea();
    auto isInTheWay = [&](const Ref<Text>& text) {
        const Area words = text->transform().screenArea();
        // Two areas overlap when their centres are closer than half the summed sizes on both axes:
        // widths of 100 and 60 meet below 80.
        const Vec2 apart = words.center() - area.center(), reach = (words.size + area.size) * 0.5f;
        const Ref<Mask> list = text->object().findAbove<Mask>();
        return std::abs(apart.x) < reach.x && std::abs(apart.y) < reach.y && !text->text().empty() &&
               !text->object().isBelow(object()) && (!list || list->transform().covers(area.center()));
    };
    return std::ranges::none_of(UIManager::Instance().uiCanvas->object().findAll<Text>(Hidden::Skip), isInTheWay);
}

void SystemMessageUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto data = param.as<UI::SystemMessageUIData>();
    if (!data) return Close();
    messageText->showPhrase(data->context);
    _closeAction = data->closeAction;
    if (_timer.playing()) return;
    _timer = sequence().wait(closeTime).call(this, &SystemMessageUI::DoClose);
    auto free = std::ranges::find_if(places->children(), [this](Object* place) { return _IsFree(*place); });
    message->setParent(free == places->children().end() ? places->children().back() : *free, Object::Pose::KeepLocal);
}

void SystemMessageUI::OnCloseStart(bool bForceHide) {
    // After an early close the timer would otherwise still run DoClose().
    _timer.kill();
    UIBase::OnCloseStart(bForceHide);
}

/// Closed first, so that the action may say the next line.
void SystemMessageUI::DoClose() {
    Callback<void()> action = std::exchange(_closeAction, {});
    Close();
    action();
}
