/*
 * Picks a style name by the state of the control above and gives it to the text or panel here. An
 * empty name stands for the graphic's own style, which is remembered to be put back.
 */
#include "engine/ui/StateStyle.h"

#include "engine/ui/Panel.h"
#include "engine/ui/Text.h"

namespace engine {

COMPONENT(StateStyle)

template <class Styled> void StateStyle::restyle(Styled& graphic, const std::string& style) {
    // A style that differs from the last one given came from elsewhere, so it becomes the own one
    // before it is replaced.
    if (!given_ || graphic.style() != *given_) own_ = graphic.style();
    graphic.setStyle(style.empty() ? own_ : style);
    given_ = graphic.style();
}

void StateStyle::refresh() {
    Ref<Control> control = object().findAbove<Control>();
    if (!control) return;
    if (Ref<Text> text = get<Text>()) restyle(*text, styleFor(*control));
    if (Ref<Panel> panel = get<Panel>()) restyle(*panel, styleFor(*control));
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
