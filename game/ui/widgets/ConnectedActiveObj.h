/*
 * Enabling and disabling both go through _ShowAll, which gives the whole list one state and skips
 * references that are empty.
 */
#pragma once

#include "game/Engine.h"

/// Shows other objects while its own is seen.
class ConnectedActiveObj : public Component {
public:
    FIELDS(ConnectedActiveObj, connectedObjList)

protected:
    void onEnable() override { _ShowAll(true); }
    void onDisable() override { _ShowAll(false); }

private:
    void _ShowAll(bool shown) {
        for (const Ref<Object>& connected : connectedObjList)
            if (connected) connected->setShown(shown);
    }

    std::vector<Ref<Object>> connectedObjList;
};
