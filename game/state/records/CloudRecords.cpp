#include "game/state/records/CloudRecords.h"

#include "engine/fields/Json.h"

namespace DataObject {

template <class Copy> static std::optional<Copy> read(const std::string& text) {
    engine::Json json = engine::Json::parseOrNone(text);
    if (json.type() != engine::Json::Type::Object || json.size() == 0) return std::nullopt;
    return engine::fromJson<Copy>(json);
}

std::optional<CloudDataHelper> CloudDataHelper::Read(const std::string& text) { return read<CloudDataHelper>(text); }
std::optional<CloudDecoDataHelper> CloudDecoDataHelper::Read(const std::string& text) {
    return read<CloudDecoDataHelper>(text);
}

} // namespace DataObject
