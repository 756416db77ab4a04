#pragma once

#include "engine/fields/ValueTypes.h"

#include <functional>
#include <string>
#include <vector>

/// Records that are saved, each as a JSON text of its own: its bucket. Whoever changes a record queues its bucket, and
/// the end of the frame writes all that were queued.
///
/// Nothing is written before the records were loaded: until then they hold nobody's progress.
class SaveBuckets {
public:
    using Repair = std::function<void()>;
    static constexpr const char* HEAD_TYPE = "JsonDev3_";
    static std::string keyOf(std::string_view name) { return HEAD_TYPE + std::string(name); }

    /// `repair` completes and mends what was loaded or came from the server. It may count on the buckets before.
    template <class Record> void add(const char* name, Record& record, Repair repair = {}) {
        buckets_.push_back({name, &engine::valueType<Record>(), &record, std::move(repair)});
    }

    /// Gives the names of those that could not be read in full. What was lost is new now; their texts are kept aside.
    std::vector<std::string_view> load();
    void repair();

    /// All that lies later than `after` moves back by that many seconds.
    void moveBack(double after, double seconds);

    void queue(std::string_view name);
    bool writeQueued(); ///< whether there were any
    void writeAll();

    void remove(std::string_view name);
    void removeAll(); ///< and closes
    /// Nothing more is written until the next load.
    void close();
    bool loaded() const { return loaded_; }

private:
    struct Bucket {
        std::string_view name;
        const engine::ValueType* type;
        void* record;
        Repair repair;
        bool queued = false;
    };
    static bool read(Bucket& bucket);
    static void write(Bucket& bucket);

    std::vector<Bucket> buckets_;
    bool loaded_ = false;
};
