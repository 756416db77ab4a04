#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/PanelStyle.h"

namespace engine {

/// A rounded box drawn from numbers: the ground of windows, rows, buttons, tabs and bars.
/// `<panel style="button" radius="30"/>` is the style "button" of content/styles.xml with other corners.
class Panel : public Graphic {
public:
    FIELDS(Panel, style_, fill_, radius_, border_, edge_, shadow_)

    const std::string& style() const { return style_; }
    void setStyle(std::string name);

    void paint(Painter& painter) const override;

private:
    PanelStyle look() const;

    std::string style_;
    // What is set here wins over the style.
    std::optional<PanelStyle::Fill> fill_;
    std::optional<Vec4> radius_;
    std::optional<PanelStyle::Border> border_;
    std::optional<PanelStyle::Edge> edge_;
    std::optional<PanelStyle::Shadow> shadow_;
};

} // namespace engine
