#pragma once

#include "game/framework/Singleton.h"
#include "game/state/SaveBuckets.h"
#include "game/state/SavedDecoInvites.h"
#include "game/state/SavedDecoMaking.h"
#include "game/state/SavedDecoPresets.h"
#include "game/state/SavedDecorations.h"

#include <optional>

namespace DataObject {
struct CloudDecoDataHelper;
}

/// The player's decorations, saved apart from LocalUserInfo. The server gets a copy with the save, after each frame
/// that changed them.
class DecoDataInfo : public Pebblestone::SingletonMB<DecoDataInfo>,
                     public SavedDecorations,
                     public SavedDecoMaking,
                     public SavedDecoInvites,
                     public SavedDecoPresets {
public:
    FIELDS(DecoDataInfo)
    DecoDataInfo();

    bool LoadDecoInfoInit();
    void AddSaveList(std::string_view Type, bool immediatelySave);
    void DeleteData(std::string_view Type);
    /// Forgets all decorations. Nothing is saved until the next load.
    void DeleteAll();

    void MoveBack(double after, double seconds) { buckets_.moveBack(after, seconds); } ///< moments

    void UpdateDecoInfo(); ///< saves all, and sends it
    DataObject::CloudDecoDataHelper GetCloudData() const;
    std::string GetLocalStringData() const;
    /// What the server has takes the place of these, unless it still lacks changes that were made here: then it gets
    /// them.
    void SetCloudData(const DataObject::CloudDecoDataHelper& cloudData);
    void SetLocalStringData(const std::string& strData);
    /// The player goes on with the server's save, whose decorations come next.
    void TakeThoseOfSave();
    void FollowServer();       ///< whatever was changed here
    bool AwaitsServer() const; ///< they have not come yet
    /// The island of another player who is visited.
    static std::optional<DataObject::CloudDecoDataHelper> ConvertLocalStringData(const std::string& strData);

private:
    void onCreate() override;
    void onDestroy() override;
    void endFrame();
    static void upload();

    SaveBuckets buckets_;
};
