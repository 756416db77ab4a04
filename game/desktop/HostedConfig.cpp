/*
 * Holds remote values as parsed JSON. The constructor takes up the text that was last in force
 * from the settings, fetch() only downloads a newer one, and activate() puts that one in force and
 * stores it for the next start.
 */
#include "game/desktop/HostedConfig.h"

#include "engine/store/Store.h"
#include "game/net/ServerInfo.h"

using namespace engine;

static constexpr const char* inForce = "remoteConfig";

HostedConfig::HostedConfig()
    : values_(Json::parseOrNone(settings().text(inForce))) {}

std::optional<std::string> HostedConfig::value(const std::string& key) const {
    if (!values_.has(key)) return std::nullopt;
    return values_[key].text();
}

void HostedConfig::fetch(Callback<void(bool)> answered) {
    std::string address = ServerInfo::Instance().GetFileHost() + "/fh-live/json/remote_config.json";
    fetching_.cancel();
    fetching_ = send(address, [this, answered](const Response& answer) {
        // A page that arrives with a good status but holds no JSON object is refused, and the text
        // fetched before stays.
        bool good = answer.good() && Json::parseOrNone(answer.body).type() == Json::Type::Object;
        if (good) fetched_ = answer.body;
        answered(good);
    });
}

void HostedConfig::activate() {
    values_ = Json::parseOrNone(fetched_);
    settings().set(inForce, fetched_);
}
