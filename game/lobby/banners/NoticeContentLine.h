#pragma once

#include "game/Engine.h"
#include "game/framework/localization/LocalFont.h"

/// One thing that an update has brought: a title and a few lines.
class NoticeContentLine : public Component {
public:
    FIELDS(NoticeContentLine, titleTxt, descTxt)

    /// Empty lines are left out.
    void Init(const std::string& title, std::vector<std::string> lines);

private:
    Ref<LocalFont> titleTxt;
    std::vector<Ref<LocalFont>> descTxt;
};
