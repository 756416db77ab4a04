#include "engine/content/Records.h"

#include "engine/content/Content.h"

#include <pugixml.hpp>

namespace engine {

static void fill(const pugi::xml_node& node, const RecordType& type, void* record) {
    for (const pugi::xml_attribute& attribute : node.attributes()) {
        auto found = type.find(record, attribute.name());
        if (!found) throw Error(std::string(attribute.name()) + ": there is no such field");
        try {
            valueFromText(found.field->type(), found.value, attribute.value());
        } catch (const Error& error) {
            throw Error(std::string(attribute.name()) + ": " + error.what());
        }
    }
}

void detail::readRecords(const std::string& path, std::string_view element, const ValueType& listType, void* list) {
    auto text = content().read(path);
    if (!text) throw Error("there is no " + path);
    pugi::xml_document document;
    auto result = document.load_buffer(text->data(), text->size());
    if (!result) throw Error(path + ": " + result.description());
    size_t count = 0;
    for (const pugi::xml_node& node : document.document_element().children()) {
        if (node.name() != element) continue;
        listType.resize(list, count + 1);
        try {
            fill(node, listType.element().record(), listType.at(list, count++));
        } catch (const Error& error) {
            throw Error(path + ": <" + node.name() + "> " + node.attribute("name").value() + ": " + error.what());
        }
    }
}

} // namespace engine
