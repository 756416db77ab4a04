/*
 * Loads, mends and writes a set of records, each as JSON text under its own key in the store.
 * Loading reads every bucket first, then runs the repairs in the order of adding, and only then
 * allows writing. Changes just set a queued flag, which writeQueued() turns into store entries and
 * clears. Closing drops the flags and blocks writing until the next load.
 */
#include "game/state/SaveBuckets.h"

#include "engine/device/Log.h"
#include "engine/fields/Json.h"
#include "engine/object/Guard.h"
#include "engine/store/Store.h"

using namespace engine;

static std::string asideKeyOf(std::string_view name) { return SaveBuckets::keyOf(name) + "_damaged"; }

std::vector<std::string_view> SaveBuckets::load() {
    std::vector<std::string_view> lost;
    for (Bucket& bucket : buckets_)
        if (!read(bucket)) lost.push_back(bucket.name);
    repair();
    loaded_ = true;
    return lost;
}

/// Takes what can be read. False when that is not all of it.
bool SaveBuckets::read(Bucket& bucket) {
    std::string text = store().text(keyOf(bucket.name));
    // No text yet is read as an empty object, not handed to the parser as if it were a broken
    // save.
    Json json = text.empty() ? Json::object() : Json::parseOrNone(text);
    // Reads into a fresh record and copies that over, so nothing from an earlier load survives in
    // fields the text lacks. The address in bucket.record stays the same.
    auto record = bucket.type->make();
    std::vector<std::string> unreadable;
    readJson(json, *bucket.type, record.get(), &unreadable);
    bucket.type->copy(bucket.record, record.get());
    if (unreadable.empty()) return true;

    log(Level::Error, keyOf(bucket.name) + " is damaged; its text is kept as " + asideKeyOf(bucket.name));
    store().set(asideKeyOf(bucket.name), text);
    // The next write replaces the damaged text with what could be read, which is why the old text
    // was put aside first.
    bucket.queued = true;
    return false;
}

void SaveBuckets::repair() {
    for (Bucket& bucket : buckets_) {
        try {
            if (bucket.repair) bucket.repair();
        } catch (const std::exception& fault) { // or nobody could ever play this save again
            reportFault("repair of " + std::string(bucket.name), fault);
        }
    }
}

/// Nothing else that is kept as a number of that precision comes near the seconds since 1970.
static void moveMomentsBack(const ValueType& type, void* value, double after, double seconds) {
    constexpr double last = 1e11; // what lies behind it means never
    switch (type.kind) {
    case Kind::Real:
        // Only double precision fields count, and both limits are exclusive: with `after` 1000 and
        // `seconds` 300, 1500 becomes 1200 while 1000 stays.
        if (double moment = type.real(value); !type.isSingle() && moment > after && moment < last)
            type.setReal(value, moment - seconds);
        break;
    case Kind::List:
    case Kind::Optional:
        for (size_t i = 0; i < type.size(value); i++)
            moveMomentsBack(type.element(), type.at(value, i), after, seconds);
        break;
    case Kind::Record:
        type.record().each(
            value, [&](const Field& field, void* part) { moveMomentsBack(field.type(), part, after, seconds); });
        break;
    default: break;
    }
}

void SaveBuckets::moveBack(double after, double seconds) {
    for (Bucket& bucket : buckets_) {
        moveMomentsBack(*bucket.type, bucket.record, after, seconds);
        bucket.queued = true;
    }
}

void SaveBuckets::queue(std::string_view name) {
    for (Bucket& bucket : buckets_)
        if (bucket.name == name) bucket.queued = true;
}

void SaveBuckets::write(Bucket& bucket) {
    std::string text;
    writeJson(text, *bucket.type, bucket.record);
    store().set(keyOf(bucket.name), std::move(text));
    bucket.queued = false;
}

bool SaveBuckets::writeQueued() {
    bool any = false;
    for (Bucket& bucket : buckets_) {
        // A bucket queued before the load keeps its flag and is written once loading is done.
        if (!loaded_ || !bucket.queued) continue;
        write(bucket);
        any = true;
    }
    return any;
}

void SaveBuckets::writeAll() {
    for (Bucket& bucket : buckets_) bucket.queued = true;
    writeQueued();
}

void SaveBuckets::remove(std::string_view name) {
    store().remove(keyOf(name));
    store().remove(asideKeyOf(name));
}

void SaveBuckets::removeAll() {
    // Closing comes first, so that no bucket still queued writes its text back after the removal.
    close();
    for (Bucket& bucket : buckets_) remove(bucket.name);
}

void SaveBuckets::close() {
    for (Bucket& bucket : buckets_) bucket.queued = false;
    loaded_ = false;
}
