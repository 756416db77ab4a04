/*
 * Links one drag rate panel to a set of paths: Init hooks up the callbacks and gives each path its
 * object, and from then on every begin, rate and end goes to all paths alike.
 */
#include "game/ui/widgets/drag/CommonMovePathPanel.h"

COMPONENT(CommonMovePathPanel)

void CommonMovePathPanel::Init() {
    dragRatePanel->Init({this, &CommonMovePathPanel::StartMove}, {this, &CommonMovePathPanel::DoMove},
                        {this, &CommonMovePathPanel::EndMove});
    // Objects are matched by index; at() throws if there are fewer of them than paths, and extra
    // ones are left alone.
    for (size_t i = 0; i < movePaths.size(); i++) movePaths[i]->Init(testObj.at(i));
}

void CommonMovePathPanel::StartMove() {
    for (const Ref<CommonMovePath>& path : movePaths) path->StartMove(moveSpeed);
}

void CommonMovePathPanel::DoMove(float rate) {
    for (const Ref<CommonMovePath>& path : movePaths) path->DoMove(rate);
}

void CommonMovePathPanel::EndMove() {
    for (const Ref<CommonMovePath>& path : movePaths) path->EndMove();
}
