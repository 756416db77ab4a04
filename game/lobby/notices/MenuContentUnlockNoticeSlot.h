#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/data/Enumerations.h"

class LocalFont;

/// One line of what has been unlocked.
class MenuContentUnlockNoticeSlot : public Component {
public:
    FIELDS(MenuContentUnlockNoticeSlot, noticeIcon, noticeText)

    /// The id is that of a main event.
    void Open(DefsValue::E_UnlockNoticeType type, int id);
    void Close() { object().hide(); }

private:
    Ref<Image> noticeIcon;
    Ref<LocalFont> noticeText;
};
