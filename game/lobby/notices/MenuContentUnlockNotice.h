#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"

#include <map>

class MenuContentUnlockNoticeSlot;
namespace Message {
struct MainEventOpen;
}

/// Lists what has just been unlocked. A tap sends each of them to the button behind which it is found.
class MenuContentUnlockNotice : public Component {
public:
    FIELDS(MenuContentUnlockNotice, noticeObj, effectPosTr, noticeSlots)
    OPERATIONS(MenuContentUnlockNotice, HideInfo)
    using Type = DefsValue::E_UnlockNoticeType;

    /// Whether it was announced, as mini games and dream pictures are once on a device; true for all else.
    static bool WasAnnounced(Type type);

    /// Adds a line to the next ShowInfo. `landed` is called when its icon has come to its button.
    void AddUnlockNotice(Type type, Callback<void()> landed = {});
    /// Shows the running events that have not been announced.
    void CheckOpenEventNotice();
    /// Who is called when there is nothing to show, and for each icon that has landed.
    void ShowFirstOpenUI(Callback<void()> noticeEndAction) { _noticeEndAction = std::move(noticeEndAction); }
    void ShowInfo();
    void HideInfo();
    Object& Notice() const { return *noticeObj; }

private:
    void onCreate() override;
    void _OnCheckSocialOpenContent();
    void _OnMainEventOpen(const Message::MainEventOpen& message);
    void _AddMainEvent(int eventId);
    int _EventIdOf(Type type) const { return _mainEventDic.contains(type) ? _mainEventDic.at(type) : 0; }

    Ref<Object> noticeObj, effectPosTr;
    std::vector<Ref<MenuContentUnlockNoticeSlot>> noticeSlots;

    Callback<void()> _noticeEndAction;
    bool _isOpenSocialContent = false;
    struct Waiting {
        Type type;
        Callback<void()> landed;
    };
    std::vector<Waiting> _contentUnlockNoticeList;
    std::map<Type, int> _mainEventDic;
    MessageListeners _messages;
};
