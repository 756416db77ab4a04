#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"
#include "game/Engine.h"
#include "game/framework/localization/Phrase.h"

/// Tells the player what the server said, by text keys. When something has to happen then, the popup stays until it
/// does.
void TellFromServer(const char* titleKey, const Phrase& description, Callback<void()> confirmed = {});

/// The picture over that title: each kind of trouble has its own.
Asset<Sprite> SignOfTrouble(std::string_view titleKey);

void MentionFromServer(const char* key); ///< in passing
void TellNoNetwork(Callback<void()> confirmed);
void TellNetworkUnstable(Callback<void()> confirmed);

// What has to happen when there is no way to go on
void LeaveGame();
void StartOver();
