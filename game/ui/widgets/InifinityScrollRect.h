#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/Pointer.h"
#include "game/Engine.h"

/// Pages that follow each other without an end, such as the offers of the day, three objects for any number of them.
/// They turn by themselves, or with a swipe: `carousel` of the kit.
class InifinityScrollRect : public Component, public DragHandler {
public:
    FIELDS(InifinityScrollRect, originItem, naviDot, autoScrollTime)

    using Bind = Callback<void(Object& page, int index)>;
    /// `bind` fills an object with a page, whenever that comes near.
    void InitSlot(int count, Bind bind);
    int CurrentPage() const;

    bool takesDrag(const Pointer& pointer) override;
    void onBeginDrag(const Pointer&) override;
    void onDrag(const Pointer& pointer) override;
    void onEndDrag(const Pointer&) override;

private:
    struct Slot {
        Ref<Object> object;
        std::optional<int> page = {};
    };
    void _MoveTo(float place);
    void _TurnTo(int page, float delay);
    void _TurnOn() { _TurnTo(_middle() + 1, autoScrollTime); }
    void _ShowDots();
    int _middle() const { return int(std::lround(_place)); }

    OptionalRef<Object> originItem; ///< the template of all pages
    OptionalRef<Object> naviDot;    ///< the first of the dots that tell which page is seen
    float autoScrollTime = 4;       ///< seconds that a page stays

    int _count = 0;
    Bind _bind;
    std::vector<Slot> _slots;
    /// The page in the middle of the view. It goes on counting from round to round.
    float _place = 0, _grabbed = 0;
    int _lit = -1;
    Motion _turning;
};
