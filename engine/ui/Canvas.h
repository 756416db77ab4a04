#pragma once

#include "engine/object/Object.h"

#include <memory>

namespace engine {

class Sheet;

/// The top of a tree of screens. It covers the window, and measures 720 units across or 1280 upwards, so that a world
/// position in it is a pixel. Switched off, neither it nor anything below is drawn or touched, while all components go
/// on.
///
/// A canvas inside another may give its part an order of its own. Each is painted by itself: what always moves is best
/// put on one, so that nothing else is painted along with it.
class Canvas : public Component {
public:
    Canvas();
    ~Canvas() override;
    FIELDS(Canvas, order_, matchHeight_)
    static constexpr Vec2 reference{720, 1280};

    /// Higher ones are drawn above lower ones. One inside another counts from that one's order.
    int order() const { return order_; }
    void setOrder(int order);

    /// Whether 1280 units upwards always fit, instead of 720 across.
    bool matchHeight() const { return matchHeight_; }
    void setMatchHeight(bool matchHeight);

    /// Pixels of the screen to a unit.
    float scale() const;

    /// The canvases that are on and lie in no other, the undermost first.
    static std::vector<Ref<Canvas>> tops();

    Sheet& sheet() { return *sheet_; }

protected:
    void onCreate() override;
    void onEnable() override;
    void onDisable() override;
    void onFrame() override;

private:
    Ref<Canvas> around() const;
    void stirAround();
    void fitWindow();

    int order_ = 0;
    bool matchHeight_ = false;
    std::unique_ptr<Sheet> sheet_;
};

} // namespace engine
