#include "game/tutorial/TutorialUI.h"

namespace Fernhollow::Tutorial {
COMPONENT(TutorialBook)
}
COMPONENT(TutorialUI)
