#pragma once

#include "engine/device/Log.h"
#include "engine/ui/Text.h"
#include "game/framework/developer/Debug.h"

#include <deque>

/// Shows developers how fast the game runs, and what went wrong last. Builds for players do without it and all that
/// hangs on its object.
class DebugLogger : public Component {
public:
    FIELDS(DebugLogger, logCategories, _showLogType, fpsText, logUI, log, messages)
    OPERATIONS(DebugLogger, ToggleShowLogUI, EnableLogSystem)

    void ToggleShowLogUI() { logUI->setShown(!logUI->shown()); }
    void EnableLogSystem(bool enable) { DebugExtend::Debug::Enable(enable); } ///< for the categories

private:
    struct CapturedLogMessage {
        Level type;
        std::string condition;
    };
    void onCreate() override;
    void onDestroy() override;
    void onFrame() override;
    void OnLogReceived(Level type, const std::string& condition);

    std::vector<std::string> logCategories;
    Level _showLogType = Level::Error; ///< what matters less is left out, unless it is of a category
    Ref<Text> fpsText;
    Ref<Object> logUI, log;
    std::vector<Ref<Text>> messages;

    std::deque<CapturedLogMessage> _logMessages; ///< the last ones, the newest first
    float frameTime = 1 / 60.f;
};
