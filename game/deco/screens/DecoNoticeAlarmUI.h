#pragma once

#include "game/Engine.h"

class LocalFont;
namespace engine {
class Button;
}

/// A banner that tells why a decoration can't be placed, and leads to its recipe where more can be made.
class DecoNoticeAlarmUI : public Component {
public:
    FIELDS(DecoNoticeAlarmUI, _message, _makingButtonObj)
    OPERATIONS(DecoNoticeAlarmUI, OnClickBtnNoticeGoMaking)

    void Play(const std::string& localKey, int decoObjectId);
    /// Shows a banner that goes by itself.
    void PlayText(const Phrase& text);
    void Close() { object().hide(); }
    void OnClickBtnNoticeGoMaking();

private:
    void onDisable() override { Close(); }
    Routine _CloseSoon();

    Ref<LocalFont> _message;
    Ref<Button> _makingButtonObj;
    int _decoObjectId = -1;
};
