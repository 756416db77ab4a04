#pragma once

#include "engine/ui/Control.h"

#include <optional>

namespace engine {

/// Gives the text or panel on its object another style with each state of the control around it. For a state that is
/// left out it keeps its own. The style `on`, of a toggle that is, wins over all but `disabled`.
class StateStyle : public Component {
public:
    FIELDS(StateStyle, highlighted_, pressed_, selected_, disabled_, on_)

    void refresh();

protected:
    void onEnable() override { refresh(); }

private:
    const std::string& styleFor(const Control& control) const;
    template <class Styled> void restyle(Styled& graphic, const std::string& style);

    std::string own_;
    std::optional<std::string> given_; ///< last; any other was set from outside, and is its own from then on
    std::string highlighted_, pressed_, selected_, disabled_, on_;
};

} // namespace engine
