#pragma once

#include "game/scenery/BasicCloud.h"

/// The ring of clouds around the places that are open.
class NotMoveCloudBox : public Component {
public:
    FIELDS(NotMoveCloudBox, cloudsList)

    std::vector<Ref<BasicCloud>> cloudsList;

    Ref<BasicCloud> GetCloud(int idx) const {
        return size_t(idx) < cloudsList.size() ? cloudsList[size_t(idx)] : nullptr;
    }
    void MakeRoom(int placeCnt, float seconds) const {
        for (const Ref<BasicCloud>& cloud : cloudsList) cloud->MakeRoom(placeCnt, seconds);
    }
};
