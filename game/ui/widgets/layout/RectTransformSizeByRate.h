#pragma once

#include "game/Engine.h"

/// Gives elements their shares of the width or height of another, once:
///     <RectTransformSizeByRate standardRectTr="table"><dynamicDic rect="names"
///     percent="70"/></RectTransformSizeByRate>
class RectTransformSizeByRate : public Component {
public:
    FIELDS(RectTransformSizeByRate, standardRectTr, isWidthCheck, dynamicDic)

protected:
    void onStart() override;

private:
    struct Share {
        Ref<Object> rect;
        int percent = 0;
        FIELDS(Share, rect, percent)
    };

    Ref<Object> standardRectTr;
    bool isWidthCheck = true;
    std::vector<Share> dynamicDic;
};
