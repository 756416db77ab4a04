/*
 * Looks up a header by name; of several alike, the first counts.
 */
#include "engine/net/Response.h"

#include "engine/fields/Text.h"

namespace engine {

std::string Response::header(std::string_view name) const {
    for (auto& header : headers)
        if (equalIgnoringCase(header.first, name)) return header.second;
    return "";
}

} // namespace engine
