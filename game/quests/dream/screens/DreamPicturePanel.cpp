/*
 * Draws one picture with its covers and, by its progress, either the find so far or the full
 * story. Show sets the panel from saved data; Reveal is called after it and plays the piece just
 * found, whose cover Show has already hidden. The panel is reused for one picture after another,
 * so Show also undoes what earlier motions left behind.
 */
#include "game/quests/dream/screens/DreamPicturePanel.h"

#include "engine/motion/Motion.h"
#include "engine/ui/CanvasGroup.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/DreamPictureData.h"
#include "game/quests/dream/Dreams.h"
#include "game/quests/dream/screens/DreamTexts.h"
#include "game/quests/screens/QuestGauge.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(DreamPicturePanel)

void DreamPicturePanel::Show(int pictureId) {
    const CSVData::DreamPictureData& row = *CSVDataManager::Instance().GetDreamPictureData(pictureId);
    const std::vector<int>& missing = LocalUserInfo::Instance()->GetRemainDreamPicturePieceList(pictureId);
    pictureImg->setSprite(row.GetBackImg());
    iconImg->setSprite(row.GetIcon());
    for (int piece = 1; Ref<Object> cover : covers) {
        // Reveal leaves a cover enlarged and faded, or may still be moving it, so motion, scale
        // and alpha are reset before it is shown again.
        killMotions(cover);
        cover->transform().setLocalScale(1);
        cover->get<CanvasGroup>()->setAlpha(1);
        cover->setShown(std::ranges::count(missing, piece++) > 0);
    }

    float progress = Dreams::progressOf(pictureId);
    bool isWhole = progress >= 1;
    progressObj->setShown(!isWhole);
    endObj->setShown(isWhole);
    titleTxt->show(isWhole ? row.local_title : "local_dreampicture_get_progress_1");
    endDescTxt->show(row.local_desc);
    catNameTxt->show("local_dreampicture_from", row.GetLocalCatName());
    gauge->show(Phrase::percent(progress, 0), progress, false);
    // The endless _Muse of the former picture must stop, also when the new one is whole.
    _musing.stop();
    if (!isWhole) _musing = _Muse(DreamTexts::progressKey(progress));
}

Routine DreamPicturePanel::_Muse(std::string key) {
    for (size_t dots = 0;; dots = (dots + 1) % 4) {
        descTxt->showPlain("{0}{1}", Phrase(key), std::string(dots, '.'));
        co_await gameSeconds(1);
    }
}

Routine DreamPicturePanel::Reveal(int piece) {
    constexpr float seconds = 0.6f;
    // Piece numbers start at 1, the covers at index 0.
    if (piece < 1 || piece > int(covers.size())) co_return;
    Ref<Object> cover = covers[size_t(piece - 1)];
    cover->show();
    co_await gameSeconds(seconds);
    scale(cover, 1.25f, seconds).ease(Ease::InQuad);
    fade(cover->get<CanvasGroup>(), 0, seconds).ease(Ease::InQuad).then(cover.get(), &Object::hide);
}
