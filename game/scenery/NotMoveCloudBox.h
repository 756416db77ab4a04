#pragma once

#include "game/scenery/BasicCloud.h"

/// The ring of clouds around the places that are open.
class NotMoveCloudBox : public Component {
public:
    FIELDS(NotMoveCloudBox, cloudsList)

    std::vector<Ref<BasicCloud>> cloudsList;

    void MakeRoom(int placeCnt, float seconds) const {
        for (const Ref<BasicCloud>& cloud : cloudsList) cloud->MakeRoom(placeCnt, seconds);
    }
};
