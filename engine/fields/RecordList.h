#pragma once

#include "engine/fields/Found.h"
#include "engine/fields/ValueTypes.h"

#include <functional>
#include <memory>

namespace engine {

/// Records that stay where they are in memory while others come and go, so that whoever looks after one may hold on to
/// it. One that was taken out lives on until all are replaced once more: who has not noticed does no harm.
///
/// They are found by the values of their columns:
///     items.find(&Item::id, 7, &Item::eventId, 2)
template <class T> class RecordList {
public:
    using value_type = T;

    RecordList() = default;
    RecordList(std::initializer_list<T> records) {
        for (const T& record : records) push_back(record);
    }
    RecordList(const RecordList& other) {
        for (const T& record : other) push_back(record);
    }
    RecordList(RecordList&&) noexcept = default;
    RecordList& operator=(RecordList other) {
        former_ = std::move(records_);
        records_ = std::move(other.records_);
        return *this;
    }

    size_t size() const { return records_.size(); }
    bool empty() const { return records_.empty(); }
    T& operator[](size_t i) { return *records_[i]; }
    const T& operator[](size_t i) const { return *records_[i]; }
    T& at(size_t i) { return *records_.at(i); }
    T& back() { return *records_.back(); }

    T& push_back(T record) { return *records_.emplace_back(std::make_unique<T>(std::move(record))); }
    void resize(size_t size) {
        while (records_.size() < size) push_back(T());
        takeOutFrom(records_.begin() + ptrdiff_t(size));
    }
    void clear() { takeOutFrom(records_.begin()); }

    /// The first record with these values in these columns.
    template <class... Key> Found<T> find(const Key&... key) { return first(key...); }
    template <class... Key> Found<const T> find(const Key&... key) const { return first(key...); }
    /// A new record with these values is added when there is none.
    template <class... Key> T& findOrAdd(const Key&... key) {
        if (T* known = first(key...)) return *known;
        T& added = push_back(T());
        fill(added, key...);
        return added;
    }
    /// Takes out the first record with these values. False when there is none.
    template <class... Key> bool remove(const Key&... key) {
        T* known = first(key...);
        if (known) removeIf([known](const T& record) { return &record == known; });
        return known;
    }
    template <class Matches> void removeIf(Matches matches) {
        takeOutFrom(std::stable_partition(records_.begin(), records_.end(),
                                          [&](const auto& record) { return !matches(*record); }));
    }

    template <class Record> struct Iterator {
        using value_type = T;
        using difference_type = ptrdiff_t;
        const std::unique_ptr<T>* place = nullptr;

        Record& operator*() const { return **place; }
        Record* operator->() const { return place->get(); }
        Iterator& operator++() {
            ++place;
            return *this;
        }
        Iterator operator++(int) { return {place++}; }
        bool operator==(const Iterator&) const = default;
    };
    Iterator<T> begin() { return {records_.data()}; }
    Iterator<T> end() { return {records_.data() + size()}; }
    Iterator<const T> begin() const { return {records_.data()}; }
    Iterator<const T> end() const { return {records_.data() + size()}; }

private:
    using Records = std::vector<std::unique_ptr<T>>;

    void takeOutFrom(typename Records::iterator from) {
        std::move(from, records_.end(), std::back_inserter(former_));
        records_.erase(from, records_.end());
    }

    template <class... Key> T* first(const Key&... key) const {
        for (auto& record : records_)
            if (has(*record, key...)) return record.get();
        return nullptr;
    }
    static bool has(const T&) { return true; }
    template <class Column, class Value, class... More>
    static bool has(const T& record, Column column, const Value& value, const More&... more) {
        return std::invoke(column, record) == value && has(record, more...);
    }
    static void fill(T&) {}
    template <class Column, class Value, class... More>
    static void fill(T& record, Column column, const Value& value, const More&... more) {
        std::invoke(column, record) = value;
        fill(record, more...);
    }

    Records records_, former_;
};

template <class T> struct detail::MakeType<RecordList<T>> {
    static const ValueType& get() {
        static const ListType<RecordList<T>> type;
        return type;
    }
};

} // namespace engine
