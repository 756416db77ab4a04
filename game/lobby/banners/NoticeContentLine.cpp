/*
 * Writes the lines that are not empty into a fixed set of text fields, hides the fields left over
 * and drops lines beyond their number.
 */
#include "game/lobby/banners/NoticeContentLine.h"

#include "game/lobby/banners/BannerData.h"

COMPONENT(NoticeContentLine)

void NoticeContentLine::Init(const std::string& title, std::vector<std::string> lines) {
    titleTxt->showPhrase(DataObject::wordsOf(title));
    std::erase(lines, "");
    for (size_t index = 0; index < descTxt.size(); index++) {
        descTxt[index]->object().setShown(index < lines.size());
        if (index < lines.size()) descTxt[index]->showPhrase(DataObject::wordsOf(lines[index]));
    }
}
