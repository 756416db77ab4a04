#pragma once

#include "engine/ui/Text.h"
#include "game/Engine.h"

/// One thing that an update has brought: a title and a few lines.
class NoticeContentLine : public Component {
public:
    FIELDS(NoticeContentLine, titleTxt, descTxt)

    /// Empty lines are left out.
    void Init(const std::string& title, std::vector<std::string> lines);

private:
    Ref<Text> titleTxt;
    std::vector<Ref<Text>> descTxt;
};
