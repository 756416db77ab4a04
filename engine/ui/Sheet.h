#pragma once

#include "engine/ui/Painter.h"

namespace engine {

class Canvas;

/// What a canvas looks like, kept until something on it stirs. Each canvas in it has a sheet of its own.
class Sheet {
public:
    explicit Sheet(const Canvas& canvas)
        : canvas_(canvas) {}

    /// What the elements around one do to it.
    struct Around {
        float screenScale;
        float alpha = 1;
        int order = 0;
        bool arranged = false; ///< by a layout
    };
    /// What lies between two of the sheets in it.
    struct Part {
        Sheet* sheet;
        size_t number;
        int order;
        void prepareTextures(std::chrono::steady_clock::time_point end) const { sheet->painter_.prepareTextures(end); }
        void draw(Vec2 screen) const { sheet->painter_.draw(number, screen); }
    };
    /// Brings it up to date, and those in it. Their parts join `all` as they lie above one another within an order.
    void update(const Around& around, bool anew, std::vector<Part>& all);

private:
    struct Inner {
        Ref<Canvas> canvas;
        Around around;
        size_t part; ///< the one above it
    };
    int order() const;
    bool mayBeSeen(const Transform& place) const;
    void paint(const Object& object, Around around);

    const Canvas& canvas_;
    Around around_{};
    Painter painter_;
    uint64_t painted_ = 0; ///< its transform's stirs then
    std::vector<Inner> inner_;
};

} // namespace engine
