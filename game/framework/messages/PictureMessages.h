#pragma once

#include "game/framework/Message.h"

ENUM(FilterType, Frame, DepthOfField, LineRender, FilmGrain, Color, BlackAndWhite, None)
ENUM(PictureStateType, Normal, filter, Save, Close)

namespace Message {

/// The photo mode moves to another state (normal, filter, save, close).
struct PictureStateUpdate : Coded<eMESSAGE_CODE::PictureStateUpdate> {
    PictureStateType pictureStateType{};
};

/// A photo filter was switched on or off; the listener calls completeAction when done.
struct PictureFilterSelect : Coded<eMESSAGE_CODE::PictureFilterSelect> {
    FilterType filterType{};
    bool isActive = false;
    Callback<void()> completeAction;
};

/// A filter's control value changed (the depth-of-field focal length).
struct PictureUpdateFilterValueControl : Coded<eMESSAGE_CODE::PictureUpdateFilterValueControl> {
    FilterType filterType{};
    float value = 0;
};

} // namespace Message
