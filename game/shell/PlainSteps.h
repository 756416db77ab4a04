#pragma once

#include "game/shell/BTSProcessor.h"

// Steps of the boot that give the loading screen a frame and have no work of their own: the device is set up with its
// window, tables load when they are first used, and each request looks for the network itself.

class DeviceSetting : public BTSProcessor {
public:
    FIELDS(DeviceSetting)
    DeviceSetting()
        : BTSProcessor(0.4f) {}
};

class TableDataLoad : public BTSProcessor {
public:
    FIELDS(TableDataLoad)
    TableDataLoad()
        : BTSProcessor(0.5f) {}
};
