#pragma once

#include "engine/object/Hold.h"
#include "game/data/Enumerations.h"
#include "game/ui/widgets/buttons/MenuActiveButton.h"

class CommonButtonOpenAni;
class LocalFont;
class MenuContentUnlockNotice;
namespace Message {
struct TravelOpen;
}

/// Leads to something that opens with an area. Until then it says which; when that opens, it has it announced.
class MenuAreaOpenCheckButton : public MenuActiveButton {
public:
    FIELDS(MenuAreaOpenCheckButton, noticeType, unlockNotice, lockTxt, lockAreaId, newButton)

    bool IsOpen() const;

private:
    void onCreate() override;
    void _InitEvent() override;
    void _ChangeNetworkState() override;
    void _OnTravelOpen(const Message::TravelOpen& message);
    void _Present();

    DefsValue::E_UnlockNoticeType noticeType{};
    Ref<MenuContentUnlockNotice> unlockNotice;
    Ref<CommonButtonOpenAni> newButton;
    Ref<LocalFont> lockTxt;
    int lockAreaId = 0;
    Hold _roomForCaption;
};
