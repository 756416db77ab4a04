#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/Styles.h"

namespace engine {

/// A rounded box drawn from numbers: the ground of windows, rows, buttons, tabs and bars.
/// `<panel style="button" radius="30"/>` looks as the style of that name, but for its corners.
class Panel : public Graphic {
public:
    FIELDS(Panel, style_, fill_, radius_, border_, edge_, shadow_)

    std::string style() const { return style_.toText(); }
    void setStyle(std::string_view name); ///< throws an Error when there is no such style

    void paint(Painter& painter) const override;

private:
    Asset<PanelStyle> style_;
    // What is set here wins over the style.
    std::optional<Gradient> fill_;
    std::optional<Vec4> radius_;
    std::optional<Stroke> border_, edge_;
    std::optional<Shadow> shadow_;
};

} // namespace engine
