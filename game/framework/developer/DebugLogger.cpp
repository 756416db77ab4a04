/*
 * Shows a smoothed frame rate and a short list of recent log lines on the screen. Creation resets
 * the followed categories and registers a listener; each line it hears goes to the main thread, is
 * filtered by level or category, and is then written into the text fields.
 */
#include "game/framework/developer/DebugLogger.h"

#include "engine/app/MainThread.h"
#include "engine/fields/Text.h"
#include "game/framework/loop/Main.h"

COMPONENT(DebugLogger)

void DebugLogger::onCreate() {
    if (Main::Instance().buildType == BuildType::Live) return object().destroyNow();
    DebugExtend::Debug::RemoveAllLogCategory();
    for (const std::string& category : logCategories) DebugExtend::Debug::AddLogCategory(category);
    EnableLogSystem(false);
    setLogListener([me = Ref(this)](Level type, const std::string& condition) {
        onMainThread([=] { me->OnLogReceived(type, condition); });
    });
}

void DebugLogger::onDestroy() { setLogListener(nullptr); }

void DebugLogger::onFrame() {
    // Moves 5% of the way to the newest frame time: one frame of 0.1 s after a steady 1/60 s gives
    // about 0.0208 s, so 60 drops to 48 and not to 10.
    frameTime = lerp(frameTime, clocks().delta(), 0.05f);
    fpsText->setText("FPS : " + toText(int64_t(std::lround(1 / frameTime))));
}

void DebugLogger::OnLogReceived(Level type, const std::string& condition) {
    if (type < _showLogType && !DebugExtend::Debug::IsAbout(condition)) return;
    _logMessages.push_front({type, condition});
    // Never more lines than text fields, which keeps messages[i] below in range.
    if (_logMessages.size() > messages.size()) _logMessages.pop_back();
    log->show();
    for (size_t i = 0; i < _logMessages.size(); i++) {
        const CapturedLogMessage& message = _logMessages[i];
        messages[i]->setText("[" + enumName(message.type) + "] " + message.condition);
        messages[i]->setStyle(message.type == Level::Error ? "log-error" : "log");
        messages[i]->object().show();
    }
}
