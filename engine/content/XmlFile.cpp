/*
 * Parses XML that content() has read and gives errors about it a file and line. open() keeps the
 * text beside the document, since fail() finds the line by counting line breaks up to an offset
 * that pugixml gives.
 */
#include "engine/content/XmlFile.h"

#include "engine/content/Content.h"
#include "engine/fields/Text.h"

#include <algorithm>

namespace engine {

std::unique_ptr<const XmlFile> XmlFile::open(const std::string& path) {
    auto text = content().read(path);
    if (!text) return nullptr;
    auto file = std::make_unique<XmlFile>();
    file->path_ = path;
    file->text_ = std::move(*text);
    // load_buffer() parses a copy, so text_ stays unchanged and the offsets fit it.
    auto result = file->document_.load_buffer(file->text_.data(), file->text_.size());
    if (!result) file->fail(result.offset, "", "", result.description());
    return file;
}

void XmlFile::read(const pugi::xml_node& node, const char* attribute, const ValueType& type, void* value) const {
    auto found = node.attribute(attribute);
    if (!found) return;
    try {
        valueFromText(type, value, found.value());
    } catch (const Error& error) {
        // The error from the conversion knows only the value; here it gets its place.
        fail(node, attribute, error.what());
    }
}

void XmlFile::fail(const pugi::xml_node& where, std::string_view attribute, const std::string& what) const {
    fail(where.offset_debug(), where.name(), attribute, what);
}

void XmlFile::fail(std::ptrdiff_t offset, const std::string& element, std::string_view attribute,
                   const std::string& what) const {
    auto line = 1 + std::count(text_.begin(), text_.begin() + std::max<std::ptrdiff_t>(offset, 0), '\n');
    throw Error(path_ + ":" + toText(int64_t(line)) + ": <" + element + ">" +
                (attribute.empty() ? "" : " " + std::string(attribute)) + ": " + what);
}

} // namespace engine
