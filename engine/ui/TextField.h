#pragma once

#include "engine/device/Input.h"
#include "engine/ui/Control.h"
#include "engine/ui/Text.h"

namespace engine {

/// A line of text that the player writes, while this is the selected control. Places in the text are byte offsets and
/// lie between characters as a reader counts them.
class TextField : public Control, public ClickHandler, public DragHandler {
public:
    FIELDS(TextField, letters, hint, caret, selection, maxLength_, digits_, secret, changed, ended, refused)

    bool secret = false; ///< shows a dot for each character, and lets nobody copy them

    const std::string& text() const { return secret ? secretText_ : letters->text(); }
    /// What is beyond the greatest length is cut off.
    void setText(std::string text);
    int maxLength() const { return maxLength_; } ///< in UTF-16 units
    void setMaxLength(int units) { maxLength_ = units; }

    /// Whether the player writes in it now.
    bool typing() const { return typing_; }
    void startTyping();
    void stopTyping();

    /// The text, whenever it is another than before, whoever wrote it.
    Event<std::string> changed;
    /// The text, when the player is done with it.
    Event<std::string> ended;
    /// Some letters were left out, as no reader would see them.
    Event<> refused;

    std::string selectedText() const;
    void select(size_t from, size_t to); ///< the caret stands at `to`

    void onPointerDown(const Pointer& pointer) override;
    void onPointerClick(const Pointer& pointer) override;
    bool takesDrag(const Pointer& pointer) override;
    void onDrag(const Pointer& pointer) override;

protected:
    void onState(ControlState state, bool atOnce) override;
    void onFrame() override;

private:
    size_t offsetUnder(const Pointer& pointer) const;
    size_t shownOffset(size_t offset) const; ///< in the letters, of one in the text
    size_t before(size_t offset) const;
    size_t after(size_t offset) const;
    void press(Key key);
    void write(std::string_view piece); ///< in place of what is selected
    void compose(const std::string& word);
    void erase(size_t from, size_t to);
    void place();

    Ref<Text> letters;
    OptionalRef<Object> hint; ///< shown while there is no text
    OptionalRef<Object> caret, selection;
    int maxLength_ = 1000;
    bool digits_ = false; ///< takes nothing else

    std::string secretText_;
    bool typing_ = false;
    size_t caret_ = 0, anchor_ = 0; ///< what lies between them is selected
    double caretMoved_ = 0;
};

} // namespace engine
