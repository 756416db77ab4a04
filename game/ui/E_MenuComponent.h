#pragma once

#include "engine/fields/EnumType.h"

/// The parts of the lobby that can be shown and hidden, as a mask.
ENUM(E_MenuComponent, AllHide = 0, WorldPosition = 1, TopMenu = 2, LeftSideMenu = 4, QuickButton = 8,
     BottomMenuButton = 16, NoticeInfo = 32, NoticeClearInfo = 64, RightBottomMenu = 128, AlarmNoticeInfo = 256,
     AllShow = 511, AllHide_WithOutBanner = 512)
