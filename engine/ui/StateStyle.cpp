#include "engine/ui/StateStyle.h"

#include "engine/ui/Panel.h"
#include "engine/ui/Text.h"

namespace engine {

COMPONENT(StateStyle)

template <class Styled>
static void setStyle(Styled& graphic, std::optional<std::string>& own, const std::string& style) {
    if (!own) own = graphic.style();
    graphic.setStyle(style.empty() ? *own : style);
}

void StateStyle::refresh() {
    Ref<Control> control = object().findAbove<Control>();
    if (!control) return;
    if (Ref<Text> text = get<Text>()) setStyle(*text, own_, styleFor(*control));
    if (Ref<Panel> panel = get<Panel>()) setStyle(*panel, own_, styleFor(*control));
}

const std::string& StateStyle::styleFor(const Control& control) const {
    static const std::string none;
    ControlState state = control.state();
    if (state == ControlState::Disabled && !disabled_.empty()) return disabled_;
    if (control.isOn() && !on_.empty()) return on_;
    switch (state) {
    case ControlState::Highlighted: return highlighted_;
    case ControlState::Pressed: return pressed_;
    case ControlState::Selected: return selected_;
    default: return none;
    }
}

} // namespace engine
