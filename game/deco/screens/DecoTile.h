/*
 * Declares a list tile that gets its whole appearance passed in as a look, so that each list
 * decides for itself what marks, fading and selection stand for.
 */
#pragma once

#include "engine/object/Callback.h"
#include "game/Engine.h"

class DecoGradeUI;
class LocalFont;
namespace engine {
class Image;
}
namespace CSVData {
struct DecoObjectData;
}

/// One decoration in a list: `deco-tile`.
class DecoTile : public Component {
public:
    FIELDS(DecoTile, _icon, _count, _grade, _selectObject, _newMark, _stateMark)

    struct Look {
        std::string count;
        const char* style = "slot";
        const char* mark = nullptr; ///< a sprite in its corner
        bool isFaded = false, isSelected = false, isNew = false;
    };

    void show(const CSVData::DecoObjectData& row, const Look& look, Callback<void()> tapped);
    // Reads the widget itself, so it tells what the last fill showed.
    bool IsNew() const { return _newMark->shown(); }

private:
    Ref<Image> _icon, _stateMark;
    Ref<LocalFont> _count;
    Ref<DecoGradeUI> _grade;
    Ref<Object> _selectObject, _newMark;
};
