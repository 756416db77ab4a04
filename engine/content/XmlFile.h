#pragma once

#include "engine/fields/ValueTypes.h"

#include <memory>
#include <pugixml.hpp>
#include <string>

namespace engine {

/// An XML file of the content, whose errors say file and line. Only for .cpp files, as the header is heavy.
class XmlFile {
public:
    /// None when there is no such file. Throws an Error when it is no XML or empty.
    static std::unique_ptr<const XmlFile> open(const std::string& path);

    pugi::xml_node root() const { return document_.document_element(); }

    /// What an attribute says, `otherwise` where it is left out.
    template <class T> T value(const pugi::xml_node& node, const char* attribute, T otherwise = {}) const {
        read(node, attribute, valueType<T>(), &otherwise);
        return otherwise;
    }
    /// The same for a value whose type is only known when running.
    void read(const pugi::xml_node& node, const char* attribute, const ValueType& type, void* value) const;

    /// Throws "clips/wave.xml:3: <pose> ease: 'InBak' is no Ease".
    [[noreturn]] void fail(const pugi::xml_node& where, std::string_view attribute, const std::string& what) const;

private:
    [[noreturn]] void fail(std::ptrdiff_t offset, const std::string& element, std::string_view attribute,
                           const std::string& what) const;

    std::string path_, text_;
    pugi::xml_document document_;
};

} // namespace engine
