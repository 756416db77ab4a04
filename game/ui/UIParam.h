#pragma once

#include "engine/fields/Error.h"

#include <concepts>
#include <memory>
#include <type_traits>
#include <typeinfo>

namespace UI {

/// A record that a screen was given, or none. Keeps it alive; using none throws.
template <class Record> class Given {
public:
    Given() = default;
    explicit Given(std::shared_ptr<const Record> record)
        : record_(std::move(record)) {}
    template <std::derived_from<Record> Derived> Given(const Given<Derived>& other)
        : record_(other.record_) {}

    explicit operator bool() const { return record_ != nullptr; }
    const Record* operator->() const { return &**this; }
    const Record& operator*() const {
        if (!record_) throw engine::Error("a screen used what it was not given");
        return *record_;
    }

private:
    template <class> friend class Given;
    std::shared_ptr<const Record> record_;
};

/// What a screen is opened with: one of the records in game/ui/params, or nothing. Copies share the record.
class UIParam {
public:
    UIParam() = default;
    template <class Record>
    requires std::is_aggregate_v<Record> UIParam(Record record)
        : record_(std::make_shared<const Record>(std::move(record)))
        , type_(&typeid(Record)) {}

    explicit operator bool() const { return record_ != nullptr; }
    bool operator==(const UIParam&) const = default; ///< whether they share one record

    /// None when it is a record of another type.
    template <class Record> Given<Record> as() const {
        return record_ && *type_ == typeid(Record) ? Given(std::static_pointer_cast<const Record>(record_))
                                                   : Given<Record>();
    }

private:
    std::shared_ptr<const void> record_;
    const std::type_info* type_ = nullptr;
};

} // namespace UI
