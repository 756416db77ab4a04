/*
 * Fills a list whose element type is known only through ValueType and RecordType. Each child of
 * the root with the wanted name adds one record, and fill() sets its fields by attribute name;
 * other children are skipped.
 */
#include "engine/content/Records.h"

#include "engine/content/XmlFile.h"

namespace engine {

static void fill(const XmlFile& file, const pugi::xml_node& node, const RecordType& type, void* record) {
    for (const pugi::xml_attribute& attribute : node.attributes()) {
        auto found = type.find(record, attribute.name());
        if (!found) file.fail(node, attribute.name(), "there is no such field");
        file.read(node, attribute.name(), found.field->type(), found.value);
    }
}

void detail::readRecords(const std::string& path, std::string_view element, const ValueType& listType, void* list) {
    auto file = XmlFile::open(path);
    if (!file) throw Error("there is no " + path);
    size_t count = 0;
    for (const pugi::xml_node& node : file->root().children()) {
        if (node.name() != element) continue;
        // The list grows before at() is asked: the third record makes it 3 long and goes to index
        // 2.
        listType.resize(list, count + 1);
        fill(*file, node, listType.element().record(), listType.at(list, count++));
    }
}

} // namespace engine
