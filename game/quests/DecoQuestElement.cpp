/*
 * Fills a deco quest from its table row and sends its progress notices as deco messages.
 */
#include "game/quests/DecoQuestElement.h"

#include "game/data/tables/QuestData.h"
#include "game/framework/MessageSender.h"

void DecoQuestElement::Init(const CSVData::QuestData& row, int count, bool bNotInProgress, bool bRewardComplete) {
    // Kept as a pointer, so the table row must outlive this element.
    _questData = &row;
    _bNotInProgress = bNotInProgress;
    QuestElement::Init(row.id, count, row.condition_count, row.quest_type, row.condition_id, bRewardComplete);
}

void DecoQuestElement::_NotiQuestClear(int) { MessageSender::Instance().DecoQuestClear(); }
void DecoQuestElement::_NotiQuestComplete() { MessageSender::Instance().DecoQuestComplete(); }
