#pragma once

#include "engine/ui/ScrollView.h"

/// Lets a window that fills a tall display end where its list does. `tallest` is for one without a list.
class ListWindow : public Component {
public:
    FIELDS(ListWindow, tallest)

protected:
    void onStart() override;
    void onLateFrame() override;

private:
    /// How much of its full height it has no use for.
    float _Spare() const;

    float tallest = 0;
    Vec2 _size, _place;
    float _spare = 0;
    std::vector<Ref<ScrollView>> _lists; ///< one is seen at a time
};
