#pragma once

#include "engine/fields/ValueTypes.h"

#include <utility>

namespace engine {

/// A JSON value whose shape is only known when it is read. Reading what is not there gives none, never an error.
class Json {
public:
    enum class Type { None, Bool, Number, Text, List, Object };

    Json() = default;
    Json(bool value);
    Json(int64_t value);
    Json(int value)
        : Json(int64_t(value)) {}
    Json(double value);
    Json(std::string text);
    Json(const char* text)
        : Json(std::string(text)) {}
    static Json list();
    static Json object();

    /// Throws an Error that says where the text stops being JSON.
    static Json parse(std::string_view text);
    /// None when the text is no JSON, or has more values than that. Each takes about a hundred bytes.
    static Json parseOrNone(std::string_view text, size_t mostValues = SIZE_MAX);
    std::string write() const;

    Type type() const { return type_; }
    bool isNone() const { return type_ == Type::None; }

    /// Whether an object has the member, perhaps as null.
    bool has(std::string_view name) const;
    const Json& operator[](std::string_view name) const;
    const Json& operator[](size_t index) const;
    size_t size() const { return type_ == Type::Object ? members_.size() : items_.size(); }
    const std::vector<Json>& items() const { return items_; }
    const std::vector<std::pair<std::string, Json>>& members() const { return members_; }

    // A number may also stand in quotes, and a text may be any value; `otherwise` is for what can't be read so.
    int64_t integer(int64_t otherwise = 0) const;
    double real(double otherwise = 0) const;
    bool yes(bool otherwise = false) const;
    std::string text() const; ///< of a number its digits as they came, of a list or object its JSON

    void set(std::string name, Json value); ///< in place when it is there
    void add(Json value);

private:
    friend class JsonReader;
    void writeTo(std::string& out) const;

    Type type_ = Type::None;
    std::string text_; ///< of a number as it came, so that none is ever rounded on its way through
    std::vector<Json> items_;
    std::vector<std::pair<std::string, Json>> members_;
};

/// A value as compact JSON: fields in declared order, base first, enumerations as numbers; what is optional and not
/// there is written as a new one would be.
void writeJson(std::string& out, const ValueType& type, const void* value);
template <class T> std::string toJson(const T& value) {
    std::string out;
    writeJson(out, valueType<T>(), &value);
    return out;
}

/// Fills what the JSON has. Missing, unknown and unreadable members leave a record's values as they are; the names of
/// the unreadable ones are added to `unreadable`.
void readJson(const Json& json, const ValueType& type, void* value, std::vector<std::string>* unreadable = nullptr);
template <class T> T fromJson(const Json& json, std::vector<std::string>* unreadable = nullptr) {
    T value{};
    readJson(json, valueType<T>(), &value, unreadable);
    return value;
}

} // namespace engine
