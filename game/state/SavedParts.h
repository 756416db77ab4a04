#pragma once

#include "engine/fields/Json.h"
#include "game/Engine.h"
#include "game/state/records/PartRecords.h"

namespace WAS::Object {
struct IslandPart;
}

/// Parts of the island that the server keeps beside the save: decorations, their arrangements, progress in events and
/// puzzles, requests of the day. Each goes there with the next copy of the save, by the name of the WAS::ServerAPI that
/// takes it. Until it has arrived it counts more than what the server has.
class SavedParts {
public:
    static constexpr const char* PARTS = "Parts";
    static SavedParts& Instance();

    DataObject::LocalPartList Parts;

    /// `text` is for what has no bucket of its own.
    void ChangePart(const char* api, int id = 0, const std::string& text = "");
    void MarkPart(const char* api, PartState state);
    /// None for a part that this copy of the island has never had.
    Found<const DataObject::LocalPart> FindPart(const char* api, int id = 0) const;
    bool IsPartUnsent(const char* api, int id = 0) const;
    /// The text that counts, when the server has that one.
    std::string NewerText(const char* api, int id, const std::string& onServer) const;
    /// Forgets the parts of all events but these runs, which still take place.
    void ForgetEventsBut(const std::vector<int>& runs);

    bool HasUnsentParts() const;
    std::vector<WAS::Object::IslandPart> UnsentParts() const;
    /// What has changed since stays unsent.
    void PartsArrived(const std::vector<WAS::Object::IslandPart>& parts, bool haveLed);

    /// The server's copy is the one from which this island goes on: what the device lacks of its parts is in the reply.
    void CompleteParts(const Json& reply);
    /// The player goes on with this copy though the server has another: it is to get all parts of this one, and to keep
    /// none of the other.
    void LeadParts();

    /// Takes over what earlier versions have marked in the store.
    void _TakeOldMarks();

private:
    DataObject::LocalPart& _Part(const char* api, int id);
    void _Save();
};
