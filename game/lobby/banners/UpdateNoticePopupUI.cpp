/*
 * Sorts the update entries by type each time the popup opens. The title and the event go straight
 * into their fields, while the content lines are gathered first, because their number must be
 * known before the slots are shown.
 */
#include "game/lobby/banners/UpdateNoticePopupUI.h"

#include "game/lobby/banners/BannerManager.h"
#include "game/lobby/banners/NoticeContentLine.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(UpdateNoticePopupUI)

void UpdateNoticePopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _SetUpdateData();
    keep(hideTopBar());
    keep(hideLobby());
}

void UpdateNoticePopupUI::_SetUpdateData() {
    using DataObject::UpdateData, DataObject::wordsOf;
    std::vector<UpdateData> lines;
    // Cleared first, as the entries may hold neither an event nor a title, and those of an earlier
    // opening would stay. If there are several of one kind, the last one wins.
    eventObj->hide();
    updateTitleTxt->showPhrase("");
    for (const UpdateData& entry : BannerManager::Instance().GetUpdateData()) {
        if (entry.type == UpdateData::contentLine) lines.push_back(entry);
        if (entry.type == UpdateData::updateTitle) updateTitleTxt->showPhrase(wordsOf(entry.main_title_str));
        if (entry.type != UpdateData::eventNotice) continue;
        eventObj->show();
        eventMainTitleTxt->showPhrase(wordsOf(entry.main_title_str));
        eventPeriodTxt->showPlain("{0} ~ {1}", entry.start_time, entry.end_time);
        eventContentTxt->showPhrase(wordsOf(entry.desc_str1));
    }
    showSlots(*originContentLine, int(lines.size()), [&](Object& slot, int index) {
        const UpdateData& line = lines[size_t(index)];
        slot.get<NoticeContentLine>()->Init(line.sub_title_str, {line.desc_str1, line.desc_str2, line.desc_str3});
    });
}

void UpdateNoticePopupUI::OnClickDetailPage() { BannerManager::Instance().OnClickDetailPage(); }
