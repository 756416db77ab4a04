#pragma once

#include "engine/ui/ScrollView.h"

namespace engine {

/// Shows any number of rows in the ScrollView beside it with no more objects than fit in, each used again for another
/// row when it has left the view.
class ListView : public Component {
public:
    FIELDS(ListView, row, gap_, padding_)

    using Bind = Callback<void(Object& row, int index)>;
    /// `bind` fills an object with the row of an index, whenever that comes into view.
    void show(int count, Bind bind);
    /// Fills all rows in view anew.
    void refresh();
    /// Fills only this row anew, if it is in view.
    void refresh(int index);

    int count() const { return count_; }
    /// Brings a row to the top, or as near to it as the list reaches.
    void goTo(int index, bool atOnce = false);
    /// Where that takes the ScrollView.
    Vec2 offsetOf(int index) const;
    /// The object that shows a row now, or none.
    Ref<Object> rowOf(int index) const;

protected:
    void onCreate() override;
    void onLateFrame() override;

private:
    struct Slot {
        Ref<Object> object;
        int index;
    };
    static constexpr int none = -1;

    float topOf(int index) const;
    int indexAt(float top) const;
    void fill(bool anew);
    void fill(Slot& slot, int index);

    OptionalRef<Object> row; ///< the template of all rows, outside of the content
    float gap_ = 0;
    Vec4 padding_; ///< left, bottom, right, top

    int count_ = 0;
    Bind bind_;
    std::vector<Slot> slots_;
};

} // namespace engine
