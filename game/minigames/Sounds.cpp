/*
 * Changes the background music and returns a hold that brings the earlier track back.
 */
#include "game/minigames/Sounds.h"

#include "game/framework/sound/BGMController.h"
#include "game/framework/sound/SoundManager.h"

namespace MiniGameSounds {

Hold music(int bgmId) {
    auto sounds = SoundManager::Instance();
    Ref<BGMController> player = sounds ? Ref<BGMController>(sounds->bgmController) : nullptr;
    auto before = player ? player->GetCurrentBGMPlayInfo() : std::nullopt;
    // Without a player or a current track there is nothing to go back to, so the music is not
    // changed. If the wanted track already plays, it is not started over.
    if (!before || before->data->id == bgmId) return {};
    player->OnPlay(bgmId, false);
    return Holders().take(Callback<void()>([player, id = before->data->id] {
        if (player) player->OnPlay(id, false);
    }));
}

} // namespace MiniGameSounds
