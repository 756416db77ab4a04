#pragma once

#include "game/Engine.h"
#include "game/state/records/PlayRecords.h"

#include <map>

/// Pictures of ten pieces, which travelers find while they dream.
class SavedDreamPictures {
public:
    static constexpr const char* DREAMPICTURE = "DreamPicture";

    DataObject::LocalDreamPicture DreamPicture;

    void SaveDreamPictureData();
    /// Makes a record for each slot and picture of the tables.
    void CheckDreamPicture();

    // Dreams
    Found<DataObject::LocalDreamPictureSlotData> GetLocalDreamPictureSlotData(int slotIdx);
    void StartDreamPictureFind(int slotIdx);
    void ReduceDreamPictureTime(int slotIdx); ///< for an ad
    void EndDreamPictureFind(int slotIdx);
    void ResetDreamPictureSlotsAdCount();
    bool IsAnyDreamPictureCanGet() const; ///< somebody has found a piece

    // Pictures
    DataObject::LocalDreamPictureData& GetLocalDreamPictureData(int dataId);
    /// How many pieces are missing, by picture, without those that are complete.
    std::map<int, int> CanGetDreamPictureDataIds() const;
    bool CanFindDreamPicture() const; ///< more pieces are left than are being looked for
    std::vector<int>& GetRemainDreamPicturePieceList(int dataId);
    void OpenDreamPicturePiece(int dataId, int pieceIdx);
    int GetOpenedDreadmPicturePieceCount() const;
};
