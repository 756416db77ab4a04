/*
 * Holds JSON in memory as a tree, reads it from text and writes it back, and carries values
 * between JSON and described C++ types. JsonReader builds a Json front to back, throwing an Error
 * at the first wrong character. The accessors then convert scalars on demand from their kept text.
 * writeJson goes straight from a typed value to text without building a tree, while readJson walks
 * a tree and fills a value through its ValueType. Both recurse by the kind of that type.
 */
#include "engine/fields/Json.h"

#include "engine/fields/JsonText.h"
#include "engine/fields/RecordType.h"
#include "engine/fields/Text.h"

#include <charconv>
#include <cmath>
#include <fast_float/fast_float.h>

namespace engine {

// What a lookup without a result refers to, so that chained lookups such as json["a"]["b"] need no
// checks in between.
static const Json none;

Json::Json(bool value)
    : type_(Type::Bool)
    , text_(value ? "true" : "false") {}

Json::Json(int64_t value)
    : type_(Type::Number)
    , text_(toText(value)) {}

// JSON can't express infinity or NaN, so these become 0 here, as they do in writeJson.
Json::Json(double value)
    : type_(Type::Number)
    , text_(toText(std::isfinite(value) ? value : 0.0)) {}

Json::Json(std::string text)
    : type_(Type::Text)
    , text_(std::move(text)) {}

// The type is set up front so that a list without items is written as [] and not as null.
Json Json::list() {
    Json json;
    json.type_ = Type::List;
    return json;
}

Json Json::object() {
    Json json;
    json.type_ = Type::Object;
    return json;
}

// True for a member that is null too, which isNone() on the looked-up member can't tell from a
// missing one.
bool Json::has(std::string_view name) const {
    for (auto& member : members_)
        if (member.first == name) return true;
    return false;
}

// Goes through the members in order. The reader keeps repeated names, so the first of them is the
// one found.
const Json& Json::operator[](std::string_view name) const {
    for (auto& member : members_)
        if (member.first == name) return member.second;
    return none;
}

const Json& Json::operator[](size_t index) const { return index < items_.size() ? items_[index] : none; }

// Succeeds when the whole text is a decimal integer that fits 64 bits; "12x", "1.0" and "" give
// nothing.
static std::optional<int64_t> wholeNumber(std::string_view text) {
    int64_t value = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    return error == std::errc() && end == text.data() + text.size() ? std::optional(value) : std::nullopt;
}

static std::optional<double> number(std::string_view text) {
    double value = 0;
    auto [end, error] = fast_float::from_chars(text.data(), text.data() + text.size(), value);
    const bool isNumber = error == std::errc() && end == text.data() + text.size() && std::isfinite(value);
    return isNumber ? std::optional(value) : std::nullopt;
}

// Booleans count as 1 and 0. Whole numbers are tried first because a double has too few digits for
// them: 9007199254740993 would come back as 9007199254740992. Other numbers are cut towards zero,
// so "12.9" gives 12 and "1e3" gives 1000.
static std::optional<int64_t> integerOf(const Json& json) {
    if (json.type() == Json::Type::Bool) return json.yes();
    if (json.type() != Json::Type::Number && json.type() != Json::Type::Text) return std::nullopt;
    std::string text = json.text();
    if (auto exact = wholeNumber(text)) return exact;
    auto real = number(text);
    // Just under the largest int64_t, about 9.22e18, because converting a double beyond that range
    // is undefined.
    constexpr double limit = 9.2e18;
    return real && std::fabs(*real) < limit ? std::optional(int64_t(*real)) : std::nullopt;
}

// Unlike integerOf, this refuses booleans.
static std::optional<double> realOf(const Json& json) {
    bool readable = json.type() == Json::Type::Number || json.type() == Json::Type::Text;
    return readable ? number(json.text()) : std::nullopt;
}

int64_t Json::integer(int64_t otherwise) const { return integerOf(*this).value_or(otherwise); }
double Json::real(double otherwise) const { return realOf(*this).value_or(otherwise); }

// Goes by the kept text whatever the type, so true, 1 and "1" all count as yes. Other spellings,
// and numbers such as 2, give `otherwise`.
bool Json::yes(bool otherwise) const {
    if (text_ == "true" || text_ == "1" || text_ == "True") return true;
    if (text_ == "false" || text_ == "0" || text_ == "False") return false;
    return otherwise;
}

std::string Json::text() const {
    if (type_ == Type::List || type_ == Type::Object) return write();
    return text_;
}

// Makes this value an object whatever it was before, so a fresh Json can be filled without calling
// object() first.
void Json::set(std::string name, Json value) {
    type_ = Type::Object;
    for (auto& member : members_)
        if (member.first == name) {
            member.second = std::move(value);
            return;
        }
    members_.emplace_back(std::move(name), std::move(value));
}

void Json::add(Json value) {
    type_ = Type::List;
    items_.push_back(std::move(value));
}

// Writing

static void writeEscaped(std::string& out, char c) {
    constexpr std::string_view marked = "\"\\\n\r\t", marks = "\"\\nrt";
    constexpr char digits[] = "0123456789abcdef";
    out += '\\';
    if (size_t known = marked.find(c); known != std::string_view::npos)
        out += marks[known];
    else
        ((out += "u00") += digits[c >> 4]) += digits[c & 15];
}

// Copies unescaped stretches in one go; `written` is where the next stretch begins. For a,
// newline, b it appends "a", then the escape, then "b" after the loop.
static void writeText(std::string& out, std::string_view text) {
    out += '"';
    size_t written = 0;
    for (size_t i = 0; i < text.size(); i++) {
        char c = text[i];
        // The cast matters where char is signed: bytes of UTF-8 sequences would be negative there
        // and be taken for control characters.
        if (static_cast<unsigned char>(c) >= 0x20 && c != '"' && c != '\\') continue;
        out.append(text, written, i - written);
        writeEscaped(out, c);
        written = i + 1;
    }
    out.append(text, written);
    out += '"';
}

std::string Json::write() const {
    std::string out;
    writeTo(out);
    return out;
}

void Json::writeTo(std::string& out) const {
    switch (type_) {
    case Type::None: out += "null"; break;
    case Type::Bool:
    // The text goes out as it was kept, so a number that was parsed is written with the same
    // digits.
    case Type::Number: out += text_; break;
    case Type::Text: writeText(out, text_); break;
    case Type::List:
        out += '[';
        for (auto& item : items_) {
            // The address tells the first item from the others, so that commas stand only between
            // items.
            if (&item != &items_.front()) out += ',';
            item.writeTo(out);
        }
        out += ']';
        break;
    case Type::Object:
        out += '{';
        for (auto& member : members_) {
            if (&member != &members_.front()) out += ',';
            writeText(out, member.first);
            out += ':';
            member.second.writeTo(out);
        }
        out += '}';
        break;
    }
}

void writeJson(std::string& out, const ValueType& type, const void* value) {
    switch (type.kind) {
    case Kind::Bool: out += type.integer(value) ? "true" : "false"; break;
    case Kind::Int: out += toText(type.integer(value)); break;
    case Kind::Real: {
        double real = type.real(value);
        if (!std::isfinite(real))
            out += '0'; // JSON has no word for it, and the whole text would be lost
        else
            out += type.isSingle() ? toText(float(real)) : toText(real);
        break;
    }
    case Kind::List:
        out += '[';
        for (size_t i = 0; i < type.size(value); i++) {
            if (i) out += ',';
            writeJson(out, type.element(), type.at(value, i));
        }
        out += ']';
        break;
    case Kind::Optional:
        // An empty optional has no element to write, so a new one is made that lives until this
        // statement ends.
        writeJson(out, type.element(), type.size(value) ? type.at(value, 0) : type.element().make().get());
        break;
    case Kind::Record: {
        // Holds what goes before the next field: the brace for the first, a comma afterwards.
        // Fields of bases pass through the same visitor and share it. If it is still the brace at
        // the end, the record had no fields.
        char before = '{';
        type.record().each(value, [&](const Field& field, const void* part) {
            out += before;
            before = ',';
            writeText(out, field.name);
            out += ':';
            writeJson(out, field.type(), part);
        });
        out += before == '{' ? "{}" : "}";
        break;
    }
    default: writeText(out, type.text(value));
    }
}

// Reading

/// Reads one text from front to back.
class JsonReader {
public:
    // Lists and objects count towards `mostValues` as well as what is in them: [1,2] takes three.
    explicit JsonReader(std::string_view text, size_t mostValues = SIZE_MAX)
        : text_(text)
        , valuesLeft_(mostValues) {}

    Json whole() {
        Json json = value(0);
        skipBlank();
        if (at_ < text_.size()) fail("nothing more");
        return json;
    }

private:
    [[noreturn]] void fail(const char* expected) const {
        throw Error("JSON: " + std::string(expected) + " was expected at character " + toText(int64_t(at_)));
    }
    // Gives '\0' at the end, which may also be a character of the text; where that matters,
    // callers compare at_ with the size.
    char peek() const { return at_ < text_.size() ? text_[at_] : '\0'; }
    void skipBlank() {
        while (at_ < text_.size() && std::string_view(" \t\r\n").find(text_[at_]) != std::string_view::npos) at_++;
    }
    bool take(char c) {
        skipBlank();
        if (peek() != c || at_ >= text_.size()) return false;
        at_++;
        return true;
    }
    bool takeWord(std::string_view word) {
        if (!text_.substr(at_).starts_with(word)) return false;
        at_ += word.size();
        return true;
    }

    // Reads the value that starts at at_ and leaves at_ behind it. Whatever matches no other
    // beginning goes to numeral(), which reports an error if it is no number either.
    Json value(int depth) {
        constexpr int deepest = 200; // of what comes from outside, so that it can't exhaust the stack
        if (depth > deepest) fail("less nesting");
        if (valuesLeft_-- == 0) fail("the end");
        skipBlank();
        if (take('{')) return object(depth);
        if (take('[')) return list(depth);
        if (peek() == '"') return Json(quoted());
        if (takeWord("true")) return Json(true);
        if (takeWord("false")) return Json(false);
        if (takeWord("null")) return Json();
        return numeral();
    }

    Json object(int depth) {
        Json json = Json::object();
        if (take('}')) return json;
        do {
            skipBlank();
            if (peek() != '"') fail("a name in quotes");
            std::string name = quoted();
            if (!take(':')) fail("':'");
            // Appends without looking for the same name, which keeps reading an object linear in
            // its members.
            json.members_.emplace_back(std::move(name), value(depth + 1));
        } while (take(','));
        if (!take('}')) fail("'}'");
        return json;
    }

    Json list(int depth) {
        Json json = Json::list();
        if (take(']')) return json;
        // A comma must be followed by another value, so [1,] fails at the bracket.
        do json.items_.push_back(value(depth + 1));
        while (take(','));
        if (!take(']')) fail("']'");
        return json;
    }

    // Takes the longest run of characters a number can have and requires that all of it parses. A
    // number out of a double's range, such as 1e999, is accepted: its digits are kept, and real()
    // answers `otherwise` for it.
    Json numeral() {
        size_t end = text_.find_first_not_of("+-.0123456789eE", at_);
        std::string_view digits = text_.substr(at_, end == std::string_view::npos ? end : end - at_);
        double value = 0;
        auto [last, error] = fast_float::from_chars(digits.data(), digits.data() + digits.size(), value);
        if (digits.empty() || error == std::errc::invalid_argument || last != digits.data() + digits.size())
            fail("a value");
        at_ += digits.size();
        Json json;
        json.type_ = Json::Type::Number;
        json.text_ = digits;
        return json;
    }

    // Expects at_ on the opening quote and leaves it behind the closing one.
    std::string quoted() {
        std::string result;
        for (at_++; peek() != '"'; at_++) {
            if (at_ >= text_.size()) fail("a closing quote");
            if (peek() == '\\')
                escaped(result);
            else
                result += peek();
        }
        at_++;
        return result;
    }

    // Starts on the backslash and stops on the last character of the escape, because the loop in
    // quoted() steps past it.
    void escaped(std::string& result) {
        at_++;
        constexpr std::string_view marks = "\"\\/bfnrt", meant = "\"\\/\b\f\n\r\t";
        if (size_t known = marks.find(peek()); peek() && known != std::string_view::npos)
            result += meant[known];
        else if (peek() == 'u')
            appendUtf8(result, codePoint());
        else
            fail("an escape");
    }

    // Reads the four hex digits after the 'u' that at_ is on, and leaves at_ on the last of them.
    uint32_t unit() {
        uint32_t value = 0;
        std::string_view digits = text_.substr(std::min(at_ + 1, text_.size()), 4);
        auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), value, 16);
        if (digits.size() < 4 || error != std::errc() || end != digits.data() + 4) fail("four digits");
        at_ += 4;
        return value;
    }

    uint32_t codePoint() {
        constexpr uint32_t unknown = 0xfffd;
        uint32_t first = unit();
        if (first < 0xd800 || first > 0xdfff) return first;
        if (first > 0xdbff || !text_.substr(at_ + 1).starts_with("\\u")) return unknown;
        // Moves from the last digit over the backslash onto the 'u', where unit() expects to
        // start.
        at_ += 2;
        uint32_t second = unit();
        bool isPair = second >= 0xdc00 && second <= 0xdfff;
        return isPair ? 0x10000 + ((first - 0xd800) << 10) + (second - 0xdc00) : unknown;
    }

    std::string_view text_;
    size_t valuesLeft_;
    size_t at_ = 0;
};

Json Json::parse(std::string_view text) { return JsonReader(text).whole(); }

Json Json::parseOrNone(std::string_view text, size_t mostValues) {
    try {
        return JsonReader(text, mostValues).whole();
    } catch (const Error&) {
        return {};
    }
}

/// False when the value can't hold what the JSON says.
static bool read(const Json& json, const ValueType& type, void* value, std::vector<std::string>* unreadable) {
    switch (type.kind) {
    case Kind::Bool:
    case Kind::Int: {
        auto number = integerOf(json);
        if (number) type.setInteger(value, *number);
        return number.has_value();
    }
    case Kind::Real: {
        auto number = realOf(json);
        if (number) type.setReal(value, *number);
        return number.has_value();
    }
    case Kind::List:
        if (json.type() != Json::Type::List) return false;
        // Emptied first so that old elements don't show through where the new JSON leaves members
        // out. An element that can't be read is reported, and the others are still filled.
        type.resize(value, 0);
        type.resize(value, json.size());
        for (size_t i = 0; i < json.size(); i++) readJson(json[i], type.element(), type.at(value, i), unreadable);
        return true;
    case Kind::Optional:
        // There must be an element to read into; it is taken away again when the JSON doesn't fit
        // it.
        type.resize(value, 1);
        if (read(json, type.element(), type.at(value, 0), unreadable)) return true;
        type.resize(value, 0);
        return false;
    case Kind::Record:
        if (json.type() != Json::Type::Object) return false;
        type.record().each(value, [&](const Field& field, void* part) {
            const Json& given = json[field.name];
            // Null is treated like a missing member, and the field keeps its value.
            if (given.isNone()) return;
            size_t before = unreadable ? unreadable->size() : 0;
            readJson(given, field.type(), part, unreadable);
            // Puts this field's name before the paths that reading it has just added. A failure
            // starts as an empty path in readJson, becomes "b" in the inner record and "a.b" in
            // the outer one. List elements add no index.
            for (size_t i = before; unreadable && i < unreadable->size(); i++) {
                std::string& path = (*unreadable)[i];
                path = std::string(field.name) + (path.empty() ? "" : "." + path);
            }
        });
        return true;
    default:
        bool isNested = json.type() == Json::Type::List || json.type() == Json::Type::Object;
        // Text fields refuse lists and objects, except JsonText, which gets them written out as
        // JSON. The type is recognised by its address.
        if (isNested && &type != &valueType<JsonText>()) return false;
        type.setText(value, json.text());
        return true;
    }
}

// Catching here, at every nested value, confines an Error to the one member or element that caused
// it, and its neighbours are still read.
void readJson(const Json& json, const ValueType& type, void* value, std::vector<std::string>* unreadable) {
    bool readable = false;
    try {
        readable = read(json, type, value, unreadable);
    } catch (const Error&) { // a number out of range, a text that is no colour
    }
    if (!readable && unreadable) unreadable->emplace_back();
}

} // namespace engine
