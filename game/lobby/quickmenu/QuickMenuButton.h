#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/messages/MenuMessages.h"

class LocalFont;

using QuickMenuParam = Message::QuickMenuAdd;

/// A shortcut to something that waits for the player.
class QuickMenuButton : public Component {
public:
    FIELDS(QuickMenuButton, _imgIcon, _EtcIconObj, photoMission, missionRewardText)
    OPERATIONS(QuickMenuButton, OnClickQuickButton)

    DefsValue::E_QuickMenuType QuickMenuType() const { return _quickMenuType; }
    int QuickId() const { return _quickId; }

    void SetData(const QuickMenuParam& param);
    void Open();
    void Close();
    void OnClickQuickButton() { _onAction(); }

private:
    void _ShowReward();

    Ref<Image> _imgIcon;
    Ref<Object> _EtcIconObj; ///< its children are marks, each named after the type that bears it
    Ref<Object> photoMission;
    Ref<LocalFont> missionRewardText;

    DefsValue::E_QuickMenuType _quickMenuType{};
    int _quickId = 0;
    Callback<void()> _onAction;
    MessageListeners _messages;
};
