#pragma once

#include "engine/fields/Found.h"
#include "engine/motion/Motion.h"
#include "engine/ui/Pointer.h"
#include "game/data/tables/Rows.h"
#include "game/ui/widgets/lists/NaviDotSystem.h"

class TokenEventItem_PackageBanner;

/// Pages that follow each other without an end, such as the packages of an event, three objects for any number of them.
/// They turn by themselves, or with a finger: `carousel` of the kit.
class InifinityScrollRect : public Component, public DragHandler {
public:
    FIELDS(InifinityScrollRect, autoScrollTime, autoScrollSpeed, adjustScrollSpeed)

    using Bind = Callback<void(Object& page, int index)>;
    /// The pages are `originalItem`, which lies in it, and copies; `bind` fills one whenever it comes near.
    void InitSlot(int count, Object& originalItem, Ref<NaviDotSystem> dots, Bind bind);
    void InitSlot(std::vector<Found<CSVData::ShopData>> datas, TokenEventItem_PackageBanner& originalItem,
                  Ref<NaviDotSystem> dots);
    /// Its screen gives it the time after which it turns.
    void Execute(float elapsed);

    bool takesDrag(const Pointer& pointer) override;
    void onBeginDrag(const Pointer&) override;
    void onDrag(const Pointer& pointer) override;
    void onEndDrag(const Pointer&) override;

protected:
    void onDisable() override;

private:
    struct Slot {
        Ref<Object> object;
        std::optional<int> page = {};
    };
    void _MoveTo(float place);
    void _TurnTo(int page, float speed);
    int _Middle() const { return int(std::lround(_place)); }

    float autoScrollTime = 4;                               ///< seconds that a page stays
    float autoScrollSpeed = 1200, adjustScrollSpeed = 1200; ///< units a second: by itself, and after a drag

    int _count = 0;
    Bind _bind;
    Ref<NaviDotSystem> naviDotSystem;
    std::vector<Slot> _slots;
    float _place = 0; ///< the page in the middle of the view; it goes on counting from round to round
    float autoScrollWaitTime = 0;
    bool draging = false;
    Motion _turning;
};
