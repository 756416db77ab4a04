#pragma once

#include "engine/fields/Text.h"
#include "game/platform/services/Analytics.h"

/// Tells the makers of the game how it is played.
class LogManager {
public:
    /// Counts an event, but only of players, not of those who build the game.
    static void SimpleEvent(const std::string& eventToken);

    static void SetUserId(const std::string& id);

    // These are told by every build, and to the analytics service alone.
    static void OnAnalyticsLogEvent(const std::string& eventName, const std::string& eventParamName,
                                    const std::string& eventParamValue);
    template <class Number>
    requires std::is_arithmetic_v<Number>
    static void OnAnalyticsLogEvent(const std::string& eventName, const std::string& eventParamName, Number value) {
        using Widest = std::conditional_t<std::is_integral_v<Number>, int64_t, Number>;
        OnAnalyticsLogEvent(eventName, eventParamName, engine::toText(Widest(value)));
    }
    static void ArrayEvent(const std::string& eventName, const EventValues& values);

    /// `amount` is in won.
    static void AppsFlyerRevenueEvent(const std::string& eventToken, const std::string& amount,
                                      const std::string& contentId, const std::string& receiptId);

    /// A page of the tutorial has not found what it is about.
    static void SendTutorialCrashEvent(const std::string& func, const std::string& tag);
};
